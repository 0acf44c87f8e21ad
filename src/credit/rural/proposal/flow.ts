import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { type Cents, isNo } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { AgriculturalItems, PledgeOrLifeInsurance } from '../insurance/operations';
import type { Gleba } from '../land/operations';
import type { KnownDocument, Person } from '../person/search';
import type { PlantingCalendar } from '../planting/operations';
import type { Proposal } from '../records';

/** The data shared by the steps. They load everything else from the bank, using the proposal's number. */
export interface ProposalDraft {
  numeroProposta: number;
  /** True for livestock, false for crops. */
  isPecuario: boolean;
  /** As it was when the customer opened it. */
  proposal?: Proposal;
  /** The customer is continuing an earlier proposal, so nothing gets lost when they go back from the first step. */
  backToHome: boolean;
  asksSoil: boolean;
  calendar?: PlantingCalendar;
  /** The size of the land or the number of animals to finance, if the customer has changed it. */
  area?: number;
  /** The overall total of the budget, in cents. */
  orcamentoPadrao?: Cents;
  /** The customer hasn't changed the bank's budget, and so doesn't need a technical project. */
  defaultEstimate?: boolean;
  /** The technical adviser, and the CPF or CNPJ that the customer searched for. */
  technical?: Person;
  technicalDocument?: KnownDocument;
  /** The date of the technical project, "DD.MM.YYYY". */
  projectDate?: string;
  /** The mapped plots that can be chosen. */
  farmhouseItems?: Gleba[];
  /** The bank's insurance offers for this proposal, loaded one by one. */
  pledge?: PledgeOrLifeInsurance;
  /** Why nobody knows what the bank offers for the goods. */
  whyNoPledge?: string;
  agricultural?: AgriculturalItems;
  life?: PledgeOrLifeInsurance;
  /** The assistant has already explained the insurance steps. */
  knowsInsurances?: boolean;
}

/** Livestock needs only one total per phase. The same is being tried for crops in a pilot. */
const hasShortBudget = ({ isPecuario }: ProposalDraft) => isPecuario || inPilot('CAMPOS_ZONEAMENTO');

/** All steps from the saved proposal to its insurance. */
export const ruralFlow = defineFlow<ProposalDraft>({
  steps: [
    { name: 'SoilScene', applies: ({ asksSoil }) => asksSoil },
    { name: 'CalendarScene', applies: ({ calendar }) => calendar !== undefined && !isNo(calendar.indicadorExibirData) },
    { name: 'LocationScene' },
    { name: 'EstimateScene', applies: (draft) => !hasShortBudget(draft) },
    { name: 'EstimatePecuarioScene', applies: hasShortBudget },
    { name: 'TechnicalAssistantSearchScene' },
    { name: 'AssistanceScene', applies: ({ defaultEstimate }) => !defaultEstimate },
    { name: 'ScheduleScene' },
    { name: 'FarmhouseScene', applies: ({ farmhouseItems = [] }) => farmhouseItems.length > 0 },
    { name: 'GuarantorsScene' },
    { name: 'InsuranceInitScene' },
    { name: 'InsuranceAgriculturalScene' },
    { name: 'InsuranceLifeScene' },
    { name: 'InsuranceFinishScene' },
  ],
});

/** Each proposal keeps its draft until logout, so customers who return find what they have entered. */
export function continueProposal(start: ProposalDraft, navigation: Navigation) {
  const isSame = ({ numeroProposta }: ProposalDraft) => numeroProposta === start.numeroProposta;
  if (!ruralFlow.continue(isSame, start, navigation)) ruralFlow.begin(start, navigation);
}
