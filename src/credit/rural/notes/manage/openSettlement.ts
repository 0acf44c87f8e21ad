import type { Navigation } from '@/core/navigation';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { run } from '@/journeys/task/run';
import { type ErrorSheet, showError } from '../failures';
import { type ConsultedNote, consultarCPR, type NoteKey, simularLiquidacaoCPR } from '../operations';

export interface SettlementParams extends NoteKey {
  cprConsultada: ConsultedNote;
  /** What settles the note today, in reais. */
  valorSimulado: number;
}

/** Opens the given screen once the bank has told both what the note is and what settles it. */
export async function openSettlement(route: string, key: NoteKey, sheet: ErrorSheet, navigation: Navigation) {
  const found = await run(
    () => Promise.all([consultarCPR(key), simularLiquidacaoCPR(key)]),
    (error) => showError(sheet, error),
  );
  if (!found) return;
  const [cprConsultada, { valorTotalLiquidacao }] = found;
  if (cprConsultada.codigoContratoOperacao && valorTotalLiquidacao)
    navigation.navigate(route, { cprConsultada, ...key, valorSimulado: valorTotalLiquidacao });
  else tellInSheet({ id: sheet, title: 'Esta cédula não pode ser liquidada agora' });
}
