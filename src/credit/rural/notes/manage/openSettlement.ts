import type { Navigation, ScreenFor } from '@/core/navigation';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { run } from '@/journeys/task/run';
import { type ErrorSheet, showError } from '../failures';
import { type ConsultedNote, consultarCPR, type NoteKey, simularLiquidacaoCPR } from '../operations';

export interface SettlementParams extends NoteKey {
  cprConsultada: ConsultedNote;
  /** The price of paying the note off today, in reais. */
  valorSimulado: number;
}

const isFound = (note: Partial<ConsultedNote>): note is ConsultedNote => Boolean(note.codigoContratoOperacao);

/** Loads the note and the price of paying it off, then opens the given screen. */
export async function openSettlement(
  route: ScreenFor<SettlementParams>,
  key: NoteKey,
  sheet: ErrorSheet,
  navigation: Navigation,
) {
  const found = await run(
    () => Promise.all([consultarCPR(key), simularLiquidacaoCPR(key)]),
    (error) => showError(sheet, error),
  );
  if (!found) return;
  const [cprConsultada, { valorTotalLiquidacao }] = found;
  if (isFound(cprConsultada) && valorTotalLiquidacao)
    navigation.navigate(route, { cprConsultada, ...key, valorSimulado: valorTotalLiquidacao });
  else tellInSheet({ id: sheet, title: 'Esta cédula não pode ser liquidada agora' });
}
