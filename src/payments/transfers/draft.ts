import { ACCOUNT_KINDS, type AccountValues } from '@/journeys/bank-account';
import type { Receipt } from '@/journeys/receipt/receipt';
import type { Repetition } from '@/journeys/series/series';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source';

/** How money goes to another bank. */
export const TIPO_TRANSFERENCIA = { ted: 'TED', doc: 'DOC' } as const;
export type Way = (typeof TIPO_TRANSFERENCIA)[keyof typeof TIPO_TRANSFERENCIA];

/** Beside the kinds of any account: one of the customer's own savings at this bank, known by its variation alone. */
export const MY_SAVINGS = 'minhaPoupanca';

/** The account that gets the money. */
export interface Destination extends AccountValues {
  /** Both accounts are at this bank. */
  entreContasKov: boolean;
  /** Of a savings account at this bank. */
  variacaoDestino?: string;
  /** Which holder of a joint account at this bank. */
  titularidade?: number | string;
  tipoTransferencia?: Way;
  /** The code of the purpose of a TED or DOC. */
  finalidade?: string;
}

/** What is known of whoever gets the money. It may be nothing. */
export interface Beneficiary {
  nomeFavorecido?: string;
  /** In Base64. */
  fotoClienteDestino?: string | null;
  cnpjCpf?: string;
  /** 1 is a person, 2 a company. */
  tipoPessoa?: number;
}

/** What `TransferSettingValue` is opened with. */
export interface TransferFlowParameters {
  formParameters: Destination;
  profileUserDataParms?: Beneficiary | null;
  /** In reais. */
  value?: number | string;
  /** "DD/MM/YYYY" */
  date?: string;
  /** The source that is chosen at first. */
  selectedOption?: PaymentSource;
  /** How a feature that asks for the transfer knows it. The bank gets both. */
  identifier?: string;
  transactionName?: string;
  /** The destination is at another bank. */
  transferTedDoc?: boolean;
  /** The customer didn't come through the centre, and isn't led there afterwards. */
  resetNavigation?: boolean;
  onPaymentSuccess?(): void;
  /** The bank has refused. An unknown outcome is neither this nor a success. */
  onPaymentError?(): void;
}

export interface TransferDraft extends Omit<TransferFlowParameters, 'value' | 'selectedOption' | 'profileUserDataParms'> {
  beneficiary: Beneficiary;
  /** In cents. */
  amount: number;
  date: string;
  source?: PaymentSource;
  repeatActive: boolean;
  repetition?: Repetition;
  /** The bank has checked the transfer and holds it ready under this name. Signed twice, it is still made once. */
  tokenTransacional?: string;
  /** As the bank has written it, once the transfer is made. */
  receipt?: Receipt;
}

export const goesToSavings = ({ tipoConta }: Pick<Destination, 'tipoConta'>) =>
  tipoConta === ACCOUNT_KINDS.poupanca || tipoConta === MY_SAVINGS;

/** Savings don't pay a series, and what another feature asks for is asked for once. */
export const mayRepeat = ({ identifier }: Pick<TransferDraft, 'identifier'>, source: PaymentSource) =>
  source.kind !== BALANCE_TYPES.POUPANCA && identifier === undefined;

/** Savings beside the account in use send only within the bank, and not to themselves. */
export const sourcesFor = ({ entreContasKov, tipoConta }: Destination, sources: PaymentSource[]) =>
  entreContasKov && tipoConta !== MY_SAVINGS ? sources : sources.slice(0, 1);
