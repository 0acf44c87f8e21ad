import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import type { Page } from '@/core/query';
import { KovUser } from '@/core/user';
import { defineRecords } from '@/journeys/lists/records';
import { orNone } from '@/journeys/task/orNone';
import { addressFor } from '../shared/gateway';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { getTransactions, getTransactionsByPeriod, type PixStatementEntry } from './operations';

/** What is needed to load the details. */
export type EntryName = Pick<PixStatementEntry, 'codigo' | 'codigoIdentificadorPagamento' | 'natureza'>;

/** A payment between two accounts of the same customer appears twice in the list, as debit and as credit. */
export const idOfEntry = ({ natureza, codigo, codigoIdentificadorPagamento }: EntryName) =>
  `${natureza}/${codigo || codigoIdentificadorPagamento}`;

const MONTH = 'YYYY-MM';
/** Pix started in this month. */
const FIRST_MONTH = '2020-11';

/** A number of latest entries, or whole months going back from a date. */
type Wanted = { latest: number } | { firstDateToSearch?: string };

async function loadMonth(month: string, isFirst: boolean): Promise<Page<PixStatementEntry, string>> {
  const [ano, mes] = month.split('-').map(Number);
  const list = addressFor(getTransactionsByPeriod, { pilot: passesPilot(pixProfile().statement.listPilot) });
  const answer = list({ mes, ano });
  // The bank may refuse to list an earlier month without entries. Customers still need the months before it.
  const { listaLancamentos: entries = [] } = await (isFirst ? answer : orNone(answer, () => ({ listaLancamentos: [] })));
  return {
    records: entries,
    next: month > FIRST_MONTH ? DateUtil.format(new Date(ano, mes - 2), MONTH) : undefined,
  };
}

/** Used for the statement and for the latest entries on the Pix home, so that changes appear in both. */
export const PixStatementStore = defineRecords<PixStatementEntry, Wanted, string>({
  idOf: idOfEntry,
  async loadPage(wanted, month) {
    if ('latest' in wanted) return { records: (await getTransactions({ quantidade: wanted.latest })).listaLancamentos ?? [] };
    const start = wanted.firstDateToSearch || (KovUser.serverDate && KovUser.serverNow());
    if (!start) throw new KovError('Não há lançamentos disponíveis para consulta.', { nothingDone: true });
    return loadMonth(month ?? DateUtil.format(start, MONTH), month === undefined);
  },
});
