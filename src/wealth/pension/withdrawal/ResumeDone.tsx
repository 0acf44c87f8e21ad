/*
 * Shows the result once a withdrawal has been requested: the amount, the account it goes to, and
 * what remains invested. Everything but the remainder comes from the draft, which the earlier
 * screens filled with the simulation, the credit details and the new request. The remainder is
 * loaded here by the simulation's number.
 */
import { useAnswer } from '@/core/query';
import { countOf, inReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { ContactDetails } from './ContactDetails';
import { accountFacts, writeCreditDays } from './credit';
import { isResgateTotal, totalsOf, withdrawalFlow, withdrawalOf } from './flow';
import { getWalletCompositionRequisition } from './operations';

export default function ResumeDone(props: FlowProps) {
  const { navigation } = props;
  const { draft } = useFlow(withdrawalFlow, props);
  const { simulation, credit, creditDays, element } = draft;
  // All three are needed below: element is what the follow-up screen receives, and the other two
  // fill the details. The confirmation screen hands over credit and element when it finishes.
  if (!simulation || !credit || !element) return null;
  const { carenciaProxResgate: grace } = simulation;
  const isPartial = !isResgateTotal(draft);
  // Without the tax, nobody knows what arrives.
  const [gross, tax, received] = totalsOf(simulation.listaDetalhe, draft.amount);

  // If totalsOf gives no received amount, the requested one stands at the top and the rows for
  // gross and tax are left out. The next possible withdrawal is mentioned only after a partial
  // one, and only if the grace period isn't 0.
  return (
    <ResultScreen
      title="Resgate solicitado"
      amount={received?.value ?? headOf(withdrawalOf(draft)).amount}
      text={writeCreditDays(creditDays)}
      details={[
        ...(received ? [gross, tax] : []),
        ...accountFacts(credit),
        ...fact('Próximo resgate', isPartial && !!grace && `Em ${countOf(grace, 'dia')}`),
      ]}
      next={{ label: 'ACOMPANHAR RESGATE', onPress: () => navigation.navigate('FollowWithdraw', { data: { element } }) }}
      onClose={() => navigation.pop()}
    >
      {isPartial && <Remainder numeroSimulacao={simulation.numeroSimulacao} />}
      <ContactDetails credit={credit} />
    </ResultScreen>
  );
}

/** Errors are shown in place, because an alert would look as if the withdrawal had failed. */
function Remainder({ numeroSimulacao }: { numeroSimulacao: number }) {
  // A separate query, so that the rest of the result is visible while this loads or if it fails.
  const remainder = useAnswer(getWalletCompositionRequisition, { numeroSimulacao });
  return (
    <Loaded query={remainder} what="quanto continua investido">
      {(funds) => (
        <Details
          title="Continua investido"
          details={funds.map(({ textoNome, valorSaldo }) => ({ label: textoNome, value: inReais(valorSaldo) }))}
        />
      )}
    </Loaded>
  );
}
