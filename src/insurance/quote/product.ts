import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import type { Step } from '@/journeys/flow/steps';
import type { FigureSection } from '../kit/Figures';
import type { Beneficiary, BeneficiaryRules } from './beneficiaries/beneficiaries';
import type { Contact, ContactKind, ContactSource } from './contacts/contacts';
import type { CoverSource } from './covers/covers';
import type { PaymentChoice, PaymentOptions, PremiumPayment } from './payment/payment';
import type { Answers, Questionnaire } from './questions/questions';
import type { References, Template } from './served/template';

/** What the shared steps put together. A product adds its own references and plan. */
export interface QuoteDraft {
  /** What the insurer knows the quote by. Each described step adds what its answer holds. */
  references?: References;
  answers?: Answers;
  beneficiaries?: Beneficiary[];
  hasEqualShares?: boolean;
  contacts?: Partial<Record<ContactKind, Contact>>;
  /** Typed in during this quote. Not every insurer lists them afterwards. */
  addedContacts?: Partial<Record<ContactKind, Contact[]>>;
  paymentChoice?: PaymentChoice;
  payment?: PremiumPayment;
  debitDay?: number;
}

export interface QuoteStep<Draft> extends Step<Draft> {
  /** The title of its bar, where that isn't the product's. */
  heading?: string;
  /** It is counted as "Passo 1 de 8". Several screens may share a number. */
  number?: number;
  /** Stands in the place of the count. */
  overtitle?: string;
  /** In percent, where the count doesn't give it. */
  progress?: number;
  /** In the place of what a shared step says by itself. */
  texts?: { title?: string; subtitle?: string; next?: string };
  /** Sent when its screen opens. */
  openingTag?: string;
  /** Sent once the step is saved, before the next one opens. */
  tag?: string;
  /** For a step that `QuestionsStep` draws. */
  questions?: Questionnaire<Draft>;
  /** For a step that `ServedStep` draws: asks the insurer for its screen. */
  served?(draft: Draft): Promise<Template>;
  /** Of a described step: its button "submit" hires. */
  hires?: boolean;
  /**
   * Tells the insurer what the step has brought, under the loader. When it fails the customer stays; so too after `false`, for
   * a step that has told why. `keep` notes at once what must outlast the failure of a later request.
   */
  save?(draft: Draft, keep: (changes: Partial<Draft>) => void): Promise<Partial<Draft> | undefined | false>;
}

/** What `ConfirmationStep` shows before the password. */
export interface Confirmation<Draft> {
  /** All that the customer is about to agree to. `goTo` leads back to a step, `change` to a list of contacts. */
  summary(draft: Draft, goTo: (step: string) => void, change: (kind: ContactKind) => void): Promise<FigureSection[]>;
  openConditions(navigation: Navigation, draft: Draft): void;
  /** A declaration above the button, in the place of the box to tick. Its link opens the conditions. */
  terms?: { before: string; link: string; after?: string };
}

/** A last step that the insurer describes needs no `Confirmation`, and what has no conditions needs no agreement. */
export interface Hiring<Draft> extends Partial<Confirmation<Draft>> {
  /** It makes no contract, such as a call for help, and needs no password. */
  isUnsigned?: boolean;
  /** The insurer's last checks, under the loader and before the password. */
  mayHire?(draft: Draft): Promise<boolean>;
  /** The button, and what is asked for with the password: "Contratar por R$ 29,90 ao mês". */
  action(draft: Draft): string;
  /** Follows the bank's words about a wrong password. */
  wrongPassword?: string;
  /** The order itself. Its answer becomes the parameters of the result. */
  send(draft: Draft, password: string, cardCode?: string): Promise<object>;
  /** What follows a hiring that is done. Nothing waits for it. */
  after?(draft: Draft): Promise<unknown>;
  /** Tells of a refusal in the product's own way, and says whether it has. */
  tell?(refusal: KovError): boolean;
  /** Renews what shows the purchase, where that isn't the insurance central. */
  refresh?(): void;
  /** The screen that takes the place of the steps. */
  result: string;
}

/** A sale. It brings a row for each shared step that its table names. */
export interface QuoteProduct<Draft extends QuoteDraft = QuoteDraft> {
  title: string;
  steps: QuoteStep<Draft>[];
  /** What screen readers call the button that gives the quote up, in place of "Fechar". */
  closeLabel?: string;
  /** In place of the common question before a quote is given up. */
  askToLeave?(): Promise<boolean>;
  /** Where a quote that is given up leads, if not to the screen that it began from. */
  leave?(): void;
  /** In the place of the alert about a step that couldn't be saved. `screen` is the name of its route; `close` gives the quote up. */
  tellFailure?(error: Error, screen: string, close: () => void): void;
  beneficiaries?: BeneficiaryRules;
  covers?: CoverSource<Draft>;
  contacts?: Partial<Record<ContactKind, ContactSource<Draft>>>;
  payment?(draft: Draft): Promise<PaymentOptions>;
  hiring: Hiring<Draft>;
}

/** The row that a shared step stands on. */
export function rowOf<Row>(row: Row | undefined, name: string): Row {
  if (!row) throw new TypeError(`The product has a step for ${name}, and no row for it`);
  return row;
}
