/*
 * Shows the customer what they are about to hire and starts the hiring. The figures, the button's
 * label and the proposal come from the shared hiring definition, and the legal text from the
 * server texts in the draft. For a sale without a child, this is also where the debit day and, if
 * needed, the origin of the money are asked.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { useAskedOnce } from '@/core/query';
import { writeMoney } from '@/core/text';
import { Figures, hire, LinkLine, QuoteScreen, useQuote } from '@/insurance';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { labelOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { FooterWithLink } from '@/journeys/terms/FooterWithLink';
import { showPensionDocument } from '../../funds/documents';
import type { SaleDraft } from '../draft';
import { checkDebit, DebitChoice } from './DebitChoice';
import { disclaimerOf } from './disclaimer';
import { firstPayment, hiring, summary } from './hiring';

export default function SaleSummary(props: FlowProps) {
  const { navigation } = props;
  const quote = useQuote<SaleDraft>(props);
  const { draft } = quote;
  // Plans for children already have a separate step for the debit day.
  const asksDebit = !draft.child;
  // The button depends on these sections: it has no label or action until they have loaded, so
  // nobody confirms figures that aren't on the screen.
  const sections = useAskedOnce(() => summary(draft));
  // The link can be missing. The footer then shows the text alone, and toSite isn't used.
  const { text, link } = disclaimerOf(draft.texts);
  const toSite = {
    type: 'link',
    text: '\nContinuar para o site',
    onPress: () => navigation.navigate('WebViewScreen', { uri: link }),
  };

  // checkDebit tells the customer what is missing and returns false, which stops the hiring. It
  // lets a sale with a monthly total of 0 pass without a debit day. With a child in the draft, the
  // check is skipped.
  const confirm = () => (!asksDebit || checkDebit(draft)) && void hire(quote);

  // If the sections can't be loaded, a sale with a child goes back one screen, and any other
  // leaves the bundle.
  return (
    <QuoteScreen
      quote={quote}
      title="Confira antes de contratar"
      next={sections.data && { label: labelOf(hiring.action(draft)), onPress: confirm }}
    >
      <AmountHead amount={writeMoney(firstPayment(draft))} text="Primeiro pagamento" />
      <Loaded query={sections} alert={{ leave: asksDebit ? KovBundleNavigation.closeBundle : navigation.goBack }}>
        {(list) => (
          <>
            <Figures sections={list} />
            {asksDebit && <DebitChoice quote={quote} />}
            <CardRows>
              <LinkLine icon="file-document" label="Proposta" onPress={() => hiring.openConditions?.(navigation, draft)} />
              <LinkLine
                icon="file-document"
                label="Regulamento"
                onPress={() => void showPensionDocument(draft.card?.numeroIdentificadorCartao ?? 0, navigation, 'Regulamento')}
              />
            </CardRows>
            <FooterWithLink testID="disclaimer_id" texts={[{ text }, link ? toSite : null]} />
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
