/*
 * Frames the step in which risk covers are added to a plan, and offers a list of switches for
 * covers that don't exclude each other. `CoversScreen` loads the offers and passes them to its
 * `children`, which render the choice itself. Those children change `covers`, and the total above
 * the next button and the button's state follow from that same object. A caller with other rules
 * can put its own choice in place of `CoverSwitches`.
 */
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { type Cents, writeMoney } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { type Quote, QuoteScreen } from '@/insurance';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { getValorTotalRisco, type SaleDraft, simulationOf } from '../draft';
import { type CoverOffer, coverTitle } from './cover';
import type { Covers } from './useCovers';

interface Props {
  quote: Quote<SaleDraft>;
  covers: Covers;
  offers: { data: CoverOffer[] | undefined; error: Error | null; refetch(): unknown };
  /** Replaces the usual next step. */
  onNext?(): void;
  /**
   * Called once the offers have loaded, so it doesn't have to deal with a missing list.
   */
  children(offers: CoverOffer[]): ReactNode;
}

/** Layout of the step with the risk covers, for all types of sale. */
export function CoversScreen({ quote, covers, offers, onNext = covers.goOn, children }: Props) {
  // A plan without a monthly contribution has no monthly total to add the covers to, so the total
  // is left out.
  const { monthly } = simulationOf(quote.draft);
  // The next button appears with the offers and is disabled while a price is awaited, so that
  // nobody goes on with a total that is about to change. An empty list still allows going on, as
  // covers are optional.
  return (
    <QuoteScreen
      quote={quote}
      title="Quer incluir uma proteção?"
      subtitle="É opcional: um valor a mais por mês que ampara quem depende de você."
      aboveNext={monthly > 0 && <Total monthly={monthly} covers={covers} />}
      next={offers.data && { disabled: covers.isPricing, onPress: onNext }}
    >
      <Loaded
        query={offers}
        empty={{
          iconName: 'ui-information',
          title: 'Nenhuma proteção disponível',
          text: 'Você pode avançar e contratar só o plano.',
        }}
      >
        {(list) => children(list)}
      </Loaded>
    </QuoteScreen>
  );
}

function Total({ monthly, covers: { included, priced } }: { monthly: Cents; covers: Covers }) {
  // `included` maps a code to its cover, which is undefined until it has a price. Such a cover is
  // still listed, hence the `?.`, while the sum is made from `priced`.
  const parts = [...included].map(([code, cover]) => `${coverTitle(code)} ${writeMoney(cover?.contribution)}`);
  return (
    <View accessible style={{ paddingBottom: 8 }}>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' }}>
        <Label>Valor total a pagar</Label>
        <Label>{writeMoney(getValorTotalRisco(monthly, priced))}</Label>
      </View>
      <Caption>{[`Plano de previdência ${writeMoney(monthly)}`, ...parts].join(' · ')}</Caption>
    </View>
  );
}

interface SwitchesProps {
  offers: CoverOffer[];
  covers: Covers;
  wordsOf(offer: CoverOffer): { label: string; description?: string };
  onInclude?(code: number): void;
  /** Shown below a selected cover. */
  children(offer: CoverOffer): ReactNode;
}

/** Covers that can be combined freely. */
export function CoverSwitches({ offers, covers: { included, include }, wordsOf, onInclude, children }: SwitchesProps) {
  // `include` takes the whole new selection, not one change. With 1 and 2 selected, switching 1
  // off passes [2], and switching 3 on passes [1, 2, 3].
  function turn(code: number, isOn: boolean) {
    // The code is removed in both cases, so switching on a cover that is already selected can't
    // list it twice.
    const others = [...included.keys()].filter((each) => each !== code);
    include(isOn ? [...others, code] : others);
    // Runs after the selection has been passed on, and not when a cover is switched off.
    if (isOn) onInclude?.(code);
  }
  // What `children` renders exists only while its cover is selected. Switching the cover off
  // unmounts it, and any state kept inside is lost.
  return offers.map((offer) => {
    const code = offer.codigoCobertura;
    return (
      <Fragment key={code}>
        <CardRows>
          <Switch {...wordsOf(offer)} value={included.has(code)} onValueChange={(isOn) => turn(code, isOn)} />
        </CardRows>
        {included.has(code) && children(offer)}
      </Fragment>
    );
  });
}
