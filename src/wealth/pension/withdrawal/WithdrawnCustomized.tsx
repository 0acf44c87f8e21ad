/*
 * Shows how a withdrawal is divided between the plan's funds and lets the customer change it. The
 * proportional split keeps the simulation already in the draft. An own split is checked against
 * the funds' balances and the total, and then needs a new simulation, which replaces the one in
 * the draft before the flow goes on.
 */
import { useState } from 'react';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CentsField } from '@/journeys/amounts/CentsField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details } from '@/journeys/pages/Details';
import { alertError, run } from '@/journeys/task/run';
import { PensionPage } from '../shared/PensionPage';
import { isResgateTotal, withdrawalFlow } from './flow';
import { simulationRequest } from './operations';

export default function WithdrawnCustomized(props: FlowProps) {
  const { draft, next } = useFlow(withdrawalFlow, props);
  const { item, amount, funds } = draft;
  // Kept from the first render, because goOn may overwrite the draft's simulation with one for an
  // own split. If the customer comes back and turns the switch off, the proportional one is still
  // at hand.
  const [simulated] = useState(draft.simulation);
  const held = funds.map(({ value }) => value);
  const proportional = Money.split(amount, held);
  // Undefined means the proportional split. Otherwise it has one amount for each fund, in the
  // order of funds.
  const [own, setOwn] = useState<Cents[]>();
  // What is still to be distributed, in cents. Of 10000, parts of 6000 and 3000 leave 1000; with
  // 6000 and 5000 it's −1000, and the line above the button changes its label.
  const left = Money.minus(amount, Money.sum(own ?? proportional));
  const isHigherThanMaxValue = (part: Cents, place: number) => part > held[place];

  async function goOn() {
    if (!own) return next({ simulation: simulated });
    // Checked before the sum, because parts can add up to the right total while one of them
    // exceeds its fund: with balances of 100 and 900, 200 and 300 do make 500.
    if (own.some(isHigherThanMaxValue)) return alertError('Um dos valores é maior que o saldo do fundo.');
    if (left !== 0) return alertError(`Os valores dos fundos precisam somar ${writeMoney(amount)}.`);
    const listaFundo = funds.map(({ id }, place) => ({ id, valor: Money.reais(own[place]) }));
    const wish = { matricula: item.textoMatricula, valorResgate: Money.reais(amount), listaFundo };
    // If this gives no simulation, the customer stays on the screen and their amounts are kept.
    const simulation = await run(() => simulationRequest(wish));
    if (simulation) await next({ simulation });
  }

  // The switch is missing for a single fund or a total withdrawal, where there's nothing to
  // divide. Turning it on starts from the proportional amounts; turning it off discards what was
  // typed.
  return (
    <PensionPage
      title="De onde sai o resgate"
      aboveNext={
        own && <SimpleLine label={left < 0 ? 'Passou do valor' : 'Falta distribuir'} value={writeMoney(Money.abs(left))} />
      }
      next={{ label: 'Continuar', onPress: () => void goOn() }}
    >
      <AmountHead amount={writeMoney(amount)} text={item.textoNomePlano} />
      <CardRows>
        {funds.length > 1 && !isResgateTotal(draft) && (
          <Switch
            label="Escolher quanto sai de cada fundo"
            value={Boolean(own)}
            onValueChange={(isOwn) => setOwn(isOwn ? proportional : undefined)}
          />
        )}
      </CardRows>
      {own ? (
        funds.map(({ id, name }, place) => (
          <CentsField
            key={id}
            name={`fund${id}`}
            label={name}
            hint={`Saldo: ${writeMoney(held[place])}`}
            cents={own[place]}
            error={isHigherThanMaxValue(own[place], place) ? `O fundo tem ${writeMoney(held[place])}.` : undefined}
            onChange={(cents) => setOwn((parts) => parts?.map((part, other) => (other === place ? cents : part)))}
          />
        ))
      ) : (
        <Details details={funds.map(({ name }, place) => ({ label: name, value: writeMoney(proportional[place]) }))} />
      )}
    </PensionPage>
  );
}
