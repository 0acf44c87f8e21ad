/*
 * Shows the price, covers and assistance plans of the personal items insurance, and is the first
 * step of its quote. loadPlan supplies the data, and pressing a row opens its help text. Accepting
 * stores the monthly price in the draft, where the payment and confirmation steps find it.
 */
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { Figures } from '../kit/Figures';
import { LinkLine } from '../kit/LinkLine';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import { explainedAssistance, explainedCover, loadPlan, openGeneralConditions, showHelp } from './plan';
import { type ItemsDraft, itemsSale } from './product';

/**
 * The price is 0 until the plan is accepted. The object stands outside the component, so it stays
 * the same across renders.
 */
const start = { sale: itemsSale, draftOf: (): ItemsDraft => ({ monthly: 0 }) };

export default function PersonalItemsPlanScreen(props: FlowProps) {
  const quote = useQuote(props, start);
  const query = useAskedOnce(loadPlan);
  // Until the plan is loaded there is no next button, so nobody moves on with the initial price of
  // 0. A failure inside loaded data only raises an alert, and the plan can still be accepted.
  const { data } = query;
  useErrorAlert(data?.failure);
  useBack(quote.close);
  return (
    <QuoteScreen
      quote={quote}
      leavesAtOnce
      title="Seus pertences protegidos, onde você estiver"
      next={data && { label: 'Aceitar plano', onPress: () => quote.next({ monthly: data.monthly }) }}
    >
      <Loaded shape="amount" query={query}>
        {({ monthly, covers, assistances }) => (
          <>
            <AmountHead amount={inReais(monthly)} text="por mês" />
            <Figures
              sections={[
                {
                  title: 'Coberturas',
                  rows: covers.map(explainedCover).map((cover) => ({
                    label: cover.title,
                    value: cover.amount && inReais(cover.amount),
                    // This is the result of explainedCover, so showHelp gets the help id and the
                    // written amount, not the insurer's record.
                    onPress: () => showHelp(cover),
                  })),
                },
                {
                  title: 'Assistências',
                  rows: assistances.map((plan) => ({
                    label: plan.mtTxDcrPlnAst,
                    description: plan.services.join(', '),
                    // The number of covers goes along because assistance is numbered after them:
                    // with 4 covers the position is 5.
                    onPress: () => showHelp(explainedAssistance(plan, covers.length)),
                  })),
                },
              ]}
            />
            <CardRows>
              <LinkLine icon="file-document" label="Condições gerais" onPress={() => openGeneralConditions(props.navigation)} />
            </CardRows>
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
