/*
 * Loads charges, their payments and the charges of one contact, and shapes them for lists and
 * details. Both record definitions share the helpers for ids and pages, which turn a bank answer
 * into records and the number of the next page. The list of all charges needs the current covenant
 * first, because its number is part of the request. When a charge is opened from a list, the
 * values already known travel along as screen parameters.
 */
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { keyedBy, type Page } from '@/core/query';
import { countOf, isYes } from '@/core/text';
import { defineRecords } from '@/journeys/lists/records';
import { bankDay } from '@/journeys/source';
import { getCurrentCovenant } from '../covenant/current';
import { ISO_DAY } from '../shared/days';
import {
  type ChargeFilter,
  type ChargeSummary,
  type ContactCharge,
  getChargeInfo,
  getChargeList,
  getChargePayments,
  getContactChargeList,
  type Situation,
} from './operations';

const FIRST_PAGE = 1;

const idOf = (charge: { numeroSolicitacaoPagamento: number }) => String(charge.numeroSolicitacaoPagamento);

/**
 * There is a next page only if this one has records and the bank reports more. Page 2 with records
 * and a positive indicator leads to 3, while an empty page ends the list whatever the indicator
 * says.
 */
const pageOf = <T>(page: number, answer: { listaOcorrencia?: T[]; indicadorContinuacaoPesquisa: string }): Page<T, number> => ({
  records: answer.listaOcorrencia ?? [],
  next: answer.listaOcorrencia?.length && isYes(answer.indicadorContinuacaoPesquisa) ? page + 1 : undefined,
});

export const chargeRecords = defineRecords<ChargeSummary, ChargeFilter & { listaSituacao: Situation[] }, number>({
  idOf,
  async loadPage(wanted, page = FIRST_PAGE) {
    const { numeroConvenio } = await getCurrentCovenant();
    return pageOf(page, await getChargeList({ ...wanted, numeroConvenio, numeroProximoPagina: page }));
  },
});

/** The first page, which has the latest ones. */
export async function listChargesOfToday(wanted: ChargeFilter & { numeroConvenio: number }): Promise<ChargeSummary[]> {
  // Both limits are the bank's current day, so the period is that single day. They follow the
  // spread and thus replace any creation dates in the given filter, whose payer and due dates
  // still apply.
  const today = DateUtil.format(bankDay(), 'YYYY-MM-DD');
  const { listaOcorrencia = [] } = await getChargeList({
    ...wanted,
    initialCreationDate: today,
    finalCreationDate: today,
    listaSituacao: [],
    numeroProximoPagina: FIRST_PAGE,
  });
  return listaOcorrencia;
}

export interface DatedCharge extends ContactCharge {
  /** "YYYY-MM-DD", or "" */
  createdOn: string;
}

/** Use the digits of the contact's CPF or CNPJ. */
export const contactChargeRecords = defineRecords<DatedCharge, number, number>({
  idOf,
  async loadPage(document, page = FIRST_PAGE) {
    const query = { numeroIdentificadorDevedorSecretariaReceitaFederal: document, numeroProximoPagina: page };
    const { records, next } = pageOf(page, await getContactChargeList(query));
    // Here the date may start with the day, unlike in the list of all charges.
    const dayOf = (charge: ContactCharge) => DateUtil.format(charge.dataCriacaoSolicitacaoPagamento ?? '', ISO_DAY);
    return { records: records.map((charge) => ({ ...charge, createdOn: dayOf(charge) })), next };
  },
});

export const loadCharge = (number: number) => getChargeInfo({ numeroSolicitacaoPagamento: number });

/**
 * The key is made from the number alone, so the count is a hint for loading and doesn't tell two
 * charges apart.
 */
interface Opened {
  number: number;
  /** The number of payments, if the screen before knows it. */
  count?: number;
}

/** A charge with its payments, which aren't requested if there are none. */
export const loadPaidCharge = keyedBy(
  ({ number }: Opened) => number,
  async ({ number, count }: Opened) => {
    const charge = await getChargeInfo({ numeroSolicitacaoPagamento: number });
    // The count in the fresh answer wins over the one from the screen before. If both are missing,
    // undefined isn't 0 and the payments are requested. The charge has to be loaded first for this
    // decision.
    const isUnpaid = (charge.quantidadePagamentos ?? count) === 0;
    return { ...charge, payments: isUnpaid ? [] : await getChargePayments({ numeroSolicitacao: number }) };
  },
);

export const loadPayments = (number: number) => getChargePayments({ numeroSolicitacao: number });

/** The data that a list already has, so that the details can show something immediately. Amounts are in reais. */
export interface ChargeParams {
  numberReceivePayment: number;
  chargeValue?: number;
  chargeDescription?: string;
  qttTotalReceive?: number;
}

/**
 * These four fields are enough to open a charge. A ContactCharge names its title and its count
 * differently, so it has to be mapped first.
 */
type Listed = Pick<
  ChargeSummary,
  'numeroSolicitacaoPagamento' | 'valorSolicitacaoPagamento' | 'nomeSolicitacaoPagamento' | 'quantidadePagamentos'
>;

export const openCharge = (navigation: Navigation, charge: Listed) =>
  navigation.push('ChargeDetail', {
    numberReceivePayment: charge.numeroSolicitacaoPagamento,
    chargeValue: charge.valorSolicitacaoPagamento,
    chargeDescription: charge.nomeSolicitacaoPagamento,
    qttTotalReceive: charge.quantidadePagamentos,
  } satisfies ChargeParams);

export const countPayments = (count: number) => countOf(count, 'pagamento');
