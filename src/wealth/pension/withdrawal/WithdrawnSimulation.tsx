/*
 * Simulates a withdrawal of the chosen amount and shows the tax, what arrives and the plan's
 * balance by tax rate. The simulation goes into the draft when the customer continues, and the
 * later screens order the withdrawal with its number. For plans with regressive tax, a second
 * request adds further details to the same object.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { type Cents, inReais, Money, writeMoney } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { doPostQuessel, REGRESSIVE_TAX } from '../shared/operations';
import { PensionPage } from '../shared/PensionPage';
import { ServerTexts } from '../shared/ServerTexts';
import { figuresOf, totalsOf, withdrawalFlow } from './flow';
import { getDetailedBackgrounds, simulationRequest, type WithdrawalSimulation } from './operations';

const CODE_QUESSEL_WITHDRAW = 410;
const CODE_QUESSEL_SCREEN_WITHDRAW_DETAILEDWITHDRAW = 4102;

/**
 * A failure is swallowed, because this report mustn't disturb the withdrawal. That's also why the
 * caller can leave it without waiting.
 */
const sendRequestToQuessel = () =>
  doPostQuessel({
    status: '200',
    codigoOperacao: CODE_QUESSEL_WITHDRAW,
    codigoTela: CODE_QUESSEL_SCREEN_WITHDRAW_DETAILEDWITHDRAW,
  }).catch(() => {});

async function simulate(matricula: string, amount: Cents): Promise<WithdrawalSimulation> {
  const simulation = await simulationRequest({ matricula, valorResgate: Money.reais(amount) });
  // The second request is made only for regressive tax. In other cases the condition is false, and
  // spreading false adds nothing. Where both answers have a field of the same name, the later one
  // wins. If the second request fails, the whole simulation fails.
  return {
    ...simulation,
    ...(simulation.numeroTipoTributacao === REGRESSIVE_TAX && (await getDetailedBackgrounds({ matricula }))),
  };
}

export default function WithdrawnSimulation(props: FlowProps) {
  const { draft, next } = useFlow(withdrawalFlow, props);
  const { item, amount } = draft;
  // Each simulation can be used for only one withdrawal.
  const query = useAskedOnce(() => simulate(item.textoMatricula, amount), { of: amount });
  // A place in listaDetalhe, not an id. It starts with the first rate, so figures are visible
  // before the customer selects anything.
  const [indexSelected, updateSelected] = useState(0);
  const simulation = query.data;

  function navigateToPageCustomized() {
    void sendRequestToQuessel();
    void next({ simulation });
  }

  // There's no button to continue until the simulation has arrived. With one tax rate, its name is
  // a row among the totals; with several, buttons choose the rate whose figures appear below. The
  // slice passes that rate as a list of one, and a selection without an id is ignored, so one rate
  // stays chosen.
  return (
    <PensionPage title="Simulação do resgate" next={simulation && { label: 'Continuar', onPress: navigateToPageCustomized }}>
      <AmountHead amount={writeMoney(amount)} text={item.textoNomePlano} />
      <Loaded query={query}>
        {({ listaDetalhe = [], listaSaldoAliquota = [] }) => (
          <>
            <Details
              details={[
                ...fact('Alíquota', listaDetalhe.length === 1 && listaDetalhe[0].textoNome),
                ...totalsOf(listaDetalhe, amount),
              ]}
            />
            {listaDetalhe.length > 1 && (
              <>
                <SelectButtons
                  stacked
                  label="Por alíquota de imposto"
                  options={listaDetalhe.map(({ textoNome }, index) => ({ id: String(index), label: textoNome }))}
                  checkedIds={new Set([String(indexSelected)])}
                  onSelect={([id]) => id && updateSelected(Number(id))}
                />
                <Details details={figuresOf(listaDetalhe.slice(indexSelected, indexSelected + 1))} />
              </>
            )}
            <Details
              title="Saldo do plano por alíquota"
              details={listaSaldoAliquota.map(({ textoNome, valorSaldo }) => ({
                label: textoNome,
                value: inReais(valorSaldo),
              }))}
            />
            <ServerTexts group="resgate" names={['txtResgate']} />
          </>
        )}
      </Loaded>
    </PensionPage>
  );
}
