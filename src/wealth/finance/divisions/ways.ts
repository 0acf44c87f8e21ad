import type { Navigation } from '@/core/navigation';
import type { EntryDetail } from '../detail/operations';
import { type EntryKey, type InRequest, inRequest } from '../entries/entry';
import { financeClick } from '../shared/tracking';

/** The entry that was divided: this one, or the one that it is a part of. */
export const dividedOf = (entry: EntryDetail): InRequest =>
  entry.numeroTransacaoOrigem === undefined
    ? inRequest(entry)
    : {
        numeroTransacao: entry.numeroTransacaoOrigem,
        codigoTransacaoInclusao: entry.codigoTransacaoInclusaoOriginal ?? entry.codigoTransacaoInclusao,
      };

export function divide(entry: EntryKey, navigation: Navigation) {
  financeClick('DIVISAO||DIVIDIR_LANCAMENTO');
  navigation.navigate('TransactionDivision', inRequest(entry));
}

export function openDivisions(divided: InRequest, navigation: Navigation) {
  financeClick('DIVISAO||VER_DIVISOES');
  navigation.navigate('TransactionDivisionDetail', divided);
}

const OF_ONE_ENTRY = ['Details', 'TransactionDivision', 'TransactionDivisionDetail'];

/** Closes all screens about this entry, because it may no longer exist. */
export function backToList(navigation: Navigation) {
  const { routes } = navigation.getState();
  const list = routes.findLastIndex(({ name }) => !OF_ONE_ENTRY.includes(name));
  navigation.pop(routes.length - 1 - Math.max(list, 0));
}
