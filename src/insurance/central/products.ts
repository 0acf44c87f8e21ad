import type { ScreenFor } from '@/core/navigation';
import type { PolicyService } from './operations';

/** An action for a policy. Its screen gets the `proposalId` and the `product`, if it needs them. */
interface PolicyAction {
  label: string;
  screen: ScreenFor | ScreenFor<{ proposalId: number; product: string }>;
  /** Customers still need it after the policy has ended. */
  isLasting?: true;
  /** Set if the insurer says when it's possible. */
  service?: PolicyService;
}

interface Product {
  /** The first screen of the sale. Without it, customers have to call the insurer. */
  sale?: ScreenFor;
  actions: PolicyAction[];
}

const CLAIM: PolicyAction = { label: 'Avisar sinistro', screen: 'InsuranceClaim', isLasting: true, service: 'SINISTRO' };
const CHANGES: PolicyAction = { label: 'Alterar ou cancelar', screen: 'EndorsementMenuScreen', service: 'ALTERACAO' };
const POLICY_DATA: PolicyAction = { label: 'Dados cadastrais', screen: 'PolicyDataScreen', service: 'ALTERACAO' };
const CANCELLATION: PolicyAction = { label: 'Cancelar seguro', screen: 'InsuranceCancellationScreen', service: 'ALTERACAO' };
const HISTORY: PolicyAction = { label: 'Pedidos e alterações', screen: 'InsuranceHistoryScreen', isLasting: true };

/** What the app offers, by the tab of the insurance centre. */
const PRODUCTS: Record<string, Product | undefined> = {
  residencial: {
    sale: 'HomeInsuranceQuote',
    actions: [CLAIM, CHANGES, { label: 'Renovar seguro', screen: 'HomeInsuranceRenewal', service: 'RENOVACAO' }],
  },
  vida: { sale: 'LifePlansScreen', actions: [CLAIM, CHANGES] },
  auto: {
    sale: 'AutoInsuranceQuote',
    actions: [CLAIM, { label: 'Postos de vistoria', screen: 'AutoInspectionPlaces', service: 'VISTORIA' }, CANCELLATION],
  },
  dental: {
    sale: 'DentalPlansScreen',
    actions: [{ label: 'Proposta e pagamento', screen: 'DentalProposalScreen' }, CANCELLATION],
  },
  protecao: {
    sale: 'ProtectionPlansScreen',
    actions: [{ label: 'Fale com a seguradora', screen: 'ProtectionChannelsScreen' }, CANCELLATION],
  },
  credito: {
    sale: 'CreditOperationsScreen',
    actions: [
      CLAIM,
      { label: 'Ver contrato', screen: 'CreditContractScreen' },
      { label: 'Fale com a seguradora', screen: 'CreditChannelsScreen' },
      CANCELLATION,
    ],
  },
  itensPessoais: {
    sale: 'PersonalItemsInsurance',
    actions: [CLAIM, { label: 'Detalhes e cancelamento', screen: 'PersonalItemsDetailScreen' }, POLICY_DATA],
  },
  acidentesPessoais: {
    sale: 'PersonalAccidentQuote',
    actions: [CLAIM, { label: 'Como usar o seguro', screen: 'AccidentInfoScreen' }, POLICY_DATA, CANCELLATION],
  },
  empresarial: { sale: 'BusinessInsuranceQuote', actions: [CLAIM, CHANGES] },
  rural: { actions: [CLAIM] },
  cartaoProtegido: { actions: [CLAIM, CANCELLATION] },
};

export const saleOf = (product: string) => PRODUCTS[product]?.sale;
export const actionsOn = (product: string, { hasEnded, impossible }: { hasEnded: boolean; impossible: PolicyService[] }) =>
  [...(PRODUCTS[product]?.actions ?? []), HISTORY].filter(
    ({ isLasting, service }) => (isLasting || !hasEnded) && !(service && impossible.includes(service)),
  );
