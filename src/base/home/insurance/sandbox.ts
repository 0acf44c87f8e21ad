/*
 * Answers the two insurance operations of the home from the policies that the sandbox bank keeps
 * for a customer. Policies that still await something go to the proposals, and the others are
 * gathered by group into cards and tiles. The two answers must stay disjoint, because
 * loadInsurances joins them into one list. The bank's clock decides the state of a policy, so
 * moving it changes the words on the cards.
 */
import { BUNDLES } from '@/core/bundles/names';
import { bondsCard } from '@/insurance/bonds/register/sandbox';
import {
  groupsFor,
  type INSURANCE_GROUPS,
  isCovered,
  isRenewable,
  mayHire,
  policiesOf,
  protectsHolder,
  stateOf,
  writeLeastPrice,
} from '@/insurance/policies/sandbox';
import { answer, dayText, type Policy } from '@/sandbox';
import { findInsuranceProposals, findInsurances } from './operations';

/**
 * Without isRendered, productTarget opens these tiles as a screen of the bundle and passes
 * activeTab on. The title doubles as the key, so it must be unique among the groups.
 */
const tileOf = ({ title, tab, icon }: (typeof INSURANCE_GROUPS)[number]) => ({
  title,
  key: title,
  iconName: icon,
  bundleName: BUNDLES.SEGUROS,
  bundleParams: { activeTab: tab },
});

/**
 * The first answer has the bank's field names, because the operation's own read turns them into
 * cards.
 */
export const answers = [
  answer(findInsuranceProposals, ({ customer, bank }) => ({
    propostas: policiesOf(bank, customer)
      .filter(({ awaits }) => awaits)
      .map((policy) => ({
        titulo: policy.product,
        aba: policy.group,
        descricao: stateOf(policy, bank.clock.now()).word,
      })),
  })),
  answer(findInsurances, ({ customer, bank }) => {
    const now = bank.clock.now();
    // A state that isn't fine replaces the date. Otherwise a renewal that is already arranged
    // supplies the end date, and a policy that can be renewed says "Renove até" even if it
    // protects its holder.
    function describe(policy: Policy) {
      const { word: state, isFine } = stateOf(policy, now);
      if (!isFine) return state;
      const { ends } = policy.renewedBy ?? policy;
      const word = protectsHolder(policy) ? 'Protegido' : 'Vale';
      return `${isRenewable(bank, policy) ? 'Renove' : word} até ${dayText(ends)}`;
    }
    const all = policiesOf(bank, customer);
    // Groups with a pending proposal, so that the same product isn't offered a second time.
    const awaited = new Set(all.filter(({ awaits }) => awaits).map(({ group }) => group));
    const groups = groupsFor(customer).map((each) => {
      // One policy stands for the group: the first that needs care, else the last that still
      // covers, else the last of all. Without policies it is undefined, which marks the group as
      // not owned. But protects looks at all of them, whichever is chosen.
      const policies = all.filter(({ group, awaits }) => group === each.tab && !awaits);
      const needsCare = (one: Policy) => isRenewable(bank, one) || (isCovered(one, now) && !stateOf(one, now).isFine);
      const policy = policies.find(needsCare) ?? policies.findLast((one) => isCovered(one, now)) ?? policies.at(-1);
      return { ...each, policy, protects: policies.some(protectsHolder) };
    });
    // A group can be in both lists, if it has a policy that doesn't protect the holder. So the
    // cards below take only offers without a policy, or that group would appear twice.
    const [owned, offered] = [
      groups.filter(({ policy }) => policy),
      groups.filter((group) => !group.protects && !awaited.has(group.tab) && mayHire(bank, customer, group)),
    ];
    const cardOf = (group: (typeof groups)[number]) => ({
      title: group.product,
      activeTab: group.tab,
      description: group.policy ? describe(group.policy) : writeLeastPrice(group, customer),
    });
    // The tab falls back to the first group if nothing is owned, so groupsFor has to return at
    // least one.
    return {
      insurances: [...owned.map(cardOf), ...bondsCard(customer), ...offered.filter(({ policy }) => !policy).map(cardOf)],
      activeTabButtonAll: (owned[0] ?? groups[0]).tab,
      protectionLevel: { owned: owned.filter(({ protects }) => protects).map(tileOf), offered: offered.map(tileOf) },
    };
  }),
];
