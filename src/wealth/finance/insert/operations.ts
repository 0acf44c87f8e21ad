import type { Participant } from '../banks/institutions';
import type { NamedCategory } from '../categories/operations';
import type { EntryKey } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

export interface Written extends NamedCategory {
  textoDescricao: string;
  valorTransacao: number;
}

export interface NewEntry extends Written {
  codigoNaturezaContabilTransacao: Nature;
  dataTransacao: string;
  timestampSolicitacaoSincronizacao: string;
  listaInstituicaoParticipante: Participant[];
}

/** The entry only exists in the finance manager. No money is moved. */
export const insertEvent = manager.post<NewEntry, EntryKey>('openbanking/v1/lancamentos/incluir', {
  changes: true,
  empty: 'Aconteceu um problema técnico, tente mais tarde.',
});
