import { KovNavigation, type Navigation, type Route } from '@/core/navigation';
import { hideCardNumber } from '@/core/text';
import { typedBlocks } from '@/core/text/bill-code';
import type { PendencyParams } from '../shared/BillResult';
import type { BillPlan } from '../shared/cards';
import { type ExtraField, valuesOf } from '../shared/extra-fields';
import type { SlipPrice } from '../shared/facts';
import type { BillReceipt } from '../shared/operations';
import type { Choices } from './choices';
import type { CompanyAgreement, CompanyPaid, CompanyTitle, Validated } from './operations';
import type { TitlePrice } from './price';
import type { CompanyOption } from './rules';

// Parameters that the company screens pass on to each other. Amounts are texts such as "1.234,50".

interface Common {
  barCodes: string[];
  paymentDate: string;
  paymentValue: string;
  timestamp: string;
  /** The number only contains the last digits. */
  paymentCard?: { cardNumber: string; installments: number };
}

export interface AgreementParams extends Common {
  codedBar: string;
  agreementName: string;
  extraFields: ExtraField[];
  qtCamposExtra?: string;
  rebateAreaStart?: string;
  rebateAreaEnd?: string;
  rebate?: string;
  qtdVias?: string;
}

export interface BankSlipParams extends Common, SlipPrice {
  bankName: string;
  beneficiaryName?: string;
}

export interface ConfirmationParameters<Bill> {
  paymentParams: Bill;
  paymentOptionSelected: CompanyOption;
  parcelInfo?: BillPlan;
  isDuplicate?: boolean;
  isPaymentFromClipboard?: boolean;
}

export interface SuccessParameters<Bill> extends ConfirmationParameters<Bill & { receipt: BillReceipt }> {
  pendecyParams?: PendencyParams;
}

function common(line: string, { timestamp, valor }: Validated, { day, source: { card }, plan }: Choices): Common {
  const paymentCard = card && { cardNumber: hideCardNumber(card.ending), installments: plan?.count ?? 1 };
  return { barCodes: typedBlocks(line), paymentDate: day, paymentValue: valor, timestamp, ...(paymentCard && { paymentCard }) };
}

export const agreementParams = (
  bill: CompanyAgreement,
  validated: Validated,
  choices: Choices,
  extraFields: ExtraField[],
): AgreementParams => ({
  ...common(bill.linhaDigitavel, validated, choices),
  codedBar: bill.codigoBarra,
  agreementName: bill.nomeConvenio,
  extraFields,
  qtCamposExtra: bill.qtCamposExtra,
  rebateAreaStart: validated.areaRebateInicio,
  rebateAreaEnd: validated.areaRebateFim,
  rebate: validated.rebate,
  qtdVias: validated.qtdVias,
  ...valuesOf(extraFields),
});

export const priceOf = (bill: TitlePrice & { dataVencimento?: string }): SlipPrice => ({
  dueDate: bill.dataVencimento,
  documentValue: bill.valorDocumento,
  discount: bill.valorDescontoAbatimento,
  otherDiscount: bill.valorOutrosDescontos,
  interest: bill.valorJurosMulta,
  otherAccruals: bill.valorOutrosAcrescimos,
});

export const bankSlipParams = (bill: CompanyTitle, validated: Validated, choices: Choices): BankSlipParams => ({
  ...common(bill.linhaDigitavel, validated, choices),
  ...priceOf(bill),
  bankName: bill.nomeBanco,
  beneficiaryName: bill.nomeBeneficiario,
});

/** The result replaces details and summary, so that the customer can't go back and pay again. */
export function showResult<Bill>(
  name: 'AgreementSuccessPJ' | 'BankSlipSuccessPJ',
  given: ConfirmationParameters<Bill>,
  { pendencia, ...receipt }: CompanyPaid,
  navigation: Navigation,
) {
  const params: SuccessParameters<Bill> = {
    ...given,
    paymentParams: { ...given.paymentParams, receipt },
    ...(pendencia && { pendecyParams: { clientMessage: pendencia.mensagemCliente, pendecyNumber: pendencia.numeroPendencia } }),
  };
  const routes = [...navigation.getState().routes.slice(0, -2), { name, params } as Route];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
