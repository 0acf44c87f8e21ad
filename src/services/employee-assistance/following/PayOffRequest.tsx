/*
 * Shows what is left of an advance and pays it from the current account after the customer has
 * signed. The loaded instalments give the rest, which goes into one movement, and this movement
 * supplies the heading, the button's label and the title for signing. The payment sends only the
 * identification of the request, not the amount. After success the customer returns to the first
 * screen of the stack.
 */
import { onlyCurrent, useAnswer } from '@/core/query';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { payOffRequest } from '../operations';
import { loadRequestDetail, ofRequest } from '../queries';
import { remainingOf } from '../rules';
import type { OfRequestProps } from './Details';

/** Pays back the whole rest at once, instead of monthly from the salary. */
export default function PayOffRequest({ navigation, route }: OfRequestProps) {
  const { id } = route.params.request;
  const query = onlyCurrent(useAnswer(loadRequestDetail, id));
  // Built on each render, also before the instalments have arrived, when there is no data for the
  // amount yet. The button therefore appears only once there is data.
  const movement: Movement = {
    does: 'pay',
    amount: remainingOf(query.data?.parcels),
    payee: `Adiantamento ${id}`,
    source: CURRENT_ACCOUNT,
  };

  async function pay() {
    const done = await sign({
      title: movement,
      leave: () => navigation.popToTop(),
      prepare: () => ofRequest(id),
      // The password comes first here, but the operation takes it second.
      send: (password, request) => payOffRequest(request, password),
      // Takes the payment as done only if exactly 0 is left. An undefined rest proves nothing and
      // gives undefined too. Otherwise the state is returned in the shape of the bank's own
      // answer.
      async lookUp() {
        const { state, parcels } = await loadRequestDetail(id);
        return remainingOf(parcels) === 0 ? { codigoEstadoAssistenciaSocial: state } : undefined;
      },
    });
    // Without a result there must be no message that the advance is paid off.
    if (!done) return;
    navigation.popToTop();
    showToast({ message: 'Adiantamento quitado' });
  }
  return (
    <ScreenContainer
      header="Liquidar adiantamento"
      footer={query.data && <Button label={actionOf(movement)} onPress={() => void pay()} />}
    >
      <Loaded shape="amount" query={query}>
        {() => (
          <>
            <AmountHead amount={headOf(movement).amount} text="É o que falta pagar do adiantamento." />
            <Note>O valor sai da sua conta agora, e as próximas parcelas deixam de sair do seu salário.</Note>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
