import { useEffect, useState } from 'react';
import { bankChanged } from '@/core/query';
import { defineFlow, type FlowProps, journeyOf, useFlow } from '@/journeys/flow/flow';
import { placeOfRoute } from '@/journeys/flow/steps';
import { run } from '@/journeys/task/run';
import { closeInsuranceFlow } from '../kit/exits';
import { sendAdjustEvent } from '../kit/tags';
import type { QuoteDraft, QuoteProduct, QuoteStep } from './product';

export interface Sale<Draft extends QuoteDraft> {
  product: QuoteProduct<Draft>;
  flow: ReturnType<typeof defineFlow<Draft>>;
}

/**
 * All sales. Shared steps use the journey in their route to find the right one. The list survives the logout, because it only
 * contains products. The drafts are in the flows.
 */
const sales: Sale<any>[] = [];

export function defineQuote<Draft extends QuoteDraft>(product: QuoteProduct<Draft>): Sale<Draft> {
  const sale = { product, flow: defineFlow<Draft>({ steps: product.steps, shared: ['answers'] }) };
  sales.push(sale);
  return sale;
}

/** What the first screen of a quote needs: the sale, and the draft for the parameters that the screen was opened with. */
export interface QuoteStart<Draft extends QuoteDraft, Params> {
  sale: Sale<Draft>;
  draftOf(params: Params): Draft;
}

/** Use this on every screen of a quote, with `start` on the first one. */
export function useQuote<Draft extends QuoteDraft = QuoteDraft, Params = unknown>(
  props: FlowProps<Params>,
  start?: QuoteStart<Draft, NoInfer<Params>>,
) {
  const { route } = props;
  const [sale] = useState<Sale<Draft> | undefined>(
    () => start?.sale ?? sales.find(({ flow }) => flow.drafts.getState()[journeyOf(route) ?? '']),
  );
  if (!sale) throw new Error(`${route.name} was opened without its quote`);
  const { product, flow } = sale;
  const controls = useFlow(flow, props, start?.draftOf);
  const { id } = controls;
  const step: QuoteStep<Draft> | undefined = product.steps[placeOfRoute(product.steps, route) ?? -1];
  const openingTag = step?.openingTag;
  useEffect(() => sendAdjustEvent(openingTag), [openingTag]);

  /** Deletes health data, documents and card numbers when the quote ends. */
  const forget = () => flow.drafts.setState({ [id]: undefined });

  function close() {
    (product.leave ?? closeInsuranceFlow)();
    forget();
  }

  return {
    ...controls,
    product,
    step,
    forget,
    async next(changes: Partial<Draft> = {}) {
      const draft = { ...controls.draft, ...changes };
      const save = step?.save;
      if (step?.validate?.(draft)) return controls.next(changes);
      controls.change(changes);
      const saved = save ? await run(async () => (await save(draft, controls.change)) ?? {}) : {};
      if (!saved) return;
      // Prices that were loaded for the former answers are outdated.
      if (save) bankChanged();
      sendAdjustEvent(step?.tag);
      await controls.next(saved);
    },
    close,
  };
}

export type Quote<Draft extends QuoteDraft = QuoteDraft> = ReturnType<typeof useQuote<Draft>>;
