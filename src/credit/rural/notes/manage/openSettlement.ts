import type { Navigation } from '@/core/navigation';
import { alertError, run } from '@/journeys/task/run';
import { tellFailure } from '../failures';
import type { NoteAddress, RuralNote } from '../findNote';
import { consultarCPR, type ListedNote, type NoteKey, simularLiquidacaoCPR } from '../operations';

export interface SettlementParams extends NoteKey {
  cprConsultada: RuralNote;
  /** The price of paying the note off today, in reais. */
  valorSimulado: number;
}

/** Loads the note's details and the price of paying it off, then opens the settlement. */
export async function openSettlement(note: ListedNote & NoteAddress, navigation: Navigation) {
  const key = { codigoContratoOperacao: note.codigoContratoOperacao };
  const found = await run(() => Promise.all([consultarCPR(key), simularLiquidacaoCPR(key)]), tellFailure);
  if (!found) return;
  const [consulted, { valorTotalLiquidacao }] = found;
  if (consulted.dataEmissaoCedula && valorTotalLiquidacao)
    navigation.navigate('RuralProductNoteSettlement', {
      cprConsultada: { ...note, ...consulted },
      ...key,
      valorSimulado: valorTotalLiquidacao,
    });
  else alertError('Esta cédula não pode ser liquidada agora.');
}
