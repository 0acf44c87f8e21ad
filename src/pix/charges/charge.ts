import type { Cents } from '@/core/text';
import type { Discount } from '@/journeys/amounts/benefits';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { OPERATION_TYPE, type OperationType } from '../shared/tables';

// The same type is used for new and for existing charges. Amounts are in cents, dates "DD/MM/YYYY".

export interface DueDate {
  expirationDate: string;
  /** The last day on which the charge can be paid. */
  terminationDate: string | null;
  canPayAfterExpiration: boolean;
  /** Interest per month and fine, in percent. */
  taxValue: number;
  fineValue: number;
}

/** As typed by the customer. Missing values are empty. */
export interface Payer {
  payerIdentifier: string;
  payerEmail: string;
  payerCep: string;
  payerAddress: string;
  payerComplement: string;
  payerCity: string;
  payerUF: string;
}

export const NO_PAYER: Payer = {
  payerIdentifier: '',
  payerEmail: '',
  payerCep: '',
  payerAddress: '',
  payerComplement: '',
  payerCity: '',
  payerUF: '',
};

export interface PixCharge {
  type: OperationType;
  name: string;
  /** The Pix key that receives the money. */
  key: string;
  /** Amount of the charge, purchase or withdrawal. 0 lets the payer choose. */
  value: Cents;
  /** The change that is suggested to the payer. */
  changeValue?: Cents;
  /** Undefined if the bank hasn't told it. */
  canChangeRequestValue?: boolean;
  isSinglePayment: boolean;
  /** For the customer's own bookkeeping. The bank also identifies the charge by it. */
  conciliationCode: string;
  payer: Payer;
  due?: DueDate;
  /** Discounts and deduction only exist with a due date. */
  discounts: Discount[];
  dejectionValue: Cents;
  /** Only without a due date. The time is "HH:mm". */
  expiry?: { userExpirationDate: string; userExpirationTime: string };
}

/** A charge that the bank has already created. */
export interface PixChargeDetails extends PixCharge {
  id: number | string;
  createdOn: string;
  /** One of `CHARGE_STATE`. */
  status: string;
  qrcode?: string;
  qrcodeImage?: string;
  paymentCount: number;
  paidValue: Cents;
}

const { REQUEST_QR_CODE, REQUEST_CHANGE_QR_CODE, REQUEST_WITHDRAWAL_QR_CODE } = OPERATION_TYPE;

export const isChange = ({ type }: { type?: OperationType }) => type === REQUEST_CHANGE_QR_CODE;
export const isWithdrawal = ({ type }: { type?: OperationType }) => type === REQUEST_WITHDRAWAL_QR_CODE;
/** Whether the payer receives cash. */
export const isForCash = (charge: { type?: OperationType }) => isChange(charge) || isWithdrawal(charge);

/** Only some customers may hand out cash. All others get a normal charge instead. */
export const offeredKind = (type?: OperationType): OperationType =>
  type && isForCash({ type }) && passesPilot(pixProfile().cashChargePilot) ? type : REQUEST_QR_CODE;

export function kindName(charge: { type?: OperationType }) {
  if (isChange(charge)) return 'Pix Troco';
  return isWithdrawal(charge) ? 'Pix Saque' : 'Cobrança';
}
