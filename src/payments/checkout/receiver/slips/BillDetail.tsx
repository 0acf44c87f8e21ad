/*
 * Loads one slip by its number and shows its amount, state and facts, with the actions that its
 * state allows. Two separate conditions decide those actions: an open slip can be changed or
 * cancelled, while sharing also needs the last payment day not to have passed. Changes happen on
 * editor screens, which get their values from the loaded slip. Cancelling happens here, after a
 * question, and can be verified by loading the slip again.
 */
import { DateUtil, daysLate, withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Tag, type TagPropsType } from '@/design-system/components/tag/Tag';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ask } from '@/journeys/asking/ask';
import { choose } from '@/journeys/asking/choose';
import { order } from '@/journeys/order/order';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { UNKNOWN_STATE } from '@/journeys/tracker/states';
import { Page } from '../shared/Page';
import { STATE_NAMES, shareBill } from './bills';
import { type Editor, editorParams } from './instructions/editor';
import { afterDue, instructionLines } from './instructions/lines';
import { type Bill, type CovenantData, cancelBill, getBill, isOpen, STATUS_CODE } from './operations';

/**
 * Each `value` is the name of the screen that opens for that choice. Protest is not among them
 * because it has its own row on the page.
 */
const CHANGES: { label: string; iconName: string; value: Editor }[] = [
  { label: 'Abatimento', iconName: 'percent-box-1', value: 'InstructionDejection' },
  { label: 'Juros', iconName: 'percent-box-1', value: 'InstructionInterestRate' },
  { label: 'Multa', iconName: 'percent-box-1', value: 'InstructionTicket' },
  { label: 'Vencimento', iconName: 'calendar-sync', value: 'InstructionExpiration' },
];

const wantsToCancel = () =>
  ask({
    lead: 'CANCELAR BOLETO',
    title: 'Hmm, deseja cancelar este boleto?',
    text: 'Esta ação não poderá ser desfeita. Não será mais possível seu pagamento ou alteração.',
    yes: 'CANCELAR',
    no: 'FECHAR',
    critical: true,
  });

/** Nobody needs a slip that they can't pay any more. */
const isPayable = ({ codigoEstadoTituloCobranca: state, dataLimiteRecebimentoTitulo: lastDay }: Bill) =>
  isOpen(state) && !(lastDay && daysLate(DateUtil.newDate(lastDay), KovUser.serverNow()) > 0);

/**
 * A state without an entry here gives the tag an undefined type.
 */
const tags: Record<number, TagPropsType['type']> = { [STATUS_CODE.EXPIRATION]: 'critical', [STATUS_CODE.PAID]: 'success' };

/**
 * The original amount gets a row only once something was paid, because the head then shows the
 * paid amount. A slip of R$ 100 paid with R$ 98 has 98 in the head and 100 here; while unpaid, the
 * head has the 100 and this row gets `false`. The last payment day likewise counts only for open
 * slips, and its label changes to the past tense when that day is over. For protest, the row takes
 * its value from `afterDue` instead of the line's own text.
 */
const factsOf = (bill: Bill) => [
  ...fact('Valor do boleto', Boolean(bill.valorPago) && inReais(bill.valorOriginalTituloCobranca)),
  ...fact('Pagador', capitalizeWithExceptions(bill.nomePagador)),
  ...fact('Vencimento', withSlashes(bill.dataVencimentoTituloCobranca)),
  ...fact(
    isPayable(bill) ? 'Pode ser pago até' : 'Podia ser pago até',
    isOpen(bill.codigoEstadoTituloCobranca) && withSlashes(bill.dataLimiteRecebimentoTitulo),
  ),
  ...fact('Seu número', bill.seuNumero),
  ...fact('Abatimento', Boolean(bill.valorAbatimentoTitulo) && inReais(bill.valorAbatimentoTitulo)),
  ...instructionLines(bill, bill.dataVencimentoTituloCobranca).map(({ title, editor, text }) => ({
    label: title,
    value: editor === 'InstructionProtest' ? afterDue(bill) : text,
  })),
];

/** A slip that the company has issued. */
export default function BillDetail({ navigation, route }: ScreenProps<{ covenantData: CovenantData; billNumber: string }>) {
  // The number alone is enough to load the slip. The contract's data is needed for cancelling and
  // is handed on to the editors.
  const { covenantData, billNumber } = route.params;
  const query = useAnswer(getBill, { numeroBoleto: billNumber });
  // False until the slip has loaded. It ignores the last payment day on purpose of the note below:
  // an open slip past that day can still get a new due date, so its actions stay visible.
  const canAct = query.data !== undefined && isOpen(query.data.codigoEstadoTituloCobranca);

  // The choice from the sheet is passed straight in, so `editor` may be undefined, and then no
  // screen opens.
  const edit = (bill: Bill, editor?: Editor) =>
    editor && navigation.navigate(editor, { covenantData, billNumber, ...editorParams(bill) });

  async function cancel() {
    if (!(await wantsToCancel())) return;
    // The order names one existing slip by its number, so sending it twice can't cancel a
    // different one.
    const done = await order({
      repeatable: true,
      send: () => cancelBill({ ...covenantData, numeroBoleto: billNumber }),
      // Loads the slip again to learn whether the cancellation took effect. Only the cancelled
      // state counts as proof; for any other state the result is undefined, even if the slip
      // itself was found.
      async lookUp() {
        const bill = await getBill({ numeroBoleto: billNumber });
        return bill.codigoEstadoTituloCobranca === STATUS_CODE.CANCELLED ? bill : undefined;
      },
    });
    // Without a result there is no message, and the customer stays on the slip.
    if (done) showToast({ message: 'Boleto cancelado' });
  }

  // Handlers may be asynchronous, as the choice of a change and `cancel` are; the row doesn't use
  // what they return.
  const line = (label: string, name: string, onPress: () => unknown, description?: string) => (
    <NavigationLine label={label} description={description} prefixIconProps={{ name }} onPress={() => void onPress()} />
  );
  // `next` is undefined while loading and false for a slip that can't be paid, so the share button
  // is offered only for a payable one. The amount uses `||`, so a paid amount of 0 falls back to
  // the original, just like a missing one.
  return (
    <Page
      title="Boleto"
      next={query.data && isPayable(query.data) && { label: 'Compartilhar boleto', onPress: () => void shareBill(billNumber) }}
    >
      <Loaded shape="amount" query={query}>
        {(bill) => (
          <>
            <AmountHead amount={inReais(bill.valorPago || bill.valorOriginalTituloCobranca)} text={bill.descricaoDocumento} />
            <Tag
              light
              type={tags[bill.codigoEstadoTituloCobranca]}
              label={STATE_NAMES[bill.codigoEstadoTituloCobranca] ?? UNKNOWN_STATE}
              style={{ alignSelf: 'flex-start' }}
            />
            {canAct && !isPayable(bill) && (
              <Note>Este boleto não pode mais ser pago. Para receber, mude o vencimento ou emita outro.</Note>
            )}
            <Details details={factsOf(bill)} />
            {canAct && (
              <CardRows>
                {line('Alterar boleto', 'ui-edit', async () =>
                  edit(bill, await choose({ title: 'O que vamos alterar?', options: CHANGES })),
                )}
                {line('Protestar ou negativar', 'payment-attention', () => edit(bill, 'InstructionProtest'))}
                {line(
                  'Cancelar boleto',
                  'ui-delete',
                  cancel,
                  bill.valorTarifaCancelamento ? `Tarifa de ${inReais(bill.valorTarifaCancelamento)}` : undefined,
                )}
              </CardRows>
            )}
          </>
        )}
      </Loaded>
    </Page>
  );
}
