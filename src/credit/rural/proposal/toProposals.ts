import { KovNavigation, type Navigation } from '@/core/navigation';

/** Leaves a proposal for the list of all, whatever led to it. */
export const toProposals = (navigation: Navigation) => KovNavigation.reset(0, [{ name: 'ProposalListScene' }], navigation);
