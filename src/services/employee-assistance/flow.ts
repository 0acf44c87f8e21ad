import { defineFlow } from '@/journeys/flow/flow';
import type { AssistanceDocument } from './documents';
import { ASEMedicalRegistrationType, asksForReceipts, kindOf } from './kinds';
import type { Dependant, RequestDetail, RequestItem, RequestTerms } from './operations';
import { getDateLimitByDate, treatmentProblem } from './rules';

export interface AssistanceDraft {
  terms?: RequestTerms;
  /** In cents, as is what may be taken from the pay each month. */
  value: number;
  margin: number;
  quantity: number;
  beneficiary?: Dependant;
  /** Empty where the kind of request has none, and so is the professional. */
  treatment: { startDate: string; endDate: string };
  professional: { number: string; state: string };
  firstDocument?: AssistanceDocument;
  receipts: AssistanceDocument[];
  /** The document that is being dated and valued. Files never travel in routes. */
  documentInfo?: AssistanceDocument;
  /** The request that receipts are sent for after it was made. */
  posteriorly?: { request: RequestItem; detail: RequestDetail };
  /** The request that the summary shows. */
  sent?: number;
}

export const newDraft = (): AssistanceDraft => ({
  value: 0,
  margin: 0,
  quantity: 0,
  treatment: { startDate: '', endDate: '' },
  professional: { number: '', state: '' },
  // Named, so that they also go when another kind is chosen.
  beneficiary: undefined,
  firstDocument: undefined,
  receipts: [],
});

const kindIn = ({ terms, posteriorly }: AssistanceDraft) => terms?.codigoTipoAssistenciaSocial ?? posteriorly?.request.typePAS;
export const ruledBy = (draft: AssistanceDraft) => kindOf(kindIn(draft));
export const limitDateOf = ({ posteriorly, treatment }: AssistanceDraft) =>
  posteriorly?.detail.limitDate ?? getDateLimitByDate(treatment.startDate);

export const assistanceFlow = defineFlow<AssistanceDraft>({
  steps: [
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
    { name: 'SetFirstDocument' },
    { name: 'SendPaymentReceipt', applies: (draft) => asksForReceipts(kindIn(draft)) },
    { name: 'RequestReview' },
  ],
});
