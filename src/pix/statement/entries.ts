import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { defineRecords, refusedPart } from '@/journeys/lists/records';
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

const monthBefore = (month: string) => {
  const [year, number] = month.split('-').map(Number);
  return DateUtil.format(new Date(year, number - 2), MONTH);
};

async function loadMonth(month: string) {
  const [ano, mes] = month.split('-').map(Number);
  const list = addressFor(getTransactionsByPeriod, { pilot: passesPilot(pixProfile().statement.listPilot) });
  const { listaLancamentos: records = [] } = await list({ mes, ano });
  return { records };
}

/** Used for the statement and for the latest entries on the Pix home, so that changes appear in both. */
export const PixStatementStore = defineRecords<PixStatementEntry, Wanted, string>({
  idOf: idOfEntry,
  async loadPage(wanted, further) {
    if ('latest' in wanted) return { records: (await getTransactions({ quantidade: wanted.latest })).listaLancamentos ?? [] };
    const start = wanted.firstDateToSearch || (KovUser.serverDate && KovUser.serverNow());
    if (!start) throw new KovError('Não há lançamentos disponíveis para consulta.', { nothingDone: true });
    const month = further ?? DateUtil.format(start, MONTH);
    const next = month > FIRST_MONTH ? monthBefore(month) : undefined;
    return { ...(await loadMonth(month).catch(refusedPart)), next };
  },
});
