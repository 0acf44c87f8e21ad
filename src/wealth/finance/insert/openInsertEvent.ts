/*
 * Leads to the form for a new entry. It settles the kind, then joins what the previous screen knew
 * with the linked banks as they are at that moment, and passes it all as route parameters.
 */
import type { Day } from '@/design-system/calendar';
import { choose } from '@/journeys/asking/choose';
import { type Participant, participants, selectedOf } from '../banks/institutions';
import { knownBanks } from '../banks/store';
import type { FinanceProps } from '../shared/leave';
import { type Click, financeClick } from '../shared/tracking';

export const BTN_INSERT_EVENT_TEXT = 'Adicionar lançamento';

/** "1" for income, "2" for an expense. */
export type EntryKind = '1' | '2';

/** What the previous screen already knows about the new entry. */
export interface Known {
  selectedDate?: Day;
  codigoGrupo?: number;
  nomeGrupo?: string;
  codigoCorGrupo?: string;
  codigoCategoria?: number;
  nomeCategoria?: string;
  /**
   * Compared with the nature of the new entry: a category with "D" is dropped from the form if the
   * customer picks income.
   */
  codigoNaturezaContabilCategoria?: string;
}

export interface InsertParams extends Known {
  id: EntryKind;
  timestampSynchronization: string;
  listaInstituicaoParticipante: Participant[];
}

const askKind = () =>
  choose<EntryKind>({
    title: 'Qual tipo de lançamento deseja adicionar?',
    options: [
      { label: 'Receita', description: 'Dinheiro que entrou', iconName: 'banking-money-receive', value: '1' },
      { label: 'Despesa', description: 'Dinheiro que saiu', iconName: 'banking-money-send', value: '2' },
    ],
  });

/**
 * The spread comes first, so id, timestamp and participants can't be overridden by it. Without
 * linked banks the timestamp is empty and the participants come from an empty list.
 */
export function insertParams(id: EntryKind, known?: Known): InsertParams {
  const linked = knownBanks();
  return {
    ...known,
    id,
    timestampSynchronization: linked?.timestamp ?? '',
    listaInstituicaoParticipante: participants(selectedOf(linked?.banks ?? [])),
  };
}

/** Opens the form for adding an entry. Without `kind`, the customer first chooses between income and expense. */
export async function openInsertEvent({ navigation, route }: FinanceProps, event: Click, known?: Known, kind?: EntryKind) {
  const id = kind ?? (await askKind());
  // Closing the question without a choice ends here, before a click is reported or a screen
  // opened.
  if (!id) return;
  financeClick(event);
  navigation.navigate('InsertEvent', { params: insertParams(id, known), source: route.name });
}
