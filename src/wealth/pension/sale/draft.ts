import { type Cents, isYes, Money } from '@/core/text';
import type { QuoteDraft } from '@/insurance';
import type { Distribution } from '../distribution/distribution';
import type { Declaration } from '../shared/OriginDeclaration';
import type { ServerText } from '../shared/texts';
import type { Contacts } from '../withdrawal/operations';
import type { Cover } from './covers/cover';
import type { ClientCheck, PensionClient, PersonalData, ProductCard, Simulation } from './operations';

export const prevJrJourneyId = { EDUCATION: 4 } as const;

/** The data that all sales need before the first step. */
export interface Opening {
  personalData: PersonalData;
  clientPensionPlan: ClientCheck;
  texts: ServerText[];
  /** Missing if they can't be loaded. */
  registeredContacts?: Contacts;
}

export interface Child {
  name: string;
  cpf: string;
  /** "DD/MM/YYYY" */
  birthDay: string;
}

/** The data of a sale, for all three types: for the customer, for a child, and for a child's education. */
export interface SaleDraft extends Opening, QuoteDraft {
  journeyId?: number;
  card?: ProductCard;
  codeInvestorprofile?: number;
  child?: Child;
  typePlan?: string;
  taxation?: number;
  simulation?: Simulation;
  /** Defaults to the suggested one. */
  distribution?: Distribution;
  /** The simulation for which a distribution has been sent. */
  walletOf?: number;
  covers?: Cover[];
  /** The simulation for which these covers were offered and priced. */
  coversOf?: number;
  declaration?: Declaration;
  /** The text of the customer's consent to messages by WhatsApp. */
  consent?: string;
}

export const isEducation = ({ journeyId }: Pick<SaleDraft, 'journeyId'>) => journeyId === prevJrJourneyId.EDUCATION;

/** What the pension company knows about the customer. It can be in the answer to either request about them. */
export const clientOf = ({
  personalData,
  clientPensionPlan,
}: Pick<Opening, 'personalData' | 'clientPensionPlan'>): PensionClient => ({
  ...personalData,
  ...clientPensionPlan,
});

/** If the two answers differ, the customer is asked where the money comes from. */
export const isExposed = ({ clientPensionPlan, personalData }: SaleDraft) =>
  [clientPensionPlan, personalData].some((known) => isYes(known.indicadorPessoaPoliticamenteExposta));

/** For steps after the simulation. */
export function simulationOf({ simulation }: SaleDraft): Simulation {
  if (!simulation) throw new TypeError('This step stands before the simulation');
  return simulation;
}

/** The contributions for the plan and its covers, in cents per month. */
export const getValorTotalRisco = (monthly: Cents, covers: Cover[] = []) =>
  Money.sum([monthly, ...covers.map(({ contribution }) => contribution)]);
