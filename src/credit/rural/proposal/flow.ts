import { AccountManagerPersistenceAS } from '@/core/accounts';
import { PILOT_APP_CONSTANTS } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { AgriculturalItems, PledgeOrLifeInsurance } from '../insurance/operations';
import type { Gleba } from '../land/operations';
import type { KnownDocument, Person } from '../person/search';
import type { PlantingCalendar } from '../planting/operations';
import type { Proposal } from '../records';

/** What the steps tell each other. All else they ask the bank for, by the proposal's number. */
export interface ProposalDraft {
  numeroProposta: number;
  /** For livestock, not for crops. */
  isPecuario: boolean;
  /** As the bank held it when the customer came to it. */
  proposal?: Proposal;
  /** The proposal was begun another time: going back from its first step loses nothing. */
  backToHome: boolean;
  asksSoil: boolean;
  calendar?: PlantingCalendar;
  /** The general total of the budget, in cents. */
  orcamentoPadrao?: number;
  /** The customer has left the bank's budget as it was, and needs no technical project. */
  defaultEstimate?: boolean;
  /** Who gives technical assistance, and the number that found them. */
  technical?: Person;
  technicalDocument?: KnownDocument;
  /** Of the technical project: "DD.MM.YYYY". */
  projectDate?: string;
  /** The mapped plots to choose from. */
  farmhouseItems?: Gleba[];
  /** The insurances that the bank offers to this proposal, as far as it has been asked. */
  pledge?: PledgeOrLifeInsurance;
  agricultural?: AgriculturalItems;
  life?: PledgeOrLifeInsurance;
  /** The assistant has said once what insurances mean here. */
  knowsInsurances?: boolean;
}

/** One total for each phase: for livestock, and in a pilot for crops too. */
const hasShortBudget = ({ isPecuario }: ProposalDraft) =>
  isPecuario || AccountManagerPersistenceAS.isFeaturePilot(PILOT_APP_CONSTANTS.CAMPOS_ZONEAMENTO);

/** From the saved proposal to the last of its insurances. */
export const ruralFlow = defineFlow<ProposalDraft>({
  steps: [
    { name: 'SoilScene', applies: ({ asksSoil }) => asksSoil },
    { name: 'CalendarScene', applies: ({ calendar }) => calendar !== undefined && calendar.indicadorExibirData !== 'N' },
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

/** A proposal has one draft in a login: whoever comes back to it finds what the steps have kept. */
export function openProposal(start: ProposalDraft, navigation: Navigation) {
  const drafts = Object.values(ruralFlow.drafts.getState());
  const known = drafts.findLast((draft) => draft?.numeroProposta === start.numeroProposta);
  ruralFlow.begin({ ...known, ...start }, navigation);
}
