import { type Cents, GAP } from '@/core/text';
import { type Detail, fact } from '../pages/fact';
import { bankDay, describeDay, hasPassed, isAhead } from '../source/bankDay';
import { type CardPlan, planTitle } from '../source/CardPlans';
import { accountName, type PaymentSource, sourceName } from '../source/source';
import { type Cost, writeCost } from './cost';

/**
 * `action` is the button, `to` comes before the payee. `from` and `taken` are the labels of the account or card before and after the
 * order has been carried out.
 */
const PAYING = { to: 'para', from: 'Pagar com', taken: 'Pago com' };
const INVESTING = { ...PAYING, to: 'em' };
const RECEIVING = { to: 'de', from: 'Receber em', taken: 'Recebido em' };
const WORDS = {
  pay: { ...PAYING, action: 'Pagar' },
  send: { ...PAYING, action: 'Enviar' },
  transfer: { ...PAYING, action: 'Transferir', from: 'Transferir da', taken: 'Transferido da' },
  'give back': { ...PAYING, action: 'Devolver', from: 'Devolver da', taken: 'Devolvido da' },
  invest: { ...INVESTING, action: 'Investir' },
  contribute: { ...INVESTING, action: 'Aportar' },
  redeem: { ...RECEIVING, action: 'Resgatar' },
  /** Insurance and other contracts that have a price. */
  hire: { ...PAYING, action: 'Contratar por' },
  renew: { ...PAYING, action: 'Renovar por' },
  /** Something that has a price and arrives later, such as a card. */
  order: { ...PAYING, action: 'Pedir por' },
  /** Shares. */
  buy: { ...INVESTING, action: 'Comprar por' },
  /** The customer wants to get this amount, and somebody else decides. */
  'ask for': { ...PAYING, action: 'Pedir' },
  /** A bid, which is only paid if it wins. */
  offer: { ...PAYING, action: 'Oferecer' },
  /** A loan: the customer receives the amount. */
  borrow: { ...RECEIVING, action: 'Contratar' },
  /** A loan that is repaid with a harvest. */
  'issue a note for': { ...RECEIVING, action: 'Emitir cédula de' },
  /** A code that the customer pays afterwards, also from another bank. */
  'create a Pix for': { ...PAYING, action: 'Gerar Pix de' },
  /** How much the customer can owe. */
  'change the limit to': { ...PAYING, action: 'Alterar o limite para' },
  /** An invoice that the customer pays in instalments. */
  'spread over': { ...PAYING, action: 'Parcelar em' },
  /** Money that the customer would otherwise receive later. */
  'bring forward': { ...RECEIVING, action: 'Antecipar' },
  /** Payments or credit that were agreed on before. */
  release: { ...PAYING, action: 'Liberar' },
  receive: { ...RECEIVING, action: 'Receber' },
  /** An order that somebody else has given, or that was prepared elsewhere. */
  confirm: { ...PAYING, action: 'Confirmar' },
};

/**
 * What an order moves. Its button, confirmation and result are all written from one such record (`redemptionOf(draft)` for a
 * redemption), so that none of them can say something else.
 */
export interface Movement {
  does: keyof typeof WORDS;
  /** Without the interest of a card's instalments. */
  amount: Cost;
  /** If the customer gets less than the amount, because the rest pays for something, such as another loan. */
  received?: Cents;
  /** The amount isn't known yet, for example the price of shares. This is the most that it can be. */
  isLimit?: boolean;
  /** The investment, if money is invested or redeemed. */
  payee?: string;
  /** The number of the bill, as it's printed. The same payee may send several with the same amount. */
  bill?: string;
  /** "DD/MM/YYYY", by default today. */
  day?: string;
  /**
   * Where the money comes from, or where it goes if the customer receives it. If it's an account with too little money, customers read
   * before they sign what else the bank takes.
   */
  source?: PaymentSource;
  /** The instalments on a card. */
  plan?: CardPlan;
}

/** An order that was prepared before midnight isn't scheduled after it. */
export const isForLater = ({ day }: Pick<Movement, 'day'>) => day !== undefined && isAhead(day);

/** Whether the bank has checked an order for a day that is over by now. */
export const isOverdue = ({ day }: Pick<Movement, 'day'>) => day !== undefined && hasPassed(day);

/** Whether the customer receives the amount. */
export const isIncoming = ({ does }: Movement) => WORDS[does].from === RECEIVING.from;

/** Whether the customer puts money aside. The bank lends nothing for that. */
export const isSaving = ({ does }: Movement) => WORDS[does].to === INVESTING.to;

/** What the customer pays in total. */
const costOf = ({ amount, plan }: Movement) => writeCost(plan?.total ?? amount);

/** The button's label: "Pagar R$ 120,00", or "Agendar R$ 120,00" if it happens on a later day. */
export const actionOf = (movement: Movement) =>
  [isForLater(movement) ? 'Agendar' : WORDS[movement.does].action, movement.isLimit && 'até', costOf(movement)]
    .filter(Boolean)
    .join(' ');

/** The label of an action that moves money, or of any other. */
export const labelOf = (action: Movement | string) => (typeof action === 'string' ? action : actionOf(action));

/** The action with its payee, to remind customers of what they have confirmed: "Pagar R$ 120,00 para Padaria Aurora". */
export const describeAction = (action: Movement | string) =>
  typeof action === 'string'
    ? action
    : [actionOf(action), headOf(action).text, action.bill && `(código ${action.bill})`].filter(Boolean).join(' ');

/** Whether the bank hasn't sent the amount, so that customers would read “—”. */
export const lacksAmount = (movement: Movement) => costOf(movement).includes(GAP);

/** The large amount and the recipient, for `AmountHead` and `ResultScreen`. */
export const headOf = (movement: Movement) => ({
  amount: costOf(movement),
  text: movement.payee ? `${WORDS[movement.does].to} ${movement.payee}` : undefined,
});

/** How something was paid: the account or card, and the instalments. `isMade` is true once the money has moved. */
export function sourceFacts({ does, source, plan, amount }: Movement, isMade: boolean): Detail[] {
  const { from, taken } = WORDS[does];
  const label = isMade ? taken : from;
  const name = source && (source.card ? sourceName(source) : accountName(source));
  return [
    ...fact(label, label.endsWith(' da') ? name?.toLowerCase() : name),
    ...(plan && plan.count > 1
      ? [...fact('Parcelas', planTitle(plan)), ...fact('Valor sem juros', plan.fee > 0 && writeCost(amount))]
      : []),
  ];
}

/** An order that was prepared yesterday for that day is still carried out today. */
export const dayFact = ({ day }: Movement): Detail => ({
  label: 'Quando',
  value: describeDay(day && isForLater({ day }) ? day : bankDay()),
});

/** When, how and to whom. */
export const movementFacts = (movement: Movement, isMade: boolean): Detail[] => [
  dayFact(movement),
  ...sourceFacts(movement, isMade),
];
