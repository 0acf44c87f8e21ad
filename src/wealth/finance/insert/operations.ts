import type { Participant } from '../banks/institutions';
import type { NamedCategory } from '../categories/operations';
import type { EntryKey } from '../entries/entry';
import { manager, type Nature } from '../shared/gateway';

export interface Written extends NamedCategory {
  textoDescricao: string;
  valorTransacao: number;
}

/** The entry only exists in the finance manager. No money is moved. */
export const insertEvent = manager.post<
  Written & {
    codigoNaturezaContabilTransacao: Nature;
    dataTransacao: string;
    timestampSolicitacaoSincronizacao: string;
    listaInstituicaoParticipante: Participant[];
  },
  EntryKey
>('openbanking/v1/lancamentos/incluir', { changes: true, empty: 'Aconteceu um problema técnico, tente mais tarde.' });
