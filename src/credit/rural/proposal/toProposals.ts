import { KovNavigation, type Navigation } from '@/core/navigation';

/** Leaves the steps of a proposal for the list of all, or for a screen above it: nobody goes back into them. */
export function toProposals(navigation: Navigation, ...above: { name: string; params: object }[]) {
  const routes = [{ name: 'ProposalListScene' }, ...above];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
