/*
 * Shows the typed amount under both readings and lets the customer continue with one of them. The
 * account and the draft feed a simulation whose two results fill the cards. Choosing a card writes
 * 'C' or 'D' to the draft, and continuing hands the matching result to the flow's next step. This
 * requires amounts and agreement to the future exchange rate.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { useConta, useRotulos } from '../../frame/store';
import { transferFlow } from '../flow';
import { getDadosSimuladosTransferencia, type Simulation } from '../operations';
import { AmountOption } from './AmountOption';

/** The customer decides if the typed amount is the one to debit or the one to receive. */
export default function TransferenciaEUAOpcaoValor(props: FlowProps) {
  const rotulos = useRotulos();
  const { siglaAgencia, numeroConta, moeda: own } = useConta();
  const { draft, change, next } = useFlow(transferFlow, props);
  const { moedaTransferencia: moeda, valorTransferencia: valor, dataValor: data, indicadorOrigemMoedaDebito: chosen } = draft;
  // The choice between 'C' and 'D' is not part of the request: one simulation contains both
  // results, so switching cards needs no other answer.
  const simulation = useAnswer(getDadosSimuladosTransferencia, { siglaAgencia, numeroConta, moeda, valor, data });
  // An error counts only when no request is running, so a retry brings the cards back in place of
  // the error.
  const hasFailed = Boolean(simulation.error) && !simulation.isFetching;
  // Used if the simulation failed and the transfer is in the account's own currency. With 250
  // typed, both cards then show 250 debited and 250 credited. With a different currency there is
  // no such fallback, because the other amount would be unknown.
  const same = { nomeMoedaDebito: moeda, valorDebito: valor, nomeMoedaCredito: moeda, valorCredito: valor };
  // Without an exchange, there is nothing to simulate, so the bank may refuse that.
  const amounts: Simulation | undefined =
    simulation.data ?? (hasFailed && moeda === own ? { peloValorDoCredito: same, peloValorDoDebito: same } : undefined);
  // The agreement is kept on this screen and not in the draft, so it starts as not given whenever
  // the screen is mounted.
  const [agrees, setAgrees] = useState(false);

  function goOn() {
    // The cast relies on the button being disabled while amounts is undefined. Calling this from
    // elsewhere needs its own check.
    const { peloValorDoCredito, peloValorDoDebito } = amounts as Simulation;
    // Without agreement the draft stays as it is and an alert names what is needed. With it, any
    // choice other than 'C' takes the result for the debit.
    if (agrees) void next(chosen === 'C' ? peloValorDoCredito : peloValorDoDebito);
    else KovAlert.alert(rotulos.switchConcordaTaxaEmpty, 'ERROR', rotulos.iagreewithfuturefxrate);
  }

  // There are three cases. While loading, the cards appear without amounts and the button is
  // disabled. After a failure without amounts, the failed query takes the place of the cards.
  // After a failure with amounts, it is shown together with them, and the customer can go on.
  return (
    <AbroadScreen
      title={rotulos.valorDaTransferencia}
      footer={<Button label={rotulos.continuar} disabled={!amounts} onPress={goOn} />}
    >
      {hasFailed && (
        <LoadedAbroad query={simulation} isPart={Boolean(amounts)}>
          {() => null}
        </LoadedAbroad>
      )}
      {(amounts || !hasFailed) && (
        <>
          <AmountOption
            label={rotulos.transferTheAmountofCredit}
            info={rotulos.infoValorDoCredito}
            amounts={amounts?.peloValorDoCredito}
            isChosen={chosen === 'C'}
            onChoose={() => change({ indicadorOrigemMoedaDebito: 'C' })}
          />
          <AmountOption
            label={rotulos.transferTheAmountofDebt}
            info={rotulos.infoValorDoDebito}
            amounts={amounts?.peloValorDoDebito}
            isChosen={chosen === 'D'}
            onChoose={() => change({ indicadorOrigemMoedaDebito: 'D' })}
          />
          <Note>{rotulos.semTarifa}</Note>
          <CardRows>
            <Switch label={rotulos.iagreewithfuturefxrate} value={agrees} onValueChange={setAgrees} />
          </CardRows>
        </>
      )}
    </AbroadScreen>
  );
}
