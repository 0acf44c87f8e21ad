import { KovNavigation, type Navigation, type Route, routeTo } from '@/core/navigation';

/** Returns to the list of proposals, or to a screen above it, and removes the proposal's steps from the stack. */
export function toProposals(navigation: Navigation, ...above: Route[]) {
  const routes = [routeTo('ProposalListScene'), ...above];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
