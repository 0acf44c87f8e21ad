import type { Debits, DebitTexts } from '../../authorisation/debits';
import type { Adhesion } from '../../authorisation/operations';
import type { Deadline, Figures } from '../../shared/figures';
import type { AboutInfo } from '../../texts/lineTexts';
import type { Contract, Draft } from '../draft';
import type { InsurancePlan } from '../insurance/plans';

export interface ProposalKey {
  numeroPropostaContratoCredito: number;
  numeroProtocoloAtendimento: number;
}

export interface Simulation {
  listaPrazo?: Deadline[];
  /** "S": the bank lends another amount than was asked for, `valorTotalFinanciado`. */
  indicadorRecalculoValorFinanciado?: string;
  valorTotalFinanciado?: number;
  token?: string;
}

export interface Summary extends Figures {
  /** Where the money goes, and how the instalments are paid, in the bank's words. */
  textoFormaLiberacao?: string;
  textoFormaCobranca?: string;
}

/** What `prepare` gives: the order itself, ready to leave. `id` is the bank's name for it. */
export interface ReadyContract {
  id: string;
  send(password: string): Promise<Contract>;
}

/**
 * All that the journey asks of the bank. There are two whole ones, `cloud` and `classic`; a line with operations of its own
 * brings one of them with some members replaced: `{ ...classic, prepare: … }`.
 */
export interface BackEnd {
  isCloud: boolean;
  /** `isShort` asks only for the terms that are shown first. */
  simulate(draft: Draft, isShort: boolean): Promise<Simulation>;
  plans(draft: Draft): Promise<InsurancePlan[]>;
  /** `warnsSaver`: the instalments will be taken from savings. */
  debitTexts(draft: Draft): Promise<DebitTexts & { warnsSaver?: boolean }>;
  /** Where the back end wants to hear the answers before the contract. */
  recordDebits?(draft: Draft, debits: Debits): Promise<unknown>;
  adhesion(draft: Draft): Promise<Adhesion>;
  adhere(draft: Draft): Promise<object>;
  /** Where the back end holds the proposal under a number. */
  proposalKey?(draft: Draft): Promise<ProposalKey>;
  summary(draft: Draft): Promise<Summary>;
  texts(draft: Draft): Promise<AboutInfo>;
  /** Further texts, for the screen with the details. */
  moreTexts(draft: Draft): Promise<AboutInfo>;
  prepare(draft: Draft): Promise<ReadyContract>;
  /** Where a code by SMS may stand for the password: the body of its three requests. */
  smsParams?(draft: Draft): Promise<object>;
}
