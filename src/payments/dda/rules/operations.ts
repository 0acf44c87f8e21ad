import { having } from '@/core/request';
import { obr } from '../shared/operations';

export const TypeRadio = { ONLY_ONE: 'N', MORE_THAN_ONE: 'S' } as const;

export interface Beneficiary {
  name: string;
  /** Any slip of the beneficiary. */
  chaveOBR: string;
}

/** A rule that pays every slip of a beneficiary automatically. */
export interface SchedulingRule {
  /** Missing for new rules. */
  id?: number;
  beneficiary: Beneficiary;
  /** The payer's CPF or CNPJ. */
  cpf: string;
  /** Pay on each slip's best date, or on its due date. */
  typeScheduling: string;
  /** Number of the savings account that pays. Empty for the current account. */
  typeAccount: string;
  /** The rule applies to due dates in this period. Without an end, it applies until it is deleted. */
  selectedDate: string;
  endDate?: string;
  /** One of `TypeRadio`: whether several slips per month are paid. */
  allowMoreCharge: string;
  /** "1.234,50", or empty. */
  maxValue: string;
  valueMaxIndicator: boolean;
}

export const listRules = obr.post<void, SchedulingRule[], { regras?: SchedulingRule[] }>('v1/dda/agendamento/listar', {
  empty: 'Não foi possível consultar seus agendamentos. Tente de novo.',
  read: ({ regras = [] }) => regras,
});

/** Whether the customer's payment limit allows this maximum. */
export const valid = obr.post<{ scheduliLimitValue: string }, { withinLimit: boolean }>('v1/dda/agendamento/validarLimite', {
  empty: 'Não foi possível consultar seu limite. Tente de novo.',
});

/** Each beneficiary can have one rule, so a new one replaces it. */
export const saveRule = obr.post<SchedulingRule, SchedulingRule>('v1/dda/agendamento/gravar', { signed: true, ...having('id') });
export const removeRule = obr.post<{ id?: number }, object>('v1/dda/agendamento/excluir', { signed: true, mayBeEmpty: true });
