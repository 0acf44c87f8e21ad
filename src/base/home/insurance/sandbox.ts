import { BUNDLES } from '@/core/bundles/names';
import { answer } from '@/sandbox';
import { findInsuranceProposals, findInsurances } from './operations';

const product = (title: string, iconName: string) => ({ title, key: title, iconName, bundleName: BUNDLES.SEGUROS });

const proposal = { title: 'Seguro auto', activeTab: 'auto', description: 'Sua proposta está em análise' };

export const answers = [
  answer(findInsuranceProposals, ({ customer, bank }) => ({ propostas: customer === bank.customers.bento ? [proposal] : [] })),
  answer(findInsurances, ({ customer, bank }) => {
    const hasHome = customer === bank.customers.marina;
    const home = hasHome
      ? { title: 'Seguro residencial', activeTab: 'residencial', description: 'Protegido até 14/08/2027', isOwned: true }
      : { title: 'Seguro residencial', activeTab: 'residencial', description: 'A partir de R$ 14,90 por mês' };
    const owned = hasHome ? [product('Casa', 'ui-home')] : [];
    const offered = [product('Vida', 'ui-fave'), product('Auto', 'car'), product('Celular', 'ui-mobile')];
    return {
      insurances: [
        home,
        { title: 'Seguro de vida', activeTab: 'vida', description: 'A partir de R$ 9,90 por mês' },
        { title: 'Seguro do celular', activeTab: 'celular', description: 'A partir de R$ 19,90 por mês' },
      ],
      activeTabButtonAll: 'residencial',
      protectionLevel: { owned, offered: hasHome ? offered : [product('Casa', 'ui-home'), ...offered] },
    };
  }),
];
