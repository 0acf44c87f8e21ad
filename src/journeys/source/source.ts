import { KovUser } from '@/core/user';

/** What a payment can be taken from, by the bank's names. */
export const BALANCE_TYPES = {
  SALDO_DISPONIVEL: 'saldoDisponivel',
  POUPANCA: 'poupanca',
  CARTAO_CREDITO: 'cartaoCredito',
  CDC: 'cdc',
  PROGRAMA_PONTOS: 'programaPontos',
} as const;
type SourceKind = (typeof BALANCE_TYPES)[keyof typeof BALANCE_TYPES];

/** The bank knows a card by its identifier: its number is never here. */
export interface SourceCard {
  id: string;
  /** Its last digits. */
  ending: string;
  brand?: string;
}

/** Where the money of a payment comes from. It holds no secret, so it may stand in a draft or a route. */
export interface PaymentSource<Kind extends SourceKind = SourceKind> {
  kind: Kind;
  /** "Conta corrente" */
  name: string;
  /** Where a list offers it by other words than its name. */
  label?: string;
  /** Stands below it in a list: "Entra na fatura, com juros". */
  terms?: string;
  /** What it can give, in cents; of a card, what is left of its limit. Absent while nobody knows. */
  balance?: number;
  /** Of a savings account beside the one in use. */
  variation?: string;
  card?: SourceCard;
  /** The card pays in instalments, which take no security code. */
  inInstalments?: boolean;
  /** The handle of the card's security code in the holder of secrets. */
  cvv?: string;
}

/** Tells the sources of one list apart, whatever their balances are by now. */
export const sourceId = ({ kind, variation, card, inInstalments }: PaymentSource) =>
  [kind, variation, card?.id, inInstalments].filter(Boolean).join(' ');

/** As a confirmation names it: "Kovara Ouro final 4821". */
export const sourceName = ({ name, card }: PaymentSource) => (card ? `${name} final ${card.ending}` : name);

/** With all that tells it from the customer's other accounts: "Poupança variação 51". */
export const accountName = ({ name, variation }: PaymentSource) => (variation ? `${name} variação ${variation}` : name);

/** Who has only a savings account pays from it; everybody else from the first. */
export const firstSource = <S extends PaymentSource>(sources: S[]): S =>
  (KovUser.isContaPoupanca() && sources.find(({ kind }) => kind === BALANCE_TYPES.POUPANCA)) || sources[0];

/** "9.000 pontos" */
export const writePoints = (count: number) => `${count.toLocaleString('pt-BR')} ${count === 1 ? 'ponto' : 'pontos'}`;

const icons: Record<SourceKind, string> = {
  saldoDisponivel: 'wallet',
  poupanca: 'wallet',
  cartaoCredito: 'credit-card',
  cdc: 'banking-spendings',
  programaPontos: 'vote-star',
};

/** A source as a list offers it. `reais` hides the balance where the customer wants it hidden. */
export function describeSource(source: PaymentSource, reais: (cents: number) => string) {
  const { kind, label = sourceName(source), variation, balance, terms, card } = source;
  const amount = balance !== undefined && (card ? `Limite ${reais(balance)}` : reais(balance));
  return {
    label,
    description: [variation && `Variação ${variation}`, terms, amount].filter(Boolean).join(' · '),
    iconName: icons[kind],
  };
}
