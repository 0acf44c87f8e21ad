/*
 * Builds the entries of a screen's header menu and runs the one that the customer picks. The
 * functions that take a click event bind it when the menu is built, and the host is only handed
 * over when an entry is chosen.
 */
import { choose } from '@/journeys/asking/choose';
import { openSynchronization } from '../banks/ways';
import { BTN_INSERT_EVENT_TEXT, type EntryKind, type Known, openInsertEvent } from '../insert/openInsertEvent';
import { chooseReferenceDay } from '../period/chooseReferenceDay';
import type { FinanceProps } from '../shared/leave';
import { type Click, financeClick } from '../shared/tracking';

export interface Host extends FinanceProps {
  /** The initial values for new entries. */
  newEntry?: Known;
}

/** An entry of the menu in a screen's header. */
export interface ScreenOption {
  label: string;
  iconName: string;
  act(host: Host): void;
}

// Each screen reports these under a name of its own.

export const banksView = (event: Click): ScreenOption => ({
  label: 'Visualização de bancos',
  iconName: 'bank',
  act(host) {
    financeClick(event);
    openSynchronization(host);
  },
});

/**
 * The inner function reads `host.newEntry` at the time of the choice, so the form starts with what
 * the screen holds then. Nobody waits for the returned promise.
 */
const insert = (event: Click, kind?: EntryKind) => (host: Host) => void openInsertEvent(host, event, host.newEntry, kind);

export const addEvent = (event: Click): ScreenOption => ({
  label: BTN_INSERT_EVENT_TEXT,
  iconName: 'add-circle',
  act: insert(event),
});

/** `addEvent` without the question for the kind. */
export const addRevenueOrExpense = (event: Click): ScreenOption[] => [
  { label: 'Adicionar receita', iconName: 'banking-money-receive', act: insert(event, '1') },
  { label: 'Adicionar despesa', iconName: 'banking-money-send', act: insert(event, '2') },
];

export const financialDay: ScreenOption = {
  label: 'Dia de início do período financeiro',
  iconName: 'calendar',
  act: chooseReferenceDay,
};

export async function offerOptions(options: ScreenOption[], host: Host) {
  // Each option is passed as its own value, so the answer is the option itself. Without an answer,
  // nothing runs.
  const chosen = await choose({ title: 'Mais opções', options: options.map((option) => ({ ...option, value: option })) });
  chosen?.act(host);
}
