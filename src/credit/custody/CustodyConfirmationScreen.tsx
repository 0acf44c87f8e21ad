/*
 * Shows the figures of an advance, first as a simulation and later for the signature. The first
 * visit asks the bank and passes the answer to the draft, and the final visit reads it from there,
 * so the customer signs exactly the figures seen before. Signing sends the order and its amount
 * with the password, and the bank's answer goes to the success screen.
 */
import { useAskedOnce } from '@/core/query';
import { inReais, isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../shared/CreditPage';
import { financedFigures, mainFigures } from '../shared/figures';
import { advanceOf, custodyFlow, HEADING } from './flow';
import { type Advance, contractAdvance, findAdvance, simulateAdvance } from './operations';

/** Shown twice: before the proposal as a simulation, and after it for the signature. */
export default function CustodyConfirmationScreen(props: FlowProps & { route: { params: { property: { isFinal: boolean } } } }) {
  const { draft, next, finish } = useFlow(custodyFlow, props);
  const { isFinal } = props.route.params.property;
  const numeroOrdem = draft.itemSelected?.numeroOrdem ?? 0;
  // No new simulation on the final visit, since its figures could differ from those that the
  // customer has agreed to.
  const simulation = useAskedOnce(() => simulateAdvance({ numeroOrdem }), { enabled: !isFinal });
  const data = isFinal ? draft.simulationInfo : simulation.data;
  // Loaded expects a query, so on the final visit the draft's figures take the place of the data
  // that was never requested.
  const query = { ...simulation, data };

  async function contract({ valorSolicitado }: Advance) {
    // If the outcome is unclear, findAdvance tells what the bank has. Contract number and
    // signature flag are compared together, so "undefined S" and "123 N" differ for the same
    // order. An answer with neither a number nor a pending signature doesn't count as an advance.
    const done = await sign({
      title: { ...advanceOf({ valorSolicitado }), payee: `${draft.buyer.nomeParticipanteComprador} (ordem ${numeroOrdem})` },
      send: (password) => contractAdvance({ numeroOrdem, valorSolicitado }, password),
      // A colleague may already have signed it, and only wait for this signature.
      ...newIn(
        async () => [await findAdvance({ numeroOrdem })],
        ({ numeroContrato, indicadorAssinaturaPendente }) => `${numeroContrato} ${indicadorAssinaturaPendente}`,
        ({ numeroContrato, indicadorAssinaturaPendente }) => Boolean(numeroContrato) || isYes(indicadorAssinaturaPendente),
      ),
    });
    // Without a result the customer stays on this screen and can sign again.
    if (done) finish('CustodySuccessScreen', { contract: done.answer });
  }

  const button = (advance: Advance) =>
    isFinal ? (
      <Button label={actionOf(advanceOf(advance))} onPress={() => void contract(advance)} />
    ) : (
      <Button label="Ver proposta" onPress={() => void next({ simulationInfo: advance })} />
    );
  return (
    <CreditPage
      heading={HEADING}
      progress={isFinal ? 95 : 50}
      title={isFinal ? 'Confira e assine' : 'Sua simulação'}
      footer={data && button(data)}
    >
      <Loaded shape="amount" query={query}>
        {(advance) => (
          <>
            <AmountHead
              amount={headOf(advanceOf(advance)).amount}
              text={`hoje, da ordem de ${inReais(draft.itemSelected?.valorOrdem)} de ${draft.buyer.nomeParticipanteComprador}`}
            />
            <Details details={mainFigures(advance)} />
            <Details title="O que é financiado" details={financedFigures(advance)} />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
