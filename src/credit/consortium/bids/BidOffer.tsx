/*
 * Lets the customer pick what a winning bid should reduce, then has the bid signed and sends it.
 * The bid, its simulation and the assembly arrive as route parameters and stay fixed, so the
 * selected reduction is the only state here. One movement object feeds the button's label, the
 * amount shown and the title of the signature, which keeps the three in agreement. The result page
 * follows a truthy answer from the signature.
 */
import { useState } from 'react';
import { countOf, inReais, Money } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import { buildNavigatorParams, type ConsortiumProps } from '../navigation';
import { offerBid } from '../operations';
import { findQuota } from '../queries';
import { asPayee, describeQuota, keyOf } from '../quotas/quota';
import { showResult } from '../quotas/result';
import type { BidSimulation, OfferedBid, QuotaKey } from '../records';

interface Params {
  bid: QuotaKey & { valorLanceOfertado: number; percentualLanceOfertado: number; codigoModoSimulacao: string };
  simulation: BidSimulation;
  numeroAssembleia: number;
  textoAssembleia: string;
}

/** What a winning bid reduces. */
const LOWERS = { instalment: 'V', months: 'P' };

const optionsOf = (simulation: BidSimulation) => [
  {
    id: LOWERS.instalment,
    label: 'Pagar parcelas menores',
    description: `De ${inReais(simulation.valorParcelaInicio)} para ${inReais(simulation.valorPeriodicidadeParcelaAbaterValor)}`,
  },
  {
    id: LOWERS.months,
    label: 'Terminar de pagar antes',
    description: `De ${simulation.quantidadePrazoGrupoConsorcio} para ${countOf(simulation.quantidadePrazoPeriodicidadePrazo, 'parcela')}`,
  },
];

/**
 * Identifies a bid by its assembly and amount: assembly 33 with 2800 reais gives "33 2800". The
 * reduction isn't part of it, so bids that differ just in that count as equal.
 */
const offeredAs = ({ numeroAssembleia, valorLanceOfertado }: Pick<OfferedBid, 'numeroAssembleia' | 'valorLanceOfertado'>) =>
  `${numeroAssembleia} ${valorLanceOfertado}`;

export default function BidOffer({ navigation, route }: ConsortiumProps<Params>) {
  const { bid, simulation, numeroAssembleia, textoAssembleia } = route.params.customParam;
  const [lowers, setLowers] = useState(LOWERS.instalment);
  const movement: Movement = {
    does: 'offer',
    amount: Money.cents(bid.valorLanceOfertado),
    payee: `${asPayee(bid)}, na assembleia de ${textoAssembleia}`,
  };
  const { amount } = headOf(movement);

  async function offer() {
    const done = await sign({
      title: movement,
      leave: () => navigation.navigate('ConsortiumQuota', buildNavigatorParams(keyOf(bid))),
      text: 'O valor só sai da conta se o seu lance vencer.',
      // Sends the reduction that was selected when the button was pressed, as this closure belongs
      // to that render.
      send: (password) => offerBid({ ...bid, numeroAssembleia, codigoAbatimento: lowers }, password),
      // A quota has only one bid, and the former one may be just like this.
      ...newIn(
        async () => {
          // Wrapped in a list because newIn compares lists. A quota without a bid gives an empty
          // one.
          const { lance } = await findQuota(bid);
          return lance ? [lance] : [];
        },
        offeredAs,
        (offered) => offeredAs(offered) === offeredAs({ ...bid, numeroAssembleia }),
      ),
    });
    // Stops on a falsy result, so that "Lance oferecido" isn't shown for a bid whose outcome is
    // unknown.
    if (!done) return;
    showResult(navigation, {
      title: 'Lance oferecido',
      amount,
      text: 'Depois da assembleia, o resultado aparece na sua cota.',
      details: fact('Assembleia', textoAssembleia),
    });
  }

  return (
    <CreditPage
      heading={describeQuota(bid)}
      title="Se o lance vencer, o que você prefere?"
      footer={<Button label={actionOf(movement)} onPress={() => void offer()} />}
    >
      <AmountHead amount={amount} text={`para a assembleia de ${textoAssembleia}`} />
      <RadioButtonGroup
        accessibilityLabel="O que o lance diminui"
        options={optionsOf(simulation)}
        selectedId={lowers}
        onSelect={setLowers}
      />
      <Note>Se o lance vencer, ele sai da sua conta. Deixe saldo para a assembleia.</Note>
    </CreditPage>
  );
}
