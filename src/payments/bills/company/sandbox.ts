import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  callOffFor,
  cents,
  dayOfOrder,
  dayText,
  formatCents,
  refuse,
  type Slip,
  type SlipPaying,
  tellGiver,
} from '@/sandbox';
import { cardOf, documentText, extraFields, parcelOf, payWithReceipt, slipByCode, wireCards } from '../shared/sandbox';
import {
  type CompanyPaid,
  type CompanyPayment,
  findCompanyPayment,
  listCompanyCards,
  payCompanyAgreement,
  payCompanyTitle,
  requestPreAgreementPayment,
  requestPreTitlePaymentSiloc,
  type Validated,
  validateCompanyAgreement,
  validateCompanyTitle,
} from './operations';
import type { TitlePrice } from './price';

interface Kept {
  paying: SlipPaying;
  sent: CompanyPayment;
  paid?: CompanyPaid;
}
const validated = ({ records }: Customer) => records('company bills', () => new Map<string, Kept>());

export const titlePrice = (price: ReturnType<Bank['slips']['priceOn']>): TitlePrice => ({
  valorDocumento: formatCents(price.amount),
  valorJurosMulta: formatCents(price.fine + price.interest),
  valorOutrosAcrescimos: '0,00',
  valorDescontoAbatimento: formatCents(price.discount),
  valorOutrosDescontos: formatCents(price.rebate),
});

const describe = (bank: Bank, slip: Slip) => ({
  linhaDigitavel: slip.typedLine,
  codigoBarra: slip.barCode,
  dataVencimento: slip.due && dayText(slip.due),
  dataSugerida: dayText(bank.clock.now()),
  indicadorValorAlteravel: slip.amount ? 'N' : 'S',
});

function validate(
  visit: { bank: Bank; customer: Customer; account: Account; body: CompanyPayment },
  ways: { balance: string; card: string },
): Validated {
  const { bank, customer, account, body } = visit;
  const slip = bank.slips.find(body.codigoBarra);
  const missing = slip.fields?.find((_, place) => !body[`campoExtra${place + 1}`]);
  if (missing) throw refuse(422, `Preencha o campo ${missing.label}`);
  if (![ways.balance, ways.card].includes(body.formaPagamento)) throw refuse(400, 'Requisição inválida: formaPagamento');
  const amount = cents(body.valor);
  const instalments = body.quantidadeParcelas ?? 1;
  const from =
    body.formaPagamento === ways.card
      ? {
          card: cardOf(customer, body.identificadorCartao),
          instalments,
          cost: cents(parcelOf(amount, instalments).vlrTaxa),
        }
      : { account };
  const isAgain = slip.state === 'paid';
  const paying = { slip, from, amount, date: DateUtil.newDate(body.data), isAgain };
  bank.slips.check(paying);
  const timestamp = `${bank.clock.now().toISOString()}-${validated(customer).size}`;
  validated(customer).set(timestamp, { paying, sent: body });
  return { timestamp, valor: formatCents(amount), duplicado: slip.state === 'open' ? '0' : '1' };
}

function order(bank: Bank, customer: Customer, payment: Kept) {
  const { paying, sent } = payment;
  const { slip, amount = 0, date, from } = paying;
  const { instalments, cost = 0 } = 'card' in from ? from : {};
  const terms = {
    title: instalments ? 'Pagamento de boleto com cartão' : 'Pagamento de boleto',
    amount: amount + cost,
    instalments,
    receiver: slip.issuer.name,
    reference: slip.barCode,
    day: date,
    check: () => bank.slips.checkAgain(paying),
    callOff: callOffFor(slip, customer),
  };
  const isWaiting = bank.giveOrder(customer, terms, () => {
    const current = { ...paying, date: date && dayOfOrder(date, bank.clock.now()) };
    payment.paid = payWithReceipt(bank, current, { ...sent });
  });
  if (!isWaiting) return;
  // There is no receipt for a payment that hasn't been made.
  payment.paid = {
    comprovante: '',
    pendencia: { mensagemCliente: tellGiver(isWaiting), numeroPendencia: String(isWaiting.number) },
  };
}

function pay({ bank, customer, body }: CustomerVisit<Pick<Validated, 'timestamp' | 'valor'>>): CompanyPaid {
  const payment = validated(customer).get(body.timestamp);
  if (!payment) throw refuse(422, 'Este pagamento expirou', { providencia: 'Volte e continue de novo.' });
  if (body.valor !== formatCents(payment.paying.amount ?? 0)) throw refuse(400, 'Requisição inválida: valor');
  if (!payment.paid) order(bank, customer, payment);
  return payment.paid as CompanyPaid;
}

const signed = { 'X-QOR-AUTH-CREDENTIAL': ANY } as const;

export const answers = [
  answer(requestPreAgreementPayment, ({ body, bank }) => {
    const slip = slipByCode(bank, body);
    const valor = formatCents(bank.slips.priceOn(slip).total);
    return {
      ...describe(bank, slip),
      nomeConvenio: slip.issuer.name,
      valor,
      qtCamposExtra: String(slip.fields?.length ?? 0),
      ...extraFields(slip),
    };
  }),
  answer(
    requestPreTitlePaymentSiloc,
    ({ body, bank }) => {
      if (/\D/.test(body.codigoBarraCobranca)) throw refuse(400, 'Requisição inválida: codigoBarraCobranca');
      const slip = bank.slips.findToPay(body.codigoBarraLida || body.codigoBarraCobranca);
      const price = bank.slips.priceOn(slip, body.codServico === '002' ? DateUtil.newDate(body.data) : undefined);
      return {
        ...describe(bank, slip),
        nomeBanco: slip.collector.name,
        nomeBeneficiario: slip.issuer.name,
        documentoBeneficiario: documentText(slip),
        ...titlePrice(price),
      };
    },
    { fields: { codServico: ANY, codigoBarraCobranca: ANY } },
  ),
  answer(listCompanyCards, (visit) => ({ cartoesCredito: wireCards(visit) })),
  answer(validateCompanyAgreement, (visit) => ({
    ...validate(visit, { balance: '0', card: '4' }),
    areaRebateInicio: '20',
    areaRebateFim: '27',
    rebate: visit.body.codigoBarra.slice(19, 27),
    qtdVias: '1',
  })),
  answer(validateCompanyTitle, (visit) => validate(visit, { balance: '1', card: '3' })),
  answer(payCompanyAgreement, pay, {
    headers: signed,
    fields: { areaRebateInicio: ANY, areaRebateFim: ANY, rebate: ANY, qtdVias: ANY },
  }),
  answer(payCompanyTitle, pay, { headers: signed }),
  answer(findCompanyPayment, ({ body, customer }) => {
    const paid = validated(customer).get(body.timestamp)?.paid;
    if (!paid) throw refuse(404, 'Pagamento não localizado');
    return paid;
  }),
];
