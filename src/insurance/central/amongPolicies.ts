import { fetchAnswer } from '@/core/query';
import { newIn } from '@/journeys/order/newIn';
import { showCentral } from '../kit/exits';
import { listGroupedProposals, listGroups } from './operations';

type Policy = Awaited<ReturnType<typeof listGroupedProposals>>[number];

async function listPolicies(tab: string) {
  const { grupos = [] } = await fetchAnswer(listGroups);
  const group = grupos.find(({ aba }) => aba === tab);
  return group ? listGroupedProposals({ grupoId: group.grupoId }) : [];
}

/**
 * Where a new policy is found. The list only has the insurer's own words for it, so `isSent` looks for the plan's name there, or asks the
 * insurer about the quote. Leave it out for what each person can only have once.
 */
export const amongPolicies = (tab: string, isSent: (policy: Policy) => boolean | Promise<boolean> = () => true) => ({
  leave: () => showCentral(tab),
  ...newIn(
    () => listPolicies(tab),
    ({ proposalId }) => proposalId,
    isSent,
    () => ({ listedIn: tab }),
  ),
});

/** Where a new policy is found, for insurers that say what became of a quote. */
export const soldIn = (tab: string, isSold: () => Promise<unknown>) => ({
  leave: () => showCentral(tab),
  lookUp: async () => ((await isSold()) ? { listedIn: tab } : undefined),
});
