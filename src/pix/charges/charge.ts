import type { Discount } from '@/journeys/amounts/benefits';
import { passesPilot } from '../shared/pilots';
import { pixProfile } from '../shared/profile';
import { OPERATION_TYPE, type OperationType } from '../shared/tables';

// One shape for a charge that is being put together and for one that the bank tells of.
// Amounts are whole cents, days "DD/MM/YYYY".

/** When a charge is due, and what happens after that day. */
export interface DueDate {
  expirationDate: string;
  /** The last day on which it can be paid. */
  terminationDate: string | null;
  canPayAfterExpiration: boolean;
  /** Percentages: the interest of a month, and the fine. */
  taxValue: number;
  fineValue: number;
}

/** As it is typed. What wasn't given is empty. */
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
  /** The key that receives. */
  key: string;
  /** Of the charge, the purchase or the withdrawal. 0: the payer says how much. */
  value: number;
  /** The change that the code proposes. */
  changeValue?: number;
  canChangeRequestValue: boolean;
  isSinglePayment: boolean;
  /** For the customer's own books. The bank finds the charge by it too. */
  conciliationCode: string;
  payer: Payer;
  due?: DueDate;
  /** These two only with a due date. */
  discounts: Discount[];
  dejectionValue: number;
  /** Only without a due date. The time is "HH:mm". */
  expiry?: { userExpirationDate: string; userExpirationTime: string };
}

/** A charge that exists. */
export interface PixChargeDetails extends PixCharge {
  id: number | string;
  createdOn: string;
  /** One of `CHARGE_STATE`. */
  status?: string;
  qrcode?: string;
  qrcodeImage?: string;
  paymentCount: number;
  paidValue: number;
}

const { REQUEST_QR_CODE, REQUEST_CHANGE_QR_CODE, REQUEST_WITHDRAWAL_QR_CODE } = OPERATION_TYPE;

export const isChange = ({ type }: { type?: OperationType }) => type === REQUEST_CHANGE_QR_CODE;
export const isWithdrawal = ({ type }: { type?: OperationType }) => type === REQUEST_WITHDRAWAL_QR_CODE;
/** The payer gets notes for it. */
export const isForCash = (charge: { type?: OperationType }) => isChange(charge) || isWithdrawal(charge);

/** Who may not hand out cash gets an ordinary charge. */
export const offeredKind = (type?: OperationType): OperationType =>
  type && isForCash({ type }) && passesPilot(pixProfile().cashChargePilot) ? type : REQUEST_QR_CODE;

export function kindName(charge: { type?: OperationType }) {
  if (isChange(charge)) return 'Pix Troco';
  return isWithdrawal(charge) ? 'Pix Saque' : 'Cobrança';
}
