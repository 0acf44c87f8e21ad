/*
 * Lets the customer choose the stage of studies to save for, from the cards that suit the child's
 * age. The cards are requested with the customer's data, filtered by the child's birthday and
 * shown as radio buttons. A choice puts the whole card into the draft, where the simulation step
 * reads its number.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { useAskedOnce } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { QuoteScreen, useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { clientOf, type SaleDraft } from '../draft';
import { cardRequestOf } from '../opening';
import { postEducationCards } from '../operations';
import { getYear } from '../people';

const TITLE = 'Para qual fase dos estudos?';
const SCHOOL_CARD = 7;
/** Older children are too close to secondary school to save for it. */
const SCHOOL_AGE_LIMIT = 12;

async function cardsFor(draft: SaleDraft) {
  const { child } = draft;
  const cards = await postEducationCards(cardRequestOf(clientOf(draft), 2));
  // The limit itself still passes: a result of 12 from getYear keeps card 7, and 13 removes it.
  // Without a child in the draft, no card is filtered out.
  const isTooOld = child && getYear(child.birthDay) > SCHOOL_AGE_LIMIT;
  return cards.filter(({ numeroIdentificadorCartao }) => !isTooOld || numeroIdentificadorCartao !== SCHOOL_CARD);
}

export default function JuniorEducationProducts(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  const { draft } = quote;
  const cards = useAskedOnce(() => cardsFor(draft));
  const find = (id?: number) => cards.data?.find(({ numeroIdentificadorCartao }) => numeroIdentificadorCartao === id);
  // The draft's card is looked up in the loaded list instead of being used directly. If the
  // birthday was corrected and the card is no longer offered, nothing is selected and the customer
  // can't go on with it. The same holds until the list has arrived.
  const chosen = find(draft.card?.numeroIdentificadorCartao);
  return (
    <QuoteScreen quote={quote} title={TITLE} next={{ disabled: !chosen, onPress: () => quote.next() }}>
      <Loaded
        query={cards}
        alert={{ leave: KovBundleNavigation.closeBundle }}
        empty={{
          iconName: 'tv-investimentos',
          title: 'Nenhum plano para essa idade',
          action: { label: 'Corrigir a data de nascimento' },
        }}
      >
        {(list) => (
          <RadioButtonGroup
            accessibilityLabel={TITLE}
            options={list.map((card) => ({
              id: String(card.numeroIdentificadorCartao),
              label: card.textoTitulo,
              description: card.textoDescricao,
            }))}
            selectedId={chosen && String(chosen.numeroIdentificadorCartao)}
            onSelect={(id) => quote.change({ card: find(Number(id)) })}
          />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
