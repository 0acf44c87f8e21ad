/*
 * Lets the customer type an amount for one selected cover, has it simulated, and shows its price
 * and benefit. `useSimulation` holds the choice and its result, and an effect reports that result
 * to `covers`, where the step's total and its next button get their data. Amounts outside the
 * offer's range cause no request. A cover that was priced before starts from its stored result.
 */
import { useEffect } from 'react';
import { type Cents, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useSimulation } from '@/insurance';
import { isWithin, writeRange } from '../limits';
import { currentOf, Priced, SimulatedAmount, TYPING_PAUSE, WHILE_TYPING } from '../Priced';
import { BY_BENEFIT, BY_CONTRIBUTION, type Cover, type CoverOffer, rangeOf, readCover, type WireCover } from './cover';
import type { Covers } from './useCovers';

const KINDS = [
  { id: BY_CONTRIBUTION, label: 'Quanto quero pagar' },
  { id: BY_BENEFIT, label: 'Quanto quero garantir' },
];

interface Props {
  offer: CoverOffer;
  covers: Covers;
  /**
   * `cents` is a monthly price or a benefit, depending on `kind`, so the two must be passed on
   * together.
   */
  simulate(kind: string, cents: Cents): Promise<WireCover>;
  onlyByContribution?: boolean;
  /** Called for each change. Return false to reject it. */
  onType?(): boolean | undefined;
}

/** A selected cover: its amount, limits, price and benefit. */
export function CoverSimulation({ offer, covers: { included, price }, simulate, onlyByContribution, onType }: Props) {
  const code = offer.codigoCobertura;
  const known = included.get(code);
  // A stored cover is returned as it is, without a request. Otherwise an amount within the range
  // is simulated, and any other amount gives null, which shows no figures. The initial 0 stands
  // for an empty field.
  const live = useSimulation<{ kind: string; cents: Cents; known?: Cover }, Cover | null>(
    { kind: BY_CONTRIBUTION, cents: known?.contribution ?? 0, known },
    async ({ kind, cents, known }) =>
      known ?? (isWithin(cents, rangeOf(offer, kind)) ? readCover(code, await simulate(kind, cents)) : null),
    WHILE_TYPING,
  );
  const { kind, cents } = live.choice;
  const cover = currentOf(live);
  const range = rangeOf(offer, kind);
  // True from a change until its result is there, provided that one is coming. An amount outside
  // the range or an error ends the waiting, because the next button would otherwise stay disabled.
  const isAwaited = !live.isCurrent && !live.query.error && isWithin(cents, range);
  // Also reports an undefined cover, so the price of an earlier amount is withdrawn as soon as the
  // choice changes. `price` is a dependency and should keep its identity between renders, or the
  // effect runs after each one.
  useEffect(() => price(code, cover, isAwaited), [price, code, cover, isAwaited]);

  function type(cents: Cents) {
    // Without `onType`, or if it returns nothing, the change goes ahead: only an explicit false
    // stops it. The current `kind` goes along, as the amount has no meaning without it.
    if (onType?.() !== false) live.change({ kind, cents }, TYPING_PAUSE);
  }

  return (
    <>
      {!onlyByContribution && (
        <RadioButtonGroup
          label="Simular por"
          options={KINDS}
          selectedId={kind}
          onSelect={(kind) => live.change({ kind, cents: 0 })}
        />
      )}
      <SimulatedAmount
        label={kind === BY_BENEFIT ? 'Valor do benefício' : 'Valor mensal da proteção'}
        hint={writeRange(range)}
        // Not while the customer is typing.
        error={live.isCurrent && cents > 0 && !isWithin(cents, range)}
        cents={cents}
        onChange={type}
      />
      <Priced
        live={live}
        detailsOf={({ benefit, contribution }: Cover) => [
          { label: 'Valor benefício', value: writeMoney(benefit) },
          { label: 'Custo por mês', value: writeMoney(contribution) },
        ]}
      />
    </>
  );
}
