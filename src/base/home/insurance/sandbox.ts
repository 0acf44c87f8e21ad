import { BUNDLES } from '@/core/bundles/names';
import { bondsCard } from '@/insurance/bonds/register/sandbox';
import { groupsFor, type INSURANCE_GROUPS, isRenewable, mayHire, policiesOf } from '@/insurance/policies/sandbox';
import { answer, dayText, type Policy, writeReais } from '@/sandbox';
import { findInsuranceProposals, findInsurances } from './operations';

const tileOf = ({ title, tab, icon }: (typeof INSURANCE_GROUPS)[number]) => ({
  title,
  key: title,
  iconName: icon,
  bundleName: BUNDLES.SEGUROS,
  bundleParams: { activeTab: tab },
});

export const answers = [
  // Every proposal becomes a policy at once.
  answer(findInsuranceProposals, () => ({ propostas: [] })),
  answer(findInsurances, ({ customer, bank }) => {
    const describe = (policy: Policy) => `${isRenewable(bank, policy) ? 'Renove' : 'Protegido'} até ${dayText(policy.ends)}`;
    const groups = groupsFor(customer).map((each) => {
      const policies = policiesOf(bank, customer).filter(({ group }) => group === each.tab);
      return { ...each, policy: policies.find((policy) => isRenewable(bank, policy)) ?? policies.at(-1) };
    });
    const [owned, offered] = [
      groups.filter(({ policy }) => policy),
      groups.filter((group) => !group.policy && mayHire(bank, customer, group)),
    ];
    const cardOf = ({ product, tab, from, policy }: (typeof groups)[number]) => ({
      title: product,
      activeTab: tab,
      description: policy ? describe(policy) : `A partir de ${writeReais(from)} por mês`,
      isOwned: Boolean(policy),
    });
    return {
      insurances: [...owned.map(cardOf), ...bondsCard(customer), ...offered.map(cardOf)],
      activeTabButtonAll: groupsFor(customer)[0].tab,
      protectionLevel: { owned: owned.map(tileOf), offered: offered.map(tileOf) },
    };
  }),
];
