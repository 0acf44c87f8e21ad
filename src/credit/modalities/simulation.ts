/*
 * Turns an amount and a seller into a draft with which contracting can start. loadCreditData
 * supplies the limit, checkAmount compares an amount with it, identifyPartner finds the seller's
 * agreement, and simulateProject requests the terms. A project's amounts are in cents and become
 * reais in that request. The resulting draft carries a back end whose simulate step returns the
 * terms already loaded.
 */
import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { type Cents, Money, onlyDigits } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { alertError } from '@/journeys/task/run';
import { classic } from '../contracting/back-end/classic';
import type { Draft } from '../contracting/draft';
import { dueOn } from '../contracting/schedule/firstDue';
import { checkLimit } from '../limit-transfer/operations';
import type { CreditLine } from '../lines/line';
import { isRenewable } from '../lines/registry';
import { type Covenant, consultCreditLineDetails, getCompanyInfo, getCovenantDetails, simulateDeadlines } from './operations';
import { renewable } from './renewable';

export interface Partner extends Covenant {
  /** Digits only. */
  cnpj: string;
  /**
   * Missing when the company lookup failed; nameOf then uses the agreement's name.
   */
  razaoSocial?: string;
}

/** The customer's request. Amounts are in cents. */
interface Project {
  line: CreditLine;
  amount: Cents;
  limit: Cents;
  firstDue: string;
  partner?: Partner;
}

/** The details only limit the first due date, and the line itself has such limits too. */
export async function loadCreditData(codigoLinhaCredito: number) {
  // Has to come first, since the details are requested for the whole available limit.
  const { valorLimiteDisponivel } = await checkLimit({ codigoLinhaCredito });
  const details = await optional(consultCreditLineDetails({ codigoLinhaCredito, valorSolicitado: valorLimiteDisponivel }));
  return { limit: Money.cents(valorLimiteDisponivel), ...details };
}

/**
 * Returns the problem to show, or undefined if the amount is fine. The limits themselves are
 * allowed: between 500 and 9000 cents, only amounts such as 499 and 9001 fail.
 */
export function checkAmount(amount: Cents, { least = 0, most }: { least?: Cents; most: Cents }): string | undefined {
  if (amount <= 0) return 'Quanto você quer financiar?\nInforme um valor até 100% do orçamento do seu projeto.';
  if (amount < least) return 'O valor solicitado está abaixo do limite disponível.';
  return amount > most ? 'O valor solicitado está acima do limite disponível.' : undefined;
}

/** Renewable energy needs the company's name. The other lines can use the name in the agreement instead. */
export async function identifyPartner(typed: string, line: CreditLine): Promise<Partner> {
  const cnpj = onlyDigits(typed);
  const { numeroConvenio, nomeConvenio } = await getCovenantDetails({ codigoLinhaCredito: line.codigoLinhaCredito, cnpj });
  // Stops before the company lookup. The bank may answer successfully with 0 as the number.
  if (!numeroConvenio) throw new KovError('Este vendedor não tem convênio com o banco.', { nothingDone: true });
  const asking = getCompanyInfo({ cnpj: Number(cnpj) });
  // For renewable energy a failure rejects the whole search. For other lines it becomes undefined
  // after the alert.
  const company = await (isRenewable(line) ? asking : asking.catch((failure) => void alertError(failure)));
  return { cnpj, numeroConvenio, nomeConvenio, razaoSocial: company?.saida.dadosSaida.cnpjBaseS.nomEmprS };
}

export const nameOf = (partner: Partner) => partner.razaoSocial ?? partner.nomeConvenio;

/**
 * Without a partner this gives undefined, and spreading that adds no fields.
 */
const sellerOf = (partner?: Partner) => partner && { numeroConvenio: partner.numeroConvenio, cnpj: partner.cnpj };

export const deadlinesRequest = ({ line, amount, limit, firstDue, partner }: Project) => ({
  ...(!isRenewable(line) && { codigoLinhaCredito: line.codigoLinhaCredito }),
  valorSolicitado: Money.reais(amount),
  limiteDisponivel: Money.reais(limit),
  dataPrimeiroVencimento: firstDue,
  ...sellerOf(partner),
});

/** Loads the possible terms, and returns the data with which contracting starts. */
export async function simulateProject(project: Project): Promise<Partial<Draft>> {
  const { line, amount, firstDue, partner } = project;
  const { listaPrazo, timestampInclusaoRegistro: token } = await simulateDeadlines(deadlinesRequest(project));
  // Renewable energy also brings its result screen. The backEnd set last replaces the one spread
  // from own: it keeps the other steps, but its simulate doesn't ask the bank again.
  const own = isRenewable(line) ? renewable : { backEnd: classic };
  return {
    ...own,
    line,
    amount,
    isAmountGiven: true,
    ...dueOn(firstDue),
    payee: partner && nameOf(partner),
    additions: { seller: partner && { fields: sellerOf(partner), facts: fact('Pago ao vendedor', nameOf(partner)) } },
    backEnd: { ...own.backEnd, simulate: async () => ({ listaPrazo, token }) },
  };
}
