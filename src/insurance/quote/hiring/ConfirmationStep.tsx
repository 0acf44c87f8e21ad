/*
 * Shows the summary of the quote and starts the hiring. The product's `hiring` supplies the
 * summary, the button's action and the way in which the conditions are accepted. They appear
 * either as a sentence with a link above the button or as a line with a checkbox below the
 * summary. The button is offered only once the summary has loaded.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import type { FlowProps } from '@/journeys/flow/flow';
import { labelOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import type { ContactKind } from '../contacts/contacts';
import { QuoteScreen } from '../QuoteScreen';
import { mustHave, useQuote } from '../quote';
import { hire } from './hire';

const AGREEMENT = { id: 'agreed', label: 'Li e aceito as condições gerais, e confirmo os dados acima' };

export default function ConfirmationStep(props: FlowProps) {
  const quote = useQuote(props);
  const {
    draft,
    product: { hiring },
  } = quote;
  // Handed to the summary, so that its sections can open the list for a contact. It looks up the
  // screen only when called, so a kind that the product lacks matters only then.
  const change = (kind: ContactKind) => quote.show(mustHave(quote.product.contacts?.[kind], kind).screen, { kind });
  // Identifies the summary's contacts by their ids. A kind without a choice gives undefined.
  const contactIds = Object.values(draft.contacts ?? {}).map((contact) => contact?.id);
  // `of` ties the answer to the chosen contacts, which the customer can change from this very
  // screen.
  const query = useAskedOnce(() => mustHave(hiring.summary, 'the summary')(draft, quote.goTo, change), { of: contactIds });
  const [isAgreed, setAgreed] = useState(false);
  const submit = () => void hire(quote);
  const openConditions = () => hiring.openConditions?.(props.navigation, draft);
  const { terms } = hiring;
  // `terms` takes precedence: with it, the sentence in the footer replaces the checkbox. Without
  // `terms` and `openConditions`, neither is shown.
  const asksAgreement = !terms && hiring.openConditions;
  // The spaces belong to the texts around the link, and null stands in for a missing ending.
  // Without `terms` the whole value is undefined, and no footer is made.
  const declaration = terms && [
    { text: `${terms.before} ` },
    { type: 'link', text: terms.link, onPress: openConditions },
    terms.after ? { text: ` ${terms.after}` } : null,
  ];
  return (
    <QuoteScreen
      onSubmit={submit}
      quote={quote}
      title={hiring.title ?? 'Confira antes de contratar'}
      aboveNext={declaration && <FooterWithLink texts={declaration} />}
      next={query.data && { label: labelOf(hiring.action(draft)) }}
    >
      <Loaded query={query}>
        {(sections) => (
          <>
            <Figures sections={sections} />
            {asksAgreement && (
              <>
                <CardRows>
                  <LinkLine icon="file-document" label="Condições gerais" onPress={openConditions} />
                </CardRows>
                <CheckboxGroup
                  name="agreement"
                  options={[AGREEMENT]}
                  checkedIds={new Set(isAgreed ? [AGREEMENT.id] : [])}
                  onCheck={(ids) => setAgreed(ids.size > 0)}
                  missing="Aceite as condições para contratar."
                />
              </>
            )}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
