/*
 * Plays the bank's side of loans secured by investments, for the sandbox. It offers the credit
 * line, lists what can be pledged, and answers the blocking, proposal and contract requests. The
 * listing and the lending rule share the same filter and percentage, so what the customer is shown
 * agrees with what is accepted later. A loan that is granted leaves a pledge on each investment
 * used, which lowers its free part for later requests.
 */
import { ANY, answer, type Customer, cents, drawPdf, freeOf, quote, reais, refuse, sumOf, writeMoney } from '@/sandbox';
import { contract } from '../contracting/back-end/sandbox';
import { findContract, receiptOf } from '../contracts/sandbox';
import { CreditLineCodes } from '../lines/codes';
import { isHolder, type Lending, lendToAccount, offerLines } from '../lines/sandbox';
import {
  calcularBloqueio,
  getContractStructuredCredit,
  includeProposalWithGuarantees,
  listInvestmentProducts,
} from './operations';

/**
 * In per cent, not a fraction: it is sent as it is to the app, and lend divides by 100.
 */
const ACCEPTED_PERCENT = 90;
/** Lower than the accepted share, to leave room for the tax, which is part of the loan. */
const LENT_SHARE = 0.85;

/** Money for a goal and recommended stocks can't secure a loan: their own screens offer all of it to be redeemed or sold. */
const securitiesOf = ({ investments }: Customer) => investments.filter(({ purpose }) => !purpose);

/**
 * Adds whole balances in cents, including parts that earlier loans block. The free part is checked
 * per investment in lend.
 */
const investedBy = (customer: Customer) => securitiesOf(customer).reduce((sum, { balance }) => sum + balance, 0);

/**
 * Both refusals come before the loan is made and before any pledge is stored, so a refused request
 * changes nothing here.
 */
function lend(lending: Lending) {
  const { bank, customer, body, terms } = lending;
  // Without a list there are no pledges, and the check against the financed total then refuses the
  // loan.
  const offered: { codigoProduto: number; valorGarantia: number }[] = body.listaGarantia ?? [];
  // Each investment only counts once, however often the request names it.
  const pledges = securitiesOf(customer).flatMap((investment) => {
    const pledge = offered.find(({ codigoProduto }) => codigoProduto === Number(investment.code));
    if (!pledge) return [];
    const amount = cents(pledge.valorGarantia);
    // The limit isn't rounded: with 1,001 cents free it is 900.9, so 900 passes and 901 is
    // refused. The app rounds its capacity down, which keeps it within this limit.
    if (amount > (freeOf(investment) * ACCEPTED_PERCENT) / 100) throw refuse(422, 'Garantia indisponível');
    return [{ investment, amount }];
  });
  const pledged = sumOf(pledges);
  // Compares with the financed total, which is more than the amount asked for when tax is added.
  if (pledged < quote(terms, bank.clock.now()).financed) throw refuse(422, 'As garantias não cobrem o empréstimo');
  const guarantees = pledges.map(({ investment, amount }) => `${writeMoney(amount)} em ${investment.name}`);
  const loan = lendToAccount({ ...lending, terms: { ...terms, guarantees } });
  // Runs last because each pledge refers to the loan it secures.
  for (const { investment, amount } of pledges) investment.pledges.push({ loan, amount });
  return loan;
}

offerLines({
  code: CreditLineCodes.ESTRUTURADO,
  name: 'Crédito com Garantia',
  isOpenTo: (customer) => isHolder(customer) && investedBy(customer) > 0,
  monthlyRate: 1.19,
  counts: [2, 60],
  least: 100_000,
  // Rounds down to full hundreds of reais, in cents: 1,234,500 invested gives 1,049,325, so the
  // limit is 1,040,000.
  limit: (customer) => Math.floor((investedBy(customer) * LENT_SHARE) / 10_000) * 10_000,
  lend,
});

const ofLine = { fields: { codigoLinhaCredito: CreditLineCodes.ESTRUTURADO } };

export const answers = [
  answer(
    listInvestmentProducts,
    ({ customer }) => ({
      listaProduto: securitiesOf(customer)
        .filter((investment) => freeOf(investment) > 0)
        .map((investment) => ({
          codigoProdutoGarantia: Number(investment.code),
          codigoModalidadeProdutoGarantia: 1,
          codigoEspecieGarantia: 12,
          percentualAntecipacaoGarantia: ACCEPTED_PERCENT,
          nomeProdutoGarantia: investment.name,
          valorSaldoDisponivel: reais(freeOf(investment)),
        })),
    }),
    ofLine,
  ),
  answer(calcularBloqueio, ({ body }) => ({ valorBloqueio: body.valorTotalFinanciado }), ofLine),
  answer(includeProposalWithGuarantees, ({ bank, customer, session, body }) => contract({ bank, customer, session, body }), {
    fields: {
      indicadorContratacaoTelefone: 'N',
      indicadorTaxaInformado: 'N',
      indicadorImpostoSobreOprFinanceirasInformado: 'N',
      indicadorConfirmacaoOperacao: 'N',
      listaGarantia: ANY,
    },
  }),
  answer(getContractStructuredCredit, async ({ body, customer }) => {
    const receipt = receiptOf(findContract(customer, body.numeroContratoOperacao));
    // The title follows the spread so that it replaces one from the receipt.
    return { base64Documento: await drawPdf({ ...receipt, title: 'Contrato de Empréstimos ao Consumidor' }) };
  }),
];
