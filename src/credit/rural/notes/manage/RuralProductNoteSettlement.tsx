/*
 * Shows what paying off a note costs, has the customer sign, and then moves on to the receipt. The
 * route's parameters carry both the consulted note and the simulated price, and that one price is
 * shown, sent to the bank and used if the order has to be looked up.
 */
import type { ScreenProps } from '@/core/navigation';
import { Money } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { NoteState } from '../codes';
import { tellFailure } from '../failures';
import { findListed } from '../findNote';
import { NotePage } from '../NotePage';
import { liquidarCPR } from '../operations';
import { toNotes } from '../toNotes';
import { noteFacts } from './noteFacts';
import type { SettlementParams } from './openSettlement';

/** Pays off the rest of a note. */
export default function RuralProductNoteSettlement({ navigation, route }: ScreenProps<SettlementParams>) {
  const { cprConsultada, codigoContratoOperacao, valorSimulado } = route.params;
  const movement: Movement = {
    does: 'pay',
    amount: Money.cents(valorSimulado),
    payee: `a cédula ${codigoContratoOperacao}`,
    source: CURRENT_ACCOUNT,
  };

  async function settle() {
    const done = await sign({
      title: movement,
      text: 'A cédula será liquidada.',
      length: 6,
      tell: tellFailure,
      leave: () => toNotes(navigation),
      // The price is sent as it was simulated, never calculated again here, because the bank
      // compares it with the debt.
      send: (password) => liquidarCPR({ codigoContratoOperacao, valorTotalLiquidacao: valorSimulado }, password),
      async lookUp() {
        const listed = await findListed(cprConsultada);
        // The list tells a note's state but not what was paid, so the amount comes from the
        // simulation. A note that is unlisted or in another state doesn't count as settled.
        return listed?.textoEstadoCedula === NoteState.SETTLED ? { valorTotalLiquidacao: valorSimulado } : undefined;
      },
    });
    // `replace` takes this screen out of the history, so going back from the receipt can't lead to
    // a second payment.
    if (done) navigation.replace('SucessScreenLiquidar', { ...route.params, ...done.answer });
  }

  return (
    <NotePage
      title="Liquidar cédula"
      text="O valor sai da sua conta hoje, e o produto deixa de estar em garantia."
      footer={<Button label={actionOf(movement)} onPress={() => void settle()} />}
    >
      <Title size="display">{headOf(movement).amount}</Title>
      <Details title={`Cédula ${codigoContratoOperacao}`} details={noteFacts(cprConsultada)} />
    </NotePage>
  );
}
