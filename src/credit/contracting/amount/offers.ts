import { type Cents, Money, writeMoney, writeMonths } from '@/core/text';
import { takesLimit } from '../../limit-transfer/entry';
import { type CreditLine, isSameLine, lowestRateOf, paysCashback } from '../../lines/line';
import { isOfFamily } from '../../lines/registry';
import { monthly } from '../../shared/figures';
import { formatStringToPercent } from '../../shared/format';
import type { Draft } from '../draft';

type Wanted = Pick<Draft, 'givenLine' | 'onlyLine' | 'limits' | 'refund'>;

const ONE_CENT = Money.cents(0.01);

/** In cents. Advances on a tax refund can't exceed the refund, and the customer may know its amount better than the bank. */
function boundsOf(line: CreditLine, { limits, refund }: Wanted = {}) {
  const isForRefund = isOfFamily(line, 'tax refund');
  const ofRefund = isForRefund ? [refund ?? Money.cents(line.valorDevolucaoImpostoRenda ?? 0)] : [];
  // The refund is what limits such an advance, so the bank may tell no other limit.
  const available = isForRefund ? line.valorLimiteDisponivel || undefined : line.valorLimiteDisponivel;
  const caps = [available, limits?.valorMaximoOperacao].filter((cap) => cap !== undefined).map(Money.cents);
  const least = Money.max(Money.cents(line.valorMinimoOperacao ?? 0), Money.cents(limits?.valorMinimoOperacao ?? 0), ONE_CENT);
  return { least, most: Money.min(...ofRefund, ...caps) };
}

/** The lines that this journey can offer. */
export function meantLines(lines: CreditLine[], { givenLine, onlyLine, limits }: Wanted): CreditLine[] {
  if (givenLine) return [givenLine];
  if (!onlyLine) return lines.filter((line) => isOfFamily(line, 'new loan', 'payroll'));
  const listed = lines.filter(({ codigoLinhaCredito }) => codigoLinhaCredito === onlyLine);
  // Credit against investments has limits of its own. They are an offer even if the bank doesn't list the line among the others.
  const isOffered = listed.length === 0 && limits?.existeOferta;
  return isOffered ? [{ codigoLinhaCredito: onlyLine, nomeLinhaCredito: 'Crédito com garantia' }] : listed;
}

/** Leaves out lines that can't lend anything. */
export function openLines(lines: CreditLine[], wanted: Wanted): CreditLine[] {
  return meantLines(lines, wanted).filter((line) => {
    const { least, most } = boundsOf(line, wanted);
    return most >= least;
  });
}

export function rangeOf(lines: CreditLine[], wanted: Wanted) {
  const bounds = lines.map((line) => boundsOf(line, wanted));
  return { least: Money.min(...bounds.map(({ least }) => least)), most: Money.max(...bounds.map(({ most }) => most)) };
}

/** The line for which a higher limit lets the customer borrow more than any line lends now. */
export function lineToRaise(lines: CreditLine[], wanted: Wanted): CreditLine | undefined {
  function mostAfter({ valorLimiteDisponivel = 0, valorLimiteRotativo = 0, ...line }: CreditLine) {
    const limit = Money.sum([Money.cents(valorLimiteDisponivel), Money.cents(valorLimiteRotativo)]);
    return boundsOf({ ...line, valorLimiteDisponivel: Money.reais(limit) }, wanted).most;
  }
  const [best] = lines.filter(takesLimit).sort((one, other) => mostAfter(other) - mostAfter(one));
  return best && mostAfter(best) > rangeOf(lines, wanted).most ? best : undefined;
}

export const linesLending = (amount: Cents, lines: CreditLine[], wanted: Wanted) =>
  lines.filter((line) => amount >= boundsOf(line, wanted).least && amount <= boundsOf(line, wanted).most);

export function checkAmount(amount: Cents, lines: CreditLine[], wanted: Wanted): string | undefined {
  const { least, most } = rangeOf(lines, wanted);
  if (amount <= 0) return 'Digite quanto você precisa.';
  if (amount < least) return `O valor mínimo é ${writeMoney(least)}.`;
  if (amount > most) return `Você pode pedir até ${writeMoney(most)}.`;
  return linesLending(amount, lines, wanted).length ? undefined : 'Nenhuma das suas linhas empresta este valor. Tente outro.';
}

/** The cheapest line, and all others in the bank's order. */
export function splitOffers(candidates: CreditLine[]) {
  const bestOffer = candidates.reduce((best, line) =>
    (lowestRateOf(line) ?? Infinity) < (lowestRateOf(best) ?? Infinity) ? line : best,
  );
  // Payroll lines have the same code, but each payer, benefit and post is an offer of its own.
  return { bestOffer, others: candidates.filter((line) => !isSameLine(line, bestOffer)) };
}

/** Tells apart lines with the same name, for example of a customer with a retirement and a pension. */
export function sourceAmong(
  candidates: CreditLine[],
  { nomeLinhaCredito, numeroBeneficio, numeroMatricula }: CreditLine,
): string {
  if (candidates.filter((line) => line.nomeLinhaCredito === nomeLinhaCredito).length < 2) return '';
  if (numeroBeneficio) return `Benefício ${numeroBeneficio}`;
  return numeroMatricula ? `Matrícula ${numeroMatricula}` : '';
}

export function describeOffer(line: CreditLine): string {
  const rate = monthly(lowestRateOf(line));
  return `Até ${writeMonths(line.quantidadeMaximoParcela)}${rate ? `\nA partir de ${rate}` : ''}`;
}

export function describeAnticipation(line: CreditLine): string {
  const { quantidadeMaximoParcela: months = 1, dataMinimoPrimeiroParcela: first, dataMaximoPrimeiroParcela: last } = line;
  const term = `Até ${writeMonths(months)}\n`;
  if (isOfFamily(line, 'fgts')) return `${term}Antecipe até 10 ciclos do seu saque aniversário`;
  // With a single fixed due date there is no monthly rate to compare.
  const isDueOnce = last !== undefined && last === first;
  return isDueOnce || !paysCashback(line) || !lowestRateOf(line)
    ? term
    : `${term}Taxas a partir de ${formatStringToPercent(line.percentualMinimoJuro)} ao mês\n`;
}
