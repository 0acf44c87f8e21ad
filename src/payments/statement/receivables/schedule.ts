/*
 * Loads the schedule and turns the bank's amounts and numbers into the texts that the list, the
 * details and the search share. Formatting happens once, on loading, so the search matches what
 * the customer sees. It also sorts out which refusals deserve a title of their own.
 */
import { formatCnpj, Money, writeMoney } from '@/core/text';
import { defineRecords } from '@/journeys/lists/records';
import type { Search } from '@/journeys/lists/useFound';
import { fetchData, NO_ENTRIES, NO_RIGHTS, type Occurrence } from './operations';

/** An entry in the format for display and search. */
export interface ScheduleItem {
  /**
   * The position in the answer, as occurrences have no id. It is unique only because everything
   * comes in one page.
   */
  id: string;
  date: string;
  credenciadora: string;
  cnpj: string;
  bandeira: string;
  valorDisponivel: string;
  valorUtilizado: string;
  valorTotal: string;
}

function toItem(occurrence: Occurrence, index: number): ScheduleItem {
  // Adds up in whole cents, as fractions of reais can't be added exactly: 0.1 + 0.2 isn't 0.3.
  // With 1000.5 available and 250.25 used, the total is 100050 + 25025 = 125075 cents.
  const available = Money.cents(occurrence.valorDisponivel);
  const used = Money.cents(occurrence.valorUtilizado);
  return {
    id: String(index),
    date: occurrence.dataLiquidacao,
    credenciadora: occurrence.nomeCredenciadora ?? '',
    cnpj: formatCnpj(occurrence.numeroCnpj),
    bandeira: occurrence.nomeBandeira,
    valorDisponivel: writeMoney(available),
    valorUtilizado: writeMoney(used),
    valorTotal: writeMoney(Money.sum([available, used])),
  };
}

export const schedule = defineRecords<ScheduleItem>({
  idOf: ({ id }) => id,
  loadPage: async () => ({ records: ((await fetchData()).listaOcorrencia ?? []).map(toItem) }),
});

export const search: Search<ScheduleItem> = {
  placeholder: 'Buscar na agenda',
  textsOf: ({ date, credenciadora, cnpj, bandeira, valorDisponivel, valorUtilizado }) => [
    date,
    credenciadora,
    cnpj,
    bandeira,
    valorDisponivel,
    valorUtilizado,
  ],
  // Each text is offered as shown and without dots, so both "3.124,80" and "3124,80" find the same
  // amount.
  figuresOf: ({ date, cnpj, valorDisponivel, valorUtilizado }) =>
    [date, cnpj, valorDisponivel, valorUtilizado].flatMap((text) => [text, text.replaceAll('.', '')]),
};

export const EMPTY_TITLE = 'Não foram encontrados lançamentos futuros';

/** Title for errors that can't be solved by trying again. Undefined for all others. */
export function refusalTitle({ message, bankText }: Error & { bankText?: string }): string | undefined {
  // `message` may also contain the bank's advice and the number of the occurrence.
  if (bankText === NO_ENTRIES) return EMPTY_TITLE;
  // Looks for a part of the message, because the bank may continue the sentence, as the sandbox
  // does with "para esta transacao".
  return message.includes(NO_RIGHTS) ? 'Usuário sem poder para consultar agenda.' : undefined;
}
