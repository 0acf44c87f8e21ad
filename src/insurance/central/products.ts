import type { ScreenFor } from '@/core/navigation';

/** An action for a policy. Its screen gets the `proposalId` and the `product`, if it needs them. */
interface PolicyAction {
  label: string;
  screen: ScreenFor | ScreenFor<{ proposalId: number; product: string }>;
}

interface Product {
  /** The first screen of the sale. Without it, customers have to call the insurer. */
  sale?: ScreenFor;
  actions: PolicyAction[];
}

const CLAIM: PolicyAction = { label: 'Avisar sinistro', screen: 'InsuranceClaim' };
const CHANGES: PolicyAction = { label: 'Alterar ou cancelar', screen: 'EndorsementMenuScreen' };
const POLICY_DATA: PolicyAction = { label: 'Dados cadastrais', screen: 'PolicyDataScreen' };
const HISTORY: PolicyAction = { label: 'Pedidos e alterações', screen: 'InsuranceHistoryScreen' };

/**
 * What the app offers, by the tab of the insurance centre. The insurer doesn't send what is possible for a policy at the moment. When the
 * customer starts something that isn't, it says why.
 */
const PRODUCTS: Record<string, Product | undefined> = {
  residencial: {
    sale: 'HomeInsuranceQuote',
    actions: [CLAIM, CHANGES, { label: 'Renovar seguro', screen: 'HomeInsuranceRenewal' }],
  },
  vida: { sale: 'LifePlansScreen', actions: [CLAIM, CHANGES] },
  auto: { sale: 'AutoInsuranceQuote', actions: [CLAIM, { label: 'Postos de vistoria', screen: 'AutoInspectionPlaces' }] },
  dental: { sale: 'DentalPlansScreen', actions: [{ label: 'Proposta e pagamento', screen: 'DentalProposalScreen' }] },
  protecao: {
    sale: 'ProtectionPlansScreen',
    actions: [{ label: 'Fale com a seguradora', screen: 'ProtectionChannelsScreen' }],
  },
  credito: {
    sale: 'CreditOperationsScreen',
    actions: [
      { label: 'Ver contrato', screen: 'CreditContractScreen' },
      { label: 'Fale com a seguradora', screen: 'CreditChannelsScreen' },
    ],
  },
  itensPessoais: {
    sale: 'PersonalItemsInsurance',
    actions: [CLAIM, { label: 'Detalhes e cancelamento', screen: 'PersonalItemsDetailScreen' }, POLICY_DATA],
  },
  acidentesPessoais: {
    sale: 'PersonalAccidentQuote',
    actions: [
      CLAIM,
      { label: 'Como usar o seguro', screen: 'AccidentInfoScreen' },
      POLICY_DATA,
      { label: 'Cancelar seguro', screen: 'InsuranceCancellationScreen' },
    ],
  },
  empresarial: { sale: 'BusinessInsuranceQuote', actions: [CLAIM, CHANGES] },
  rural: { actions: [CLAIM] },
};

export const saleOf = (product: string) => PRODUCTS[product]?.sale;
export const actionsOn = (product: string) => [...(PRODUCTS[product]?.actions ?? []), HISTORY];
