import { KovNavigation, type Navigation } from '@/core/navigation';

/** Returns to the list of proposals, or to a screen above it, and removes the proposal's steps from the stack. */
export function toProposals(navigation: Navigation, ...above: { name: string; params: object }[]) {
  const routes = [{ name: 'ProposalListScene' }, ...above];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
