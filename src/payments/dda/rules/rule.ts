import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { today } from '@/design-system/calendar/months';
import type { Detail } from '@/journeys/pages/Details';
import { DdaConstants } from '../shared/constants';
import { type Beneficiary, type SchedulingRule, TypeRadio, valid } from './operations';

export const ON_DUE_DATE = 'V';
export const SCHEDULING_TYPES = [
  { id: ON_DUE_DATE, label: 'No vencimento' },
  { id: DdaConstants.BEST_DATE_PAYMENT_CODE, label: 'Na melhor data', description: 'No último dia do desconto, quando houver' },
];
export const CHARGE_CHOICES = [
  { id: TypeRadio.ONLY_ONE, label: 'Só o primeiro do mês' },
  { id: TypeRadio.MORE_THAN_ONE, label: 'Todos' },
];

/** The fields of the form. */
export interface Choices {
  typeScheduling: string;
  typeAccount: string;
  payMoreThanOne: string;
  /** As typed, or empty. */
  maxValue: string;
}

/** A new rule, before its last step. */
export interface NewRule extends Choices {
  beneficiary: Beneficiary;
  cpf: string;
  /** "YYYY-MM-DD", or empty for today. */
  selectedDate: string;
}

const removeMoneySimbol = (text: string) => text.replace('R$', '').trim();

/** Without a maximum, the bank doesn't have to be asked. */
export const isWithinLimit = async (maxValue: string) =>
  maxValue === '' || (await valid({ scheduliLimitValue: removeMoneySimbol(maxValue) })).withinLimit;

export const termsOf = ({ typeScheduling, typeAccount, payMoreThanOne, maxValue }: Choices) => ({
  typeScheduling,
  typeAccount,
  allowMoreCharge: payMoreThanOne,
  maxValue: removeMoneySimbol(maxValue),
  valueMaxIndicator: maxValue !== '',
});

export const ruleOf = (rule: NewRule, lastDay?: string): SchedulingRule => ({
  beneficiary: rule.beneficiary,
  cpf: rule.cpf,
  selectedDate: DateUtil.format(rule.selectedDate || today()),
  endDate: lastDay && DateUtil.format(lastDay),
  ...termsOf(rule),
});

const labelOf = (options: { id: string; label: string }[], id: string) => options.find((each) => each.id === id)?.label ?? '';

/** The bank only lists the rules of the account in use. */
const payerOf = ({ typeAccount }: SchedulingRule) =>
  typeAccount ? `Poupança ${typeAccount} da conta ${KovUser.conta}` : `Conta ${KovUser.conta}`;

export const ruleFacts = (rule: SchedulingRule): Detail[] => [
  { label: 'Beneficiário', value: rule.beneficiary.name },
  { label: 'Quando pagar', value: labelOf(SCHEDULING_TYPES, rule.typeScheduling) },
  { label: 'Pagar com', value: payerOf(rule) },
  { label: 'Boletos', value: labelOf(CHARGE_CHOICES, rule.allowMoreCharge) },
  { label: 'Valor máximo', value: rule.valueMaxIndicator ? inReais(rule.maxValue) : 'Seu limite de pagamentos' },
  { label: 'Validade', value: rule.endDate ? `Até ${rule.endDate}` : 'Sem data final' },
];
