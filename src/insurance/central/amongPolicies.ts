import { fetchAnswer } from '@/core/query';
import { newIn } from '@/journeys/order/newIn';
import { showCentral } from '../kit/exits';
import { listGroupedProposals, listGroups } from './operations';

async function listPolicies(tab: string) {
  const { grupos = [] } = await fetchAnswer(listGroups);
  const group = grupos.find(({ aba }) => aba === tab);
  return group ? listGroupedProposals({ grupoId: group.grupoId }) : [];
}

/** The list only has the insurer's own words for a policy. But nobody else can buy one for a person, so a new one is theirs. */
const newPolicy = (tab: string) =>
  newIn(
    () => listPolicies(tab),
    ({ proposalId }) => proposalId,
    () => true,
  );

/** Where a new policy is found. `find` is for insurers that say what became of a quote. */
export function amongPolicies(tab: string, find?: () => Promise<unknown>) {
  const { prepare, lookUp } = find ? { prepare: undefined, lookUp: find } : newPolicy(tab);
  return {
    leave: () => showCentral(tab),
    prepare,
    lookUp: async (before: any) => ((await lookUp(before)) ? { listedIn: tab } : undefined),
  };
}
