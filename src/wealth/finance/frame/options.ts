import { choose } from '@/journeys/asking/choose';
import { openSynchronization } from '../banks/ways';
import { BTN_INSERT_EVENT_TEXT, type EntryKind, type Known, openInsertEvent } from '../insert/openInsertEvent';
import { chooseReferenceDay } from '../period/chooseReferenceDay';
import type { FinanceProps } from '../shared/leave';
import { type Click, financeClick } from '../shared/tracking';

export interface Host extends FinanceProps {
  /** The names of the screen's clicks in analytics. */
  events?: { banksUpdate: Click; insert?: Click };
  /** The initial values for new entries. */
  newEntry?: Known;
}

interface Option {
  label: string;
  iconName: string;
  act(host: Host): void;
}

const insert = (kind?: EntryKind) => (host: Host) =>
  void openInsertEvent(host, host.events?.insert ?? 'INSERIR_LANCAMENTO', host.newEntry, kind);

const common = {
  BanksView: {
    label: 'Visualização de bancos',
    iconName: 'bank',
    act(host) {
      financeClick(host.events?.banksUpdate ?? 'VER_ATUALIZACAO_BANCOS');
      openSynchronization(host);
    },
  },
  FinancialDay: { label: 'Dia de início do período financeiro', iconName: 'calendar', act: chooseReferenceDay },
  AddEvent: { label: BTN_INSERT_EVENT_TEXT, iconName: 'add-circle', act: insert() },
  AddRevenue: { label: 'Adicionar receita', iconName: 'banking-money-receive', act: insert('1') },
  AddExpense: { label: 'Adicionar despesa', iconName: 'banking-money-send', act: insert('2') },
} satisfies Record<string, Option>;

/** The name of an option shared by several screens, or an option of its own. */
export type ScreenOption = keyof typeof common | Option;

export async function offerOptions(given: ScreenOption[], host: Host) {
  const options = given.map((option): Option => (typeof option === 'string' ? common[option] : option));
  const chosen = await choose({ title: 'Mais opções', options: options.map((option) => ({ ...option, value: option })) });
  chosen?.act(host);
}
