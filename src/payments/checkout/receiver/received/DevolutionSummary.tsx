import type { ScreenProps } from '@/core/navigation';
import { routeTo } from '@/core/navigation';
import { Money } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { type Devolution, postDevolutionConfirmation, postReceiveInfo } from './operations';
import { type DevolutionSummaryParams, payerFacts, payerOf } from './received';

export default function DevolutionSummary({ navigation, route: { params } }: ScreenProps<DevolutionSummaryParams>) {
  const { receiveDetailInfo: info, paymentNumber: numeroPagamento, devolutionValue, accountType, source } = params;
  const movement: Movement = { does: 'give back', amount: Money.cents(devolutionValue), source };

  const findRefunds = async () => (await postReceiveInfo({ numeroPagamento })).listaDevolucoes ?? [];

  async function confirm() {
    const body = { numeroPagamento, valorDevolucao: devolutionValue, variacaoPoupanca: source.variation };
    const done = await sign<Devolution, { earlier: number[] }>({
      title: movement,
      prepare: async () => ({ earlier: (await findRefunds()).map(({ numeroDevolucao }) => numeroDevolucao) }),
      // The next refund after those that the customer has seen. Another one may have arrived late since then.
      id: () => ['refund', numeroPagamento, info.listaDevolucoes?.length ?? 0].join(' '),
      send: (password) => postDevolutionConfirmation(body, password),
      // If the answer is lost, this is the refund that wasn't there before.
      lookUp: async ({ earlier }) => (await findRefunds()).find(({ numeroDevolucao }) => !earlier.includes(numeroDevolucao)),
    });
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
