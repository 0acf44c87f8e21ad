import { formatDocument } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import {
  ANY,
  accountName,
  answer,
  type Bank,
  type Card,
  type Customer,
  cents,
  dayText,
  formatCents,
  offeredCards,
  payerOf,
  pointsFor,
  refuse,
  type Slip,
  type SlipPaying,
} from '@/sandbox';
import { type CodeRecord, lineOf } from './code';
import { type CreditCard, type Parcel, simulateParcels } from './operations';

export const slipByCode = ({ slips }: Bank, code: CodeRecord) =>
  slips.findToPay(code.barraCodificada || formatTypedLine(lineOf(code)));

export const documentText = ({ issuer: { document } }: Slip) => document && formatDocument(document);

export const wireCards = (asker: { bank: Bank; customer: Customer }): CreditCard[] =>
  offeredCards(asker).map(({ id, name, brand, ending, available }) => ({
    identificadorCartao: id,
    nomeCartao: name,
    nomeBandeira: brand,
    numeroCartao: `**** **** **** ${ending}`,
    limiteDisponivel: formatCents(available),
  }));

export function cardOf(customer: Customer, id: unknown): Card {
  const card = customer.cards.find((each) => each.id === id);
  if (!card) throw refuse(422, 'Este cartão não pode pagar contas');
  return card;
}

/** Definitions of the additional fields, by key. */
export const extraFields = ({ fields = [] }: Slip) =>
  Object.fromEntries(
    fields.map(({ label, mask, help }, place) => [
      `campoExtra${place + 1}`,
      JSON.stringify({ rotulo: label, mascaraCampoConvenio: mask, textoAjuda: help }),
    ]),
  );

const MONTHLY_RATE = 0.0299;
const SMALLEST_PARCEL = 500;

/** Paying in one instalment has no interest. */
function parcelsOf(amount: number): Parcel[] {
  return [1, 2, 3, 4, 6, 10, 12].flatMap((count) => {
    const rate = count > 1 ? MONTHLY_RATE : 0;
    const each = rate ? Math.ceil((amount * rate) / (1 - (1 + rate) ** -count)) : amount;
    if (count > 1 && each < SMALLEST_PARCEL) return [];
    return {
      numParcela: count,
      vlrParcela: formatCents(each),
      vlrTaxa: formatCents(each * count - amount),
      vlrTotal: formatCents(each * count),
      taxaJurosMensal: formatCents(Math.round(rate * 10_000)),
      txCetAno: formatCents(Math.round(((1 + rate) ** 12 - 1) * 10_000)),
    };
  });
}

export function parcelOf(amount: number, count: number): Parcel {
  const parcel = parcelsOf(amount).find(({ numParcela }) => numParcela === count);
  if (!parcel) throw refuse(422, 'Escolha outro número de parcelas');
  return parcel;
}

function paidWith({ from, amount = 0 }: SlipPaying): string {
  if ('account' in from) return `Agência ${from.account.branch}, conta ${accountName(from.account)}`;
  if ('pointsOf' in from) return `${pointsFor(amount).toLocaleString('pt-BR')} pontos Pontara`;
  return `Cartão final ${from.card.ending} em ${from.instalments ?? 1}x`;
}

const write = (facts: unknown[][]): string[] => facts.filter(([, value]) => value).map((fact) => fact.join(': '));

function receiptDetails(bank: Bank, paying: SlipPaying, filled: Record<string, unknown>): string[] {
  const { slip } = paying;
  return write([
    ['Vencimento', slip.due && dayText(slip.due)],
    [slip.kind === 'TITULO' ? 'Beneficiário' : 'Convênio', slip.issuer.name],
    ['CPF/CNPJ', documentText(slip)],
    ...(slip.fields ?? []).map(({ label }, place) => [label, filled[`campoExtra${place + 1}`]]),
    ['Quem paga', bank.signerOf(payerOf(paying.from)).name],
    ['Forma de pagamento', paidWith(paying)],
    ['Código de barras', formatTypedLine(slip.typedLine)],
    ['Autenticação', crypto.randomUUID().slice(0, 18).toUpperCase()],
  ]);
}

/** `filled` contains the values of the additional fields, by key. */
export function payWithReceipt(bank: Bank, paying: SlipPaying, filled: Record<string, unknown>) {
  const { from, amount = 0, date = bank.clock.now() } = paying;
  const interest = 'card' in from ? (from.cost ?? 0) : 0;
  const receipt = receiptDetails(bank, paying, filled);
  const { isScheduled } = bank.slips.pay({ ...paying, receipt });
  const head = write([
    ['Valor', `R$ ${formatCents(amount + interest)}`],
    ['Valor sem juros', interest > 0 && `R$ ${formatCents(amount)}`],
    ['Data do pagamento', dayText(date)],
  ]);
  const title = isScheduled ? 'COMPROVANTE DE AGENDAMENTO' : 'COMPROVANTE DE PAGAMENTO';
  return issueReceipt(bank, ['KOVARA', title, ...head, ...receipt]);
}

export const answers = [
  answer(
    simulateParcels,
    ({ body, customer }) => {
      cardOf(customer, body.identificadorCartao);
      return { parcelas: parcelsOf(cents(body.valor)) };
    },
    { fields: { valor: ANY } },
  ),
];
