/*
 * Describes the payment methods and decides which ones a customer is offered for a charge. The
 * charge lists the codes it accepts, `Payer` says what the customer may do, and `offeredKinds`
 * combines both with the methods known here.
 */
import { PAYMENT_TYPE, type PaymentType } from '../shared/codes';
import type { Solicitation } from './operations';

export const NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR = 'Não há nenhuma forma de pagamento disponível.';

interface Kind {
  title: string;
  icon: string;
  terms?: string;
}

/**
 * A code without an entry here is dropped by `offeredKinds`, so a new method stays invisible until
 * it is added.
 */
export const KINDS: Record<PaymentType, Kind> = {
  DEB: { title: 'Débito em conta', icon: 'coins', terms: 'Pague à vista, sem custos.' },
  CRT: { title: 'Cartão de crédito', icon: 'credit-card', terms: 'Pague até a data de vencimento da sua fatura.' },
  EC3: { title: 'Cartão de outro banco', icon: 'credit-card-add' },
  PIX: { title: 'Pix', icon: 'pix-outline', terms: 'Pague à vista.' },
  OPB: { title: 'Open Finance', icon: 'bank-2', terms: 'Pague por Pix com o banco de sua preferência.' },
  BLT: { title: 'Boleto', icon: 'barcode-1', terms: 'Pague à vista.' },
  CDC: { title: 'Kov Financiamento', icon: 'banking-spendings' },
  PTS: { title: 'Pontos Pontara', icon: 'vote-star' },
  BTF: { title: 'Carteira Bitfy', icon: 'wallet', terms: 'Pague com sua carteira Bitfy.' },
};

/**
 * Undefined if the charge doesn't accept Pix.
 */
export const pixIdOf = ({ listaTipoPagamento = [] }: Solicitation) =>
  listaTipoPagamento.find((each) => each.codigoTipoPagamento === PAYMENT_TYPE.PIX)?.codigoIdentificadorSolicitacaoPagamento;

export interface Payer {
  hasAccount: boolean;
  mayBorrow: boolean;
  mayUseOtherCard: boolean;
}

/** The charge's payment methods that this customer can use, in the charge's order. */
export function offeredKinds(request: Solicitation, { hasAccount, mayBorrow, mayUseOtherCard }: Payer): PaymentType[] {
  // Only an explicit `false` excludes a method. Those not named here, such as `CRT`, give
  // undefined and pass. For a payer who may do nothing, `DEB`, `CDC`, `XYZ` and `CRT` leave just
  // `CRT`: two are refused and `XYZ` is unknown.
  const conditions: Partial<Record<PaymentType, boolean>> = {
    DEB: hasAccount,
    CDC: mayBorrow,
    EC3: mayUseOtherCard,
    // The wallet pays with the charge's Pix code.
    BTF: pixIdOf(request) !== undefined,
  };
  return (request.listaTipoPagamento ?? [])
    .map(({ codigoTipoPagamento }) => codigoTipoPagamento)
    .filter((kind) => kind in KINDS && conditions[kind] !== false);
}
