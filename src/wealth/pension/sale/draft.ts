import type { QuoteDraft } from '@/insurance';
import { isYes } from '../../investments/shared/format';
import type { Distribution } from '../distribution/distribution';
import type { Declaration } from '../shared/OriginDeclaration';
import type { ServerText } from '../shared/texts';
import type { Cover } from './covers/cover';
import type { ClientCheck, PersonalData, ProductCard, Simulation } from './operations';

export const prevJrJourneyId = { EDUCATION: 4 } as const;

/** What every sale knows before its first step. */
export interface Opening {
  personalData: PersonalData;
  clientPensionPlan: ClientCheck;
  texts: ServerText[];
}

export interface Child {
  name: string;
  cpf: string;
  /** "DD/MM/YYYY" */
  birthDay: string;
}

/** What the three sales put together: for oneself, for a child, and for a child's education. */
export interface SaleDraft extends Opening, QuoteDraft {
  journeyId?: number;
  card?: ProductCard;
  codeInvestorprofile?: number;
  child?: Child;
  typePlan?: string;
  taxation?: number;
  simulation?: Simulation;
  /** Absent: the suggested one. */
  distribution?: Distribution;
  /** The simulation for which a wallet has been sent. */
  walletOf?: number;
  covers?: Cover[];
  /** The simulation that they were offered and priced for. */
  coversOf?: number;
  declaration?: Declaration;
  /** The consent to messages by WhatsApp, once it is given. */
  consent?: string;
}

export const isEducation = ({ journeyId }: Pick<SaleDraft, 'journeyId'>) => journeyId === prevJrJourneyId.EDUCATION;

export const isExposed = ({ clientPensionPlan }: SaleDraft) => isYes(clientPensionPlan.indicadorPessoaPoliticamenteExposta);

/** For the steps that follow the simulation. */
export function simulationOf({ simulation }: SaleDraft): Simulation {
  if (!simulation) throw new TypeError('This step stands before the simulation');
  return simulation;
}

/** The plan's contribution and that of each cover, in cents a month. */
export const getValorTotalRisco = (monthly: number, covers: Cover[] = []) =>
  covers.reduce((total, { contribution }) => total + contribution, monthly);
