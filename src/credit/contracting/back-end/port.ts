import type { Debits, DebitTexts } from '../../authorisation/debits';
import type { Adhesion } from '../../authorisation/operations';
import type { Deadline, Figures } from '../../shared/figures';
import type { AboutInfo } from '../../texts/lineTexts';
import type { Contract, Draft } from '../draft';
import type { InsurancePlan } from '../insurance/plans';
import type { Inclusion } from './operations';

export interface ProposalKey {
  numeroPropostaContratoCredito: number;
  numeroProtocoloAtendimento: number;
}

/** A proposal's numbers, each of which the bank has under one of two names. */
export interface HeldKey extends Partial<ProposalKey> {
  numeroProposta?: number;
  codigoProtocoloAtendimento?: number;
}
export const proposalKeyOf = (held: HeldKey) =>
  ({
    numeroPropostaContratoCredito: held.numeroPropostaContratoCredito || held.numeroProposta,
    numeroProtocoloAtendimento: held.numeroProtocoloAtendimento || held.codigoProtocoloAtendimento,
  }) as ProposalKey;

export interface Simulation {
  listaPrazo?: Deadline[];
  /** "S" if the bank would lend a different amount, which is in `valorTotalFinanciado`. */
  indicadorRecalculoValorFinanciado?: string;
  valorTotalFinanciado?: number;
  token?: string;
}

export interface Summary extends Figures {
  /** Where the money goes and how the instalments are paid, as text for the customer. */
  textoFormaLiberacao?: string;
  textoFormaCobranca?: string;
  /** The receipt of a signed contract, as a PDF. */
  base64Comprovante?: string;
}

/**
 * Everything that the journey needs from the bank. `cloud` and `classic` are complete implementations. Lines with operations of
 * their own replace some members: `{ ...classic, prepare: … }`.
 */
export interface BackEnd {
  isCloud: boolean;
  /** `isShort` loads only the options that are shown first. */
  simulate(draft: Draft, isShort: boolean): Promise<Simulation>;
  plans(draft: Draft): Promise<InsurancePlan[]>;
  debitTexts(draft: Draft): Promise<DebitTexts>;
  /** Only for back ends that need the answers before the contract. */
  recordDebits?(draft: Draft, debits: Debits): Promise<unknown>;
  adhesion(draft: Draft): Promise<Adhesion>;
  adhere(draft: Draft): Promise<object>;
  /** Only for back ends that store the proposal under a number. */
  proposalKey?(draft: Draft): Promise<ProposalKey>;
  summary(draft: Draft): Promise<Summary>;
  texts(draft: Draft): Promise<AboutInfo>;
  /** More texts for the screen with the details. */
  moreTexts(draft: Draft): Promise<AboutInfo>;
  /** Returns the order, ready to be sent. */
  prepare(draft: Draft): Promise<(password: string) => Promise<Contract>>;
  /** Only if a code by SMS can replace the password. Returns the body for its three requests. */
  smsParams?(draft: Draft): Promise<Inclusion>;
}
