import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { type BenefitProblem, benefitProblem } from '@/journeys/amounts/benefits';
import { DATES, type OperationType } from '../../shared/tables';
import { isChange, isWithdrawal, NO_PAYER, offeredKind, type PixCharge, type PixChargeDetails } from '../charge';
import type { CreatedCharge } from '../operations';

/** Type of business that hands out the cash. */
export const AGENT_TYPE = { SHOP: 'AGTEC', OTHER: 'AGTOT' } as const;

/** The draft that is passed through all steps. */
export interface PixRequestParams extends PixCharge {
  withdrawalAgentType: string;
  /** Set if an existing charge is being changed. */
  originalTransaction?: PixChargeDetails;
  /** Set once the bank has created or changed the charge. */
  serviceResponse?: CreatedCharge;
}

/** Parameters of the screen "PixQRCodeGenerate". */
export interface ChargeParams {
  type?: OperationType;
  originalTransaction?: PixChargeDetails;
}

export function newCharge({ type, originalTransaction: original }: ChargeParams): PixRequestParams {
  const empty: Omit<PixCharge, 'type' | 'canChangeRequestValue' | 'isSinglePayment'> = {
    name: '',
    key: '',
    value: 0,
    conciliationCode: '',
    payer: NO_PAYER,
    discounts: [],
    dejectionValue: 0,
  };
  return {
    ...empty,
    canChangeRequestValue: false,
    isSinglePayment: false,
    ...original,
    expiry: original?.expiry && !hasPassed(original.expiry) ? original.expiry : undefined,
    type: offeredKind(type),
    withdrawalAgentType: AGENT_TYPE.SHOP,
    originalTransaction: original,
  };
}

/** A code for change belongs to one purchase, one for withdrawals can always be used by several people. */
export const defineMultiPayment = (charge: Pick<PixCharge, 'type'>, choice: boolean) =>
  isWithdrawal(charge) || (!isChange(charge) && choice);

type Expiry = NonNullable<PixCharge['expiry']>;

export const expiryMoment = ({ userExpirationDate, userExpirationTime }: Expiry) =>
  DateUtil.newDate(`${userExpirationDate} ${userExpirationTime}`, `${DATES.DATE} HH:mm`);

const hasPassed = (expiry: Expiry) => expiryMoment(expiry) <= KovUser.serverNow();

export const expiryProblem = ({ expiry }: PixCharge) =>
  expiry && hasPassed(expiry) ? 'Esta hora já passou. Escolha outra hora de expiração.' : undefined;

const benefitTexts: Record<BenefitProblem, string> = {
  'out of order': 'Valores de desconto devem estar em ordem decrescente.',
  'nothing left to pay': 'O valor dos benefícios devem ser menores que o valor da cobrança. Revise os valores para avançar.',
};

export function benefitsProblem({ discounts, dejectionValue, value }: PixCharge): string | undefined {
  const problem = benefitProblem({ discounts: discounts.map((each) => each.value), rebate: dejectionValue, amount: value });
  return problem && benefitTexts[problem];
}
