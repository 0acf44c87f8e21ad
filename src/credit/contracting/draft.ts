import { withDots } from '@/core/date';
import type { Cents } from '@/core/text';
import { Money } from '@/core/text';
import type { Movement } from '@/journeys/movement/movement';
import type { Detail } from '@/journeys/pages/Details';
import type { Debits } from '../authorisation/debits';
import { type CreditLine, identifiersOf, paysCashback } from '../lines/line';
import type { Limits } from '../lines/operations';
import { trackingOf } from '../shared/events';
import type { Deadline, Figures } from '../shared/figures';
import type { BackEnd } from './back-end/port';
import type { InsurancePlan } from './insurance/plans';
import { initialDue } from './schedule/firstDue';

/** What steps of other features add to the proposal, for example guarantees, loans to renew or an account at another bank. */
export interface Addition {
  /** Added to the body of simulation, summary and contract. */
  fields?: object;
  /** Shown in the summary. */
  facts?: Detail[];
}

/** The loan that the customer is putting together. Amounts are in cents, dates are "DD/MM/YYYY". */
export interface Draft {
  /** Distinguishes this journey from earlier ones with the same figures. */
  id: number;
  /** Chosen when the journey begins, and not changed afterwards. */
  backEnd: BackEnd;
  /** Offers only lines with this code. */
  onlyLine?: number;
  /** Set if the journey was opened for this specific line. */
  givenLine?: CreditLine;
  /** The limits, if the screen that opened the journey knows them. */
  limits?: Limits;
  /** The journey was opened from the investments area, and returns there at the end. */
  isCommingMenuCGIP?: boolean;
  /** The journey starts with the summary of a proposal that the bank already has. */
  isResumed?: boolean;

  amount: Cents;
  /** The amount was passed in, so its step is skipped. */
  isAmountGiven?: boolean;
  /** The lines that can lend the amount, if there are several. */
  candidates?: CreditLine[];
  line?: CreditLine;
  /** Who gets the money, if it isn't the customer but a seller. */
  payee?: string;
  /** What the customer receives, if the rest of the amount pays off other loans. */
  received?: Cents;
  /** The tax refund that the customer has entered, and whether to ask for it before the amount. */
  refund?: Cents;
  beginsWithRefund?: boolean;

  /** Undefined if the customer chooses only the day, and the bank the month. */
  firstDue?: string;
  dueDay?: number;
  /** Months without an instalment. 1 is January. */
  skipped?: number[];
  deadline?: Deadline;
  /** Date and term were passed in. */
  isDeadlineGiven?: boolean;
  /** A partner seller's rates apply. The customer has typed its CNPJ, or it was passed in. */
  seller?: 'typed' | 'given';
  /** Identifies the simulation in the older back end. */
  token?: string;

  plans?: InsurancePlan[];
  insurance?: InsurancePlan;
  /** The customer wanted insurance, but can't get it because of the health declaration. */
  isUninsurable?: boolean;
  debits?: Debits;
  /** Undefined until the bank has been asked. */
  needsClauses?: boolean;
  hasReadClauses?: boolean;
  /** Keyed by the feature that adds it. */
  additions?: Record<string, Addition | undefined>;

  /** Set if the line has a result screen of its own. */
  resultScreen?: 'RenewableEnergySuccess' | 'CentralCreditFGTSCeilingResult' | 'StructuredCreditSummary';
  contract?: Contract;
}

export interface Contract {
  numeroContratoOperacao?: string;
  base64Comprovante?: string;
  /** "S" if this is only a proposal, so that no money has been lent yet. */
  indicadorProposta?: string;
  valorTotalSomatorioParcela?: number;
  /** Set if the customer can follow the proposal while the bank processes it. */
  numeroProposta?: number;
}

/** Chooses a line, with the first due date that it suggests. */
export const withLine = (line: CreditLine): Partial<Draft> => ({ line, ...initialDue(line) });

/** Adds to the proposal: `next(adding(draft, 'guarantees', { fields, facts }))`. */
export const adding = (draft: Draft, name: string, addition?: Addition): Partial<Draft> => ({
  additions: { ...draft.additions, [name]: addition },
});

const additionsOf = ({ additions = {} }: Draft) => Object.values(additions);
export const addedFacts = (draft: Draft) => additionsOf(draft).flatMap((addition) => addition?.facts ?? []);

/** For steps after the line has been chosen. */
export function lineOf({ line }: Draft): CreditLine {
  if (!line) throw new TypeError('This step comes after the choice of a line');
  return line;
}

export const borrowingOf = ({ amount, received, line }: Pick<Partial<Draft>, 'amount' | 'received' | 'line'>): Movement => ({
  does: 'borrow',
  amount,
  received,
  payee: line?.nomeLinhaCredito,
});

export const trackingOfDraft = ({ line, onlyLine }: Draft) =>
  trackingOf(line?.codigoLinhaCredito ?? onlyLine, paysCashback(line));

/** The customer's request as both back ends need it. `dataPrimeiroParcela` is missing, because they write it differently. */
export const wishOf = (draft: Draft) => ({
  ...identifiersOf(lineOf(draft)),
  valorSolicitado: Money.reais(draft.amount),
  dataPrimeiroParcela: draft.firstDue ?? '',
  diaVencimento: draft.dueDay ?? 0,
  listaMesSemParcela: (draft.skipped ?? []).map((mesSemParcela) => ({ mesSemParcela })),
  ...(draft.refund && { valorDevolucaoImpostoRenda: Money.reais(draft.refund) }),
  ...(Object.assign({}, ...additionsOf(draft).map((addition) => addition?.fields)) as object),
});

/** The costs that follow from the customer's choices. The bank doesn't always repeat them in its own figures. */
export const chosenFigures = ({ amount, deadline, insurance }: Draft): Figures => ({
  ...(amount > 0 && { valorSolicitado: Money.reais(amount) }),
  ...deadline,
  ...(insurance && { valorParcela: insurance.valorParcela }),
});

/** The request plus the chosen term and insurance. */
export const proposalOf = (draft: Draft) => ({
  ...wishOf(draft),
  quantidadeParcela: draft.deadline?.quantidadeParcela,
  codigoPlanoSeguro: draft.insurance?.codigoPlanoSeguro,
});

/** The proposal with its first due date in the format of the credit system. */
export const datedProposalOf = (draft: Draft) => ({ ...proposalOf(draft), dataPrimeiroParcela: withDots(draft.firstDue) });

/** What other features add to the proposal can have any name. */
type Added = Record<string, unknown>;
export type Wish = ReturnType<typeof wishOf> & Added;
export type Proposal = ReturnType<typeof proposalOf> & Added;
