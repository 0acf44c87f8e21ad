/*
 * Asks for confirmation of a refund, has it signed and sends it. The movement built from the
 * params supplies the button label, the amount at the top and the title for signing. After a
 * successful signature the form and this screen give way to DevolutionResult.
 */
import { DateUtil } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { routeTo } from '@/core/navigation';
import { capitalizeWithExceptions, Money } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { postDevolutionConfirmation, postReceiveInfo } from './operations';
import { type DevolutionSummaryParams, payerFacts, payerOf } from './received';

export default function DevolutionSummary({ navigation, route: { params } }: ScreenProps<DevolutionSummaryParams>) {
  const { receiveDetailInfo: info, paymentNumber: numeroPagamento, devolutionValue, accountType, source } = params;
  // Back to whole cents, 50 to 5000, so that the comparison with listed refunds below is between
  // integers.
  const amount = Money.cents(devolutionValue);
  // The same person may have paid several times.
  const payee = `${capitalizeWithExceptions(info.nomePagador)} (${info.nomeSolicitacaoPagamento}, ${DateUtil.format(info.dataPagamento)})`;
  const movement: Movement = { does: 'give back', amount, payee, source };

  async function confirm() {
    // The body stays in reais. variation is what tells a savings account from the current one.
    const body = { numeroPagamento, valorDevolucao: devolutionValue, variacaoPoupanca: source.variation };
    // When the response to send is lost, newIn has what it takes to find the refund in the
    // payment's list: how to load it, the number that identifies an entry and a match on the
    // amount.
    const done = await sign({
      title: movement,
      // Back to the payment, which shows its refunds.
      leave: () => replaceFrom(['DevolutionInitial'], [], navigation),
      send: (password) => postDevolutionConfirmation(body, password),
      ...newIn(
        async () => (await postReceiveInfo({ numeroPagamento })).listaDevolucoes ?? [],
        ({ numeroDevolucao }) => numeroDevolucao,
        ({ valorDevolucao }) => Money.cents(valorDevolucao) === amount,
      ),
    });
    // Without an outcome to show, no result screen may open.
    if (!done) return;
    replaceFrom(['DevolutionInitial'], [routeTo('DevolutionResult', { ...params, devolution: done.answer })], navigation);
  }

  return (
    <Page title="Confirmação" next={{ label: actionOf(movement), onPress: () => void confirm() }}>
      <AmountHead amount={headOf(movement).amount} text={`Devolução de ${info.nomeSolicitacaoPagamento}`} />
      <Details
        details={[...payerFacts(payerOf(info)), ...fact('Sai de', accountType), ...fact('Pago com', info.nomeTipoPagamento)]}
      />
      <Note>O valor volta para quem pagou.</Note>
    </Page>
  );
}
