import { KovError } from '@/core/errors';
import type { Participant } from '../banks/institutions';
import type { NamedSubcategory } from '../categories/operations';
import type { EntryKey } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

export interface Written extends NamedSubcategory {
  textoDescricao: string;
  valorTransacao: number;
}

export interface NewEntry extends Written {
  codigoNaturezaContabilTransacao: Nature;
  dataTransacao: string;
  timestampSolicitacaoSincronizacao: string;
  listaInstituicaoParticipante: Participant[];
}

const FAILURE = 'Aconteceu um problema técnico, tente mais tarde.';

/** The entry only exists in the finance manager. No money is moved. */
export const insertEvent = manager.post<NewEntry, EntryKey, Partial<EntryKey>>('openbanking/v1/lancamentos/incluir', {
  changes: true,
  empty: FAILURE,
  // Without its key, the new entry is searched for in the list.
  read({ numeroTransacaoInstituicaoParticipante: number, codigoTransacaoInclusao: code }) {
    if (number === undefined || code === undefined) throw new KovError(FAILURE);
    return { numeroTransacaoInstituicaoParticipante: number, codigoTransacaoInclusao: code };
  },
});
