import { fetchAnswer } from '@/core/query';
import { newIn } from '@/journeys/order/newIn';
import { showCentral } from '../kit/exits';
import { listGroupedProposals, listGroups } from './operations';

async function listPolicies(tab: string) {
  const { grupos = [] } = await fetchAnswer(listGroups);
  const group = grupos.find(({ aba }) => aba === tab);
  return group ? listGroupedProposals({ grupoId: group.grupoId }) : [];
}

/** Where a new policy is found. `find` is for insurers that say what became of a quote. */
export const amongPolicies = (tab: string, find?: () => Promise<unknown>) => ({
  leave: () => showCentral(tab),
  ...(find
    ? { lookUp: async () => ((await find()) ? { listedIn: tab } : undefined) }
    : newIn(
        () => listPolicies(tab),
        ({ proposalId }) => proposalId,
        // The list only has the insurer's own words for a policy. But nobody else can buy one for a person, so a new one is theirs.
        () => true,
        () => ({ listedIn: tab }),
      )),
});
