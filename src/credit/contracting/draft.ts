import type { Detail } from '@/journeys/pages/Details';
import type { Debits } from '../authorisation/debits';
import { type CreditLine, identifiersOf, paysCashback } from '../lines/line';
import type { Limits } from '../lines/operations';
import { trackingOf } from '../shared/events';
import type { Deadline } from '../shared/figures';
import { formatDateToBD, toReais } from '../shared/format';
import type { BackEnd } from './back-end/port';
import type { InsurancePlan } from './insurance/plans';
import { initialDue } from './schedule/firstDue';

/** What a step of another feature brings to the proposal: guarantees, loans to renew, an account at another bank. */
export interface Addition {
  /** Join the body of simulation, summary and contract. */
  fields?: object;
  /** Stand in the summary. */
  facts?: Detail[];
}

/** A loan while it is put together. Amounts are cents, days "DD/MM/YYYY". */
export interface Draft {
  /** Tells this journey's proposals from those of an earlier one with the same figures. */
  id: number;
  /** Chosen once, at the entry. */
  backEnd: BackEnd;
  /** Only lines of this code are offered. */
  onlyLine?: number;
  /** The entry has chosen this very line. */
  givenLine?: CreditLine;
  /** What whoever opened the journey knows of its bounds. */
  limits?: Limits;
  /** The journey began among the investments, which are where it ends. */
  isCommingMenuCGIP?: boolean;
  /** It begins at the summary of a proposal that the bank holds already. */
  isResumed?: boolean;

  amount: number;
  /** The entry has the amount already, so that the step for it is passed over. */
  isAmountGiven?: boolean;
  /** The lines that lend the amount, where there is a choice. */
  candidates?: CreditLine[];
  line?: CreditLine;
  /** The tax refund as the customer has read it off the receipt, and whether that is asked before the amount. */
  refund?: number;
  beginsWithRefund?: boolean;

  /** Absent where the customer chooses only a day of the month, and the bank the month. */
  firstDue?: string;
  dueDay?: number;
  /** Months without an instalment: 1 is January. */
  skipped?: number[];
  deadline?: Deadline;
  /** The entry has date and term already. */
  isDeadlineGiven?: boolean;
  /** A partner seller's rates apply: the customer has typed its CNPJ, or the entry has given it. */
  seller?: 'typed' | 'given';
  /** The older back end's name for the simulation. */
  token?: string;

  plans?: InsurancePlan[];
  insurance?: InsurancePlan;
  /** The customer wanted one, and the health declaration has ruled it out. */
  isUninsurable?: boolean;
  debits?: Debits;
  /** Absent: not asked yet. */
  needsClauses?: boolean;
  hasReadClauses?: boolean;
  /** By the name of the feature that adds it. */
  additions?: Record<string, Addition | undefined>;

  /** Where the line has a result screen of its own. */
  resultScreen?: string;
  contract?: Contract;
}

export interface Contract {
  numeroContratoOperacao: string;
  base64Comprovante?: string;
  /** "S": the bank has only the proposal, and has lent nothing yet. */
  indicadorProposta?: string;
  valorTotalSomatorioParcela?: number;
  /** Of one that the customer can follow while the bank processes it. */
  numeroProposta?: number;
}

/** The change that chooses a line. What was chosen for another one no longer holds. */
export const withLine = (line: CreditLine): Partial<Draft> => ({
  line,
  ...initialDue(line),
  skipped: undefined,
  deadline: undefined,
  plans: undefined,
  insurance: undefined,
  needsClauses: undefined,
});

/** The change that adds to the proposal: `next(adding(draft, 'guarantees', { fields, facts }))`. */
export const adding = (draft: Draft, name: string, addition?: Addition): Partial<Draft> => ({
  additions: { ...draft.additions, [name]: addition },
});

const additionsOf = ({ additions = {} }: Draft) => Object.values(additions);
export const addedFacts = (draft: Draft) => additionsOf(draft).flatMap((addition) => addition?.facts ?? []);

/** For the steps after the choice of the line. */
export function lineOf({ line }: Draft): CreditLine {
  if (!line) throw new TypeError('This step comes after the choice of a line');
  return line;
}

export const trackingOfDraft = ({ line, onlyLine }: Draft) =>
  trackingOf(line?.codigoLinhaCredito ?? onlyLine, paysCashback(line));

/** What the customer wishes for, as both back ends read it. Each writes `dataPrimeiroParcela` in its own form. */
export const wishOf = (draft: Draft) => ({
  ...identifiersOf(lineOf(draft)),
  valorSolicitado: toReais(draft.amount),
  dataPrimeiroParcela: draft.firstDue ?? '',
  diaVencimento: draft.dueDay ?? 0,
  listaMesSemParcela: (draft.skipped ?? []).map((mesSemParcela) => ({ mesSemParcela })),
  ...(draft.refund && { valorDevolucaoImpostoRenda: toReais(draft.refund) }),
  ...(Object.assign({}, ...additionsOf(draft).map((addition) => addition?.fields)) as object),
});

/** The same with the term and the insurance that were chosen. */
export const proposalOf = (draft: Draft) => ({
  ...wishOf(draft),
  quantidadeParcela: draft.deadline?.quantidadeParcela,
  codigoPlanoSeguro: draft.insurance?.codigoPlanoSeguro,
});

/** With its first due date as the credit system writes days. */
export const datedProposalOf = (draft: Draft) => ({ ...proposalOf(draft), dataPrimeiroParcela: formatDateToBD(draft.firstDue) });

export type Wish = ReturnType<typeof wishOf>;
export type Proposal = ReturnType<typeof proposalOf>;
