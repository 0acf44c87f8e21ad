import { DateUtil } from '@/core/date';
import { DATES } from '../../shared/tables';
import type { HistoryEntry, KeyRecord } from '../operations';
import { stateNamed } from '../states';
import { claimDaysDeadlineText, defineStatusKey, institutionOf, STATUS_KEY_PROPS, stateOf } from '../status';

export interface HistoryRow {
  title: string;
  iconName: string;
  /** When it happened. */
  detail?: string;
  /** Only for states that are waiting: the other institution and the remaining time. */
  institution?: string;
  complement?: string;
}

/** Newest first. If the key is waiting for something, that comes first even if the directory doesn't list it. */
export function defineHistoric(entries: HistoryEntry[] | undefined, key: KeyRecord): HistoryRow[] {
  if (!entries) return [];
  const known = entries.flatMap(({ codigoTipoEstadoContaTransacaoNegocio: code, timestampEstadoContaTransacaoNegocio: at }) => {
    const state = stateNamed(code);
    return state ? { state, detail: at ? DateUtil.format(at, DATES.DATE_TIME) : undefined } : [];
  });
  const rows: HistoryRow[] = known.map(({ state, detail }) => {
    const { title, iconName } = STATUS_KEY_PROPS[state];
    return { title, iconName, detail };
  });
  const { group, title, iconName } = defineStatusKey(key);
  if (stateOf(key) && group === 'pending') {
    const listed = known.at(-1)?.state === stateOf(key) ? rows.pop() : undefined;
    rows.push({ title, iconName, ...listed, institution: institutionOf(key), complement: claimDaysDeadlineText(key) });
  }
  return rows.reverse();
}
