import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { labelOf } from '@/journeys/movement/movement';
import { hire } from '../hiring/hire';
import { askToLeave } from '../QuoteScreen';
import { mustHave, type QuoteStart, useQuote } from '../quote';
import { ServedPage } from './ServedPage';
import { extended } from './template';

/**
 * A step described by the insurer's server. If it is the first one of a sale, it needs `start`. The action "submit" opens the
 * next step, or signs the contract.
 */
export default function ServedStep({ start, ...props }: FlowProps & { start?: QuoteStart<any, unknown> }) {
  const quote = useQuote(props, start);
  const { draft, product, step } = quote;

  async function load() {
    const template = await mustHave(step?.served, 'served')(draft);
    quote.change({ references: extended(draft.references, template) });
    return template;
  }
  const query = useAskedOnce(load, { of: step?.name });
  useBack(start ? quote.close : props.navigation.goBack);
  const leave = async () => (await (product.askToLeave ?? askToLeave)()) && quote.close();
  return (
    <ServedPage
      navigation={props.navigation}
      query={query}
      heading={step?.heading ?? product.title}
      initial={draft.answers}
      onAnswer={(answers) => quote.change({ answers })}
      // Whoever signs reads the price on the button.
      submitLabel={step?.hires ? labelOf(product.hiring.action(draft)) : undefined}
      onSubmit={(answers) => (step?.hires ? hire(quote) : quote.next({ answers: { ...draft.answers, ...answers } }))}
      onClose={start ? quote.close : leave}
    />
  );
}
