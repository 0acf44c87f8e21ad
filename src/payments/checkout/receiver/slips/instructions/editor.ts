/*
 * Connects the instruction editors with the place where a slip is kept. `editorParams` turns a
 * slip into the editors' route parameters, and `saveInstruction` takes their partial change and
 * either sends it to the bank or merges it into a draft.
 */
import type { ScreenFor, ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { run } from '@/journeys/task/run';
import { billFlow } from '../bills';
import { type Bill, type BillChange, type CovenantData, changeBill } from '../operations';

/**
 * Without the state, which a slip that hasn't been issued doesn't have yet.
 */
type Terms = Omit<Bill, 'codigoEstadoTituloCobranca'>;

/** The slip's data that the editors need. */
export const editorParams = (bill: Terms) => ({
  billValue: bill.valorOriginalTituloCobranca,
  expirationDate: bill.dataVencimentoTituloCobranca,
  payableDate: bill.dataLimiteRecebimentoTitulo,
  receiptDeadlineDate: bill.dataLimiteRecebimentoTitulo,
  interestRateValue: bill.valorJuroMoraTitulo,
  interestRatePercentage: bill.percentualJuroMoraTitulo,
  ticketValue: bill.valorMultaTituloCobranca,
  ticketPercentage: bill.percentualMultaTitulo,
  ticketDate: bill.dataMultaTitulo,
  discountValue: bill.valorDescontoTitulo,
  discountPercentage: bill.percentualDescontoTitulo,
  discountDate: bill.dataDescontoTitulo,
  protestDays: bill.quantidadeDiaProtesto,
  negativationDays: bill.quantidadeDiaNegativacao,
  dejectionValue: bill.valorAbatimentoTitulo,
});

/** Existing slips have a `billNumber`, new ones a `flow`. */
type EditorParams = ReturnType<typeof editorParams> & { covenantData: CovenantData; billNumber?: string; flow?: string };
export type EditorProps = ScreenProps<EditorParams>;
export type Editor = ScreenFor<EditorParams>;

/** Saves the change at the bank or, for a new slip, in the draft. Then it goes back. */
export async function saveInstruction(props: EditorProps, change: BillChange) {
  const { covenantData, billNumber: numeroBoleto, flow = '' } = props.route.params;
  // The number decides the path: with it the change goes to the bank, without it to the draft of
  // `flow`.
  if (numeroBoleto) {
    // On a falsy result the editor stays open with its input, and neither the toast nor the way
    // back is reached.
    if (!(await run(() => changeBill({ ...covenantData, numeroBoleto, ...change })))) return;
    showToast({ message: 'Boleto alterado' });
  } else {
    // The earlier instructions are spread first, so an editor replaces its own fields and leaves
    // those of the others.
    const { instructions } = billFlow.drafts.getState()[flow] ?? {};
    billFlow.controls(flow, props).change({ instructions: { ...instructions, ...change } });
  }
  props.navigation.goBack();
}
