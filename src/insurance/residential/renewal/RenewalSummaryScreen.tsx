/*
 * Sums up the renewal before the customer confirms it: price and plan, payment, selected covers
 * and documents. Price, plan and payment come from the draft that the earlier steps filled, while
 * the covers are loaded through the product. The payment row leads back to its step, and the
 * document rows open the proposal and the general conditions.
 */
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { writeCost } from '@/journeys/movement/cost';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Figures } from '../../kit/Figures';
import { LinkLine } from '../../kit/LinkLine';
import { openClauses, showProposal } from '../../property/documents';
import { planOf } from '../../property/draft';
import { premiumsOf } from '../../property/summary';
import type { PaymentKind } from '../../quote/payment/payment';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { mustHave, useQuote } from '../../quote/quote';
import { homeOperations } from '../operations';
import type { RenewalDraft } from './product';

/**
 * Only these kinds have a row of their own. Any other kind gets the wallet icon and the name of
 * its method as the label.
 */
const PAYMENT_ROWS: Partial<Record<PaymentKind, { icon: string; label: string }>> = {
  card: { icon: 'credit-card', label: 'Cartão de crédito' },
  account: { icon: 'wallet', label: 'Débito em conta' },
};

/** The covers, payment and documents of the renewed policy. */
export default function RenewalSummaryScreen(props: FlowProps) {
  const quote = useQuote<RenewalDraft>(props);
  const { draft, product } = quote;
  // The payment step comes before this one, so the draft must already hold a method and its source
  // here.
  const { method, source } = mustHave(draft.payment, 'payment');
  // The covers come from the list function that the renewal sets up with propertyCovers.
  const query = useAskedOnce(() => mustHave(product.covers, 'covers').list(draft));
  // Loaded surrounds only the covers, so the price, payment and documents don't wait for them, and
  // neither does the button. Covers that the customer left out are filtered away. Moving on passes
  // no changes, since nothing is edited here.
  return (
    <QuoteScreen quote={quote} title="O seu seguro renovado" next={{ onPress: () => quote.next() }}>
      <AmountHead amount={writeCost(premiumsOf(draft))} text={`no plano ${planOf(draft).name}`} />
      <CardRows title="Pagamento">
        <LinkLine
          {...(PAYMENT_ROWS[method.kind] ?? { icon: 'wallet', label: method.name })}
          description={source.label}
          onPress={() => quote.goTo('PaymentOptionsScreen')}
        />
      </CardRows>
      <Loaded query={query}>
        {(covers) => (
          <Figures
            sections={[
              {
                title: 'Coberturas',
                rows: covers
                  .filter(({ isSelected }) => isSelected)
                  .map(({ name, value }) => ({ label: name, value: inReais(value) })),
              },
            ]}
          />
        )}
      </Loaded>
      <CardRows title="Documentos">
        <LinkLine icon="file-document" label="Proposta" onPress={() => showProposal(homeOperations, draft, props.navigation)} />
        <LinkLine
          icon="file-document"
          label="Condições gerais"
          onPress={() => openClauses(homeOperations, draft, props.navigation)}
        />
      </CardRows>
    </QuoteScreen>
  );
}
