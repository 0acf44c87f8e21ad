import type { Cents } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import { type AssistanceDocument, estimateProblem } from './documents';
import { ASEMedicalRegistrationType, asksForReceipts, kindOf } from './kinds';
import type { Dependant, RequestDetail, RequestItem, RequestTerms } from './operations';
import { getDateLimitByDate, treatmentProblem } from './rules';

export interface AssistanceDraft {
  terms?: RequestTerms;
  value: Cents;
  /** The most that can be taken from the salary each month. Undefined if the bank hasn't said. It checks that again. */
  margin?: Cents;
  quantity: number;
  beneficiary?: Dependant;
  /** Treatment and professional are empty if this type of request doesn't need them. */
  treatment: { startDate: string; endDate: string };
  professional: { number: string; state: string };
  firstDocument?: AssistanceDocument;
  receipts: AssistanceDocument[];
  /** The document whose date and value are being entered. Files must not be passed through routes. */
  documentInfo?: AssistanceDocument;
  /** The existing request for which receipts are being sent. */
  posteriorly?: { request: RequestItem; detail: RequestDetail };
  /** The number of the request in the summary. */
  sent?: number;
}

export const newDraft = (): AssistanceDraft => ({
  value: 0,
  quantity: 0,
  treatment: { startDate: '', endDate: '' },
  professional: { number: '', state: '' },
  receipts: [],
});

const kindIn = ({ terms, posteriorly }: AssistanceDraft) => terms?.codigoTipoAssistenciaSocial ?? posteriorly?.request.typePAS;
export const ruledBy = (draft: AssistanceDraft) => kindOf(kindIn(draft));
export const limitDateOf = ({ posteriorly, treatment }: AssistanceDraft) =>
  posteriorly?.detail.limitDate ?? getDateLimitByDate(treatment.startDate);

const steps: Step<AssistanceDraft>[] = [
  { name: 'RequestSelection' },
  { name: 'SetRequestValue' },
  { name: 'SetParcels' },
  { name: 'SetBeneficiary' },
  {
    name: 'SetRequestDates',
    applies: (draft) => ruledBy(draft).days > 0,
    validate: ({ treatment }) => treatmentProblem(treatment.startDate, treatment.endDate),
  },
  { name: 'SetServiceProviderInfo', applies: (draft) => ruledBy(draft).council !== ASEMedicalRegistrationType.None },
  {
    name: 'SetFirstDocument',
    // The employee may have asked for more since describing it.
    validate: ({ firstDocument, value }) => firstDocument && estimateProblem(firstDocument, value),
  },
  { name: 'SendPaymentReceipt', applies: (draft) => asksForReceipts(kindIn(draft)) },
  { name: 'RequestReview' },
];

export const assistanceFlow = defineFlow<AssistanceDraft>({ steps: steps.map((step) => ({ ...step, dependsOn: kindIn })) });
