import { type Cents, countOf, type writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Funds } from '../balances/funds';

/** The possible sources of a payment, by the bank's names. */
export const BALANCE_TYPES = {
  SALDO_DISPONIVEL: 'saldoDisponivel',
  POUPANCA: 'poupanca',
  CARTAO_CREDITO: 'cartaoCredito',
  CDC: 'cdc',
  PROGRAMA_PONTOS: 'programaPontos',
} as const;
type SourceKind = (typeof BALANCE_TYPES)[keyof typeof BALANCE_TYPES];

/** The bank identifies a card by its id. Its number never appears here. */
export interface SourceCard {
  id: string;
  /** The last digits. */
  ending: string;
  brand?: string;
}

/** Where the money for a payment comes from. It contains no secrets, so it can be part of a draft or route. */
export interface PaymentSource<Kind extends SourceKind = SourceKind> {
  kind: Kind;
  /** "Conta corrente" */
  name: string;
  /** Replaces the name in lists. */
  label?: string;
  /** Shown below the name in lists, such as "Entra na fatura, com juros". */
  terms?: string;
  /** What an account can pay. Undefined while it isn't known. */
  funds?: Funds;
  /** Identifies one of several savings accounts. */
  variation?: string;
  card?: SourceCard;
  /** What is left of the card's limit. */
  limitLeft?: Cents;
  /** The card is charged in instalments, which need no security code. */
  inInstalments?: boolean;
  /** Handle of the card's security code in the store for secrets. */
  cvv?: string;
}

export const CURRENT_ACCOUNT: PaymentSource = { kind: BALANCE_TYPES.SALDO_DISPONIVEL, name: 'Conta corrente' };

/** Identifies a source within a list, independently of its balance. */
export const sourceId = ({ kind, variation, card, inInstalments }: PaymentSource) =>
  [kind, variation, card?.id, inInstalments].filter(Boolean).join(' ');

/** The name for confirmations, such as "Kovara Ouro final 4821". */
export const sourceName = ({ name, card }: PaymentSource) => (card?.ending ? `${name} final ${card.ending}` : name);

/** The name with its variation, such as "Poupança variação 51". */
export const accountName = ({ name, variation }: PaymentSource) => (variation ? `${name} variação ${variation}` : name);

/** Customers who only have a savings account pay from it, all others from the first source. */
export const firstSource = <S extends PaymentSource>(sources: S[]): S =>
  (KovUser.isContaPoupanca() && sources.find(({ kind }) => kind === BALANCE_TYPES.POUPANCA)) || sources[0];

/**
 * The source that the customer has chosen, with its newest balance. It stays chosen if the bank no longer lists it: the bank can refuse
 * it, but another one must never pay in its place.
 */
export const currentSource = <S extends PaymentSource>(sources: S[], chosen?: S): S =>
  chosen ? (sources.find((each) => sourceId(each) === sourceId(chosen)) ?? chosen) : firstSource(sources);

/** "9.000 pontos" */
export const writePoints = (count: number) => countOf(count, 'ponto');

const icons: Record<SourceKind, string> = {
  saldoDisponivel: 'wallet',
  poupanca: 'wallet',
  cartaoCredito: 'credit-card',
  cdc: 'banking-spendings',
  programaPontos: 'vote-star',
};

/** A source's texts for a list. `write` formats the amount, or hides it. */
export function describeSource(source: PaymentSource, write: typeof writeMoney) {
  const { kind, label = sourceName(source), variation, funds, limitLeft, terms } = source;
  const amount = funds ? write(funds.shown) : limitLeft !== undefined && `Limite ${write(limitLeft)}`;
  return {
    label,
    description: [variation && `Variação ${variation}`, terms, amount].filter(Boolean).join(' · '),
    iconName: icons[kind],
  };
}
