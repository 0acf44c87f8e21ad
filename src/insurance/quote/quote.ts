import { useEffect, useState } from 'react';
import type { KovError } from '@/core/errors';
import type { Navigation, ScreenName } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { defineFlow, type FlowProps, journeyOf, useFlow } from '@/journeys/flow/flow';
import { placeOfRoute, type Step, type StepScreen } from '@/journeys/flow/steps';
import type { Movement } from '@/journeys/movement/movement';
import type { Order } from '@/journeys/order/order';
import { run } from '@/journeys/task/run';
import { closeInsuranceFlow } from '../kit/exits';
import type { FigureSection } from '../kit/Figures';
import { sendAdjustEvent } from '../kit/tags';
import type { Beneficiary } from './beneficiaries/beneficiaries';
import type { Contact, ContactKind, ContactSource } from './contacts/contacts';
import type { CoverSource } from './covers/covers';
import type { PaymentChoice, PaymentOptions, PremiumPayment } from './payment/payment';
import type { Answers, Questionnaire } from './questions/questions';
import type { References, Template } from './served/template';

/** The data collected by the shared steps. Products add their own references and plan. */
export interface QuoteDraft {
  /** Identifies the quote for the insurer. Steps described by the server can add more values. */
  references?: References;
  answers?: Answers;
  beneficiaries?: Beneficiary[];
  hasEqualShares?: boolean;
  contacts?: Partial<Record<ContactKind, Contact>>;
  /** Contacts entered during this quote. Some insurers don't include them in their lists later. */
  addedContacts?: Partial<Record<ContactKind, Contact[]>>;
  paymentChoice?: PaymentChoice;
  payment?: PremiumPayment;
  debitDay?: number;
}

export interface QuoteStep<Draft> extends Step<Draft> {
  /** The title in the header. Defaults to the product's. */
  heading?: string;
  /** Shown as "Passo 1 de 8". Several screens can have the same number. */
  number?: number;
  /** Replaces the text with the number. */
  overtitle?: string;
  /** The progress in per cent. Defaults to a value based on the number. */
  progress?: number;
  /** An analytics token, sent when the screen opens. */
  openingTag?: string;
  /** An analytics token, sent when the step has been saved. */
  tag?: string;
  /** For steps that use `QuestionsStep`. */
  questions?: Questionnaire<Draft>;
  /** For steps that use `ServedStep`. Loads the description of the screen. */
  served?(draft: Draft): Promise<Template>;
  /** For steps described by the server: the action "submit" signs the contract. */
  hires?: boolean;
  /**
   * Sends the step's data to the insurer, with a loading indicator. If it fails, the customer stays on the step. Return false if
   * the customer has already been told why. Call `keep` for data that must not get lost if a later request fails.
   */
  save?(draft: Draft, keep: (changes: Partial<Draft>) => void): Promise<Partial<Draft> | undefined | false>;
}

/** Where an order is found if the answer to it gets lost. */
export interface Trace extends Pick<Order<object, any>, 'leave' | 'repeatable' | 'prepare' | 'lookUp'> {
  /** Says what is ordered, if the label of the button doesn't. */
  title?: string;
}

/** The last step, and its order. The first four are for `ConfirmationStep`, which isn't needed if the server describes the last step. */
export interface Hiring<Draft> {
  /** Defaults to “Confira antes de contratar”. */
  title?: string;
  /** Everything the customer agrees to. `goTo` returns to a step, and `change` opens a list of contacts. */
  summary?(draft: Draft, goTo: (step: StepScreen) => void, change: (kind: ContactKind) => void): Promise<FigureSection[]>;
  /** Without it, there is nothing to agree to. */
  openConditions?(navigation: Navigation, draft: Draft): void;
  /** A text above the button that replaces the checkbox. Its link opens the conditions. */
  terms?: { before: string; link: string; after?: string };
  /** For an order that isn't a contract, such as a request for help. */
  needsNoPassword?: true;
  trace(draft: Draft): Trace;
  /** The insurer's last checks before the password. A loading indicator is shown. */
  mayHire?(draft: Draft): Promise<boolean | undefined>;
  /**
   * The button's label, also shown when asking for the password. If something has to be paid, return what, so that the result shows
   * the same price.
   */
  action(draft: Draft): string | Movement;
  /** Added to the bank's message about a wrong password. */
  wrongPassword?: string;
  /** Sends the order. The answer is passed to the result screen as parameters. */
  send(draft: Draft, password: string): Promise<object>;
  /** Called after a successful order, without waiting for it. */
  after?(draft: Draft): Promise<unknown>;
  /** Replaces the alert about a refusal. */
  tell?(refusal: KovError): void;
  /** The result screen, which replaces the steps. */
  result: ScreenName;
}

/** The definition of a sale. It needs an entry for each shared step that it uses. */
export interface QuoteProduct<Draft extends QuoteDraft = QuoteDraft> {
  title: string;
  steps: QuoteStep<Draft>[];
  /** The label of the close button for screen readers. Defaults to "Fechar". */
  closeLabel?: string;
  /** Replaces the usual question when the customer leaves. */
  askToLeave?(): Promise<boolean | undefined>;
  /** Called when the customer has left. Defaults to returning to the screen where the quote began. */
  leave?(): void;
  covers?: CoverSource<Draft>;
  contacts?: Partial<Record<ContactKind, ContactSource<Draft>>>;
  payment?(draft: Draft): Promise<PaymentOptions>;
  hiring: Hiring<Draft>;
}

/** For what an earlier step has entered, or the product has to define. Fails if it's missing. */
export function mustHave<T>(part: T | undefined, name: string): T {
  if (!part) throw new TypeError(`The sale lacks ${name}`);
  return part;
}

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
  /** Defaults to an empty draft. */
  draftOf?(params: Params): Draft;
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
  const controls = useFlow(flow, props, start && (start.draftOf ?? (() => ({}) as Draft)));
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
