import type { Cents } from '@/core/text';
import { ACCOUNT_KINDS, type AccountValues } from '@/journeys/bank-account';
import type { Repetition } from '@/journeys/series/series';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source';
import type { TransferReceipt } from './operations';

/** Transfers to other banks. */
export const TIPO_TRANSFERENCIA = { ted: 'TED', doc: 'DOC' } as const;
export type Way = (typeof TIPO_TRANSFERENCIA)[keyof typeof TIPO_TRANSFERENCIA];

/** An additional type of account: one of the customer's own savings accounts here, identified by its number alone. */
export const MY_SAVINGS = 'minhaPoupanca';

/** The account that receives the money. */
export interface Destination extends AccountValues {
  /** Both accounts are at this bank. */
  entreContasKov: boolean;
  /** Number of a savings account at this bank. */
  variacaoDestino?: string;
  /** For joint accounts at this bank: the holder. */
  titularidade?: number | string;
  tipoTransferencia?: Way;
  /** Code for the purpose of a TED or DOC. */
  finalidade?: string;
}

/** An account from an earlier transfer. If its bank isn't known, the customer has to choose it. */
export type SavedDestination =
  Destination | (Omit<Destination, 'banco' | 'entreContasKov'> & { banco?: undefined; entreContasKov: false });

/** Information about the recipient. Everything may be missing. */
export interface Beneficiary {
  nomeFavorecido?: string;
  /** Base64. */
  fotoClienteDestino?: string | null;
  cnpjCpf?: string;
}

/** Parameters of the screen `TransferSettingValue`. */
export interface TransferFlowParameters {
  formParameters: Destination;
  profileUserDataParms?: Beneficiary | null;
  /** In reais. */
  value?: number | string;
  /** "DD/MM/YYYY" */
  date?: string;
  /** The initially selected source. */
  selectedOption?: PaymentSource;
  /** Set by features that request a transfer. Both are sent to the bank. */
  identifier?: string;
  transactionName?: string;
  /** The recipient's account is at another bank. */
  transferTedDoc?: boolean;
  /** The customer didn't come from the transfers' home, and shouldn't return to it. */
  resetNavigation?: boolean;
  /** Not called if another user of the company still has to sign. */
  onPaymentSuccess?(): void;
  /** Only called if the bank has refused the transfer, not if the outcome is unknown. */
  onPaymentError?(): void;
}

export interface TransferDraft extends Omit<TransferFlowParameters, 'value' | 'selectedOption' | 'profileUserDataParms'> {
  beneficiary: Beneficiary;
  /** In cents. */
  amount: Cents;
  date: string;
  source?: PaymentSource;
  repeatActive: boolean;
  repetition?: Repetition;
  /** What the customer confirms. */
  checked?: CheckedTransfer;
  /** The bank's receipt, after the transfer. */
  receipt?: TransferReceipt;
}

/**
 * The transfer as it was when the bank checked it. The bank has stored it and carries out exactly this, whatever has changed in the
 * draft since.
 */
export interface CheckedTransfer extends Omit<TransferDraft, 'checked'> {
  /** Even if it is signed twice, it is only carried out once. */
  tokenTransacional: string;
}

export const goesToSavings = ({ tipoConta }: Pick<Destination, 'tipoConta'>) =>
  tipoConta === ACCOUNT_KINDS.poupanca || tipoConta === MY_SAVINGS;

/** Transfers from savings can't be repeated, and neither can those that a feature has requested. */
export const canBeSeries = ({ identifier }: Pick<TransferDraft, 'identifier'>, source: PaymentSource) =>
  source.kind !== BALANCE_TYPES.POUPANCA && identifier === undefined;

/** Other savings accounts can only be used for transfers within the bank, and not to themselves. */
export const sourcesFor = ({ entreContasKov, tipoConta }: Destination, sources: PaymentSource[]) =>
  entreContasKov && tipoConta !== MY_SAVINGS ? sources : sources.slice(0, 1);
