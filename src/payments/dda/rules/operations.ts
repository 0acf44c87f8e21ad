import { obr } from '../shared/operations';

export const TypeRadio = { ONLY_ONE: 'N', MORE_THAN_ONE: 'S' } as const;

export interface Beneficiary {
  name: string;
  document: string;
}

/** Has the bank schedule every slip of one beneficiary. */
export interface SchedulingRule {
  /** Absent on a new one. */
  id?: number;
  beneficiary: Beneficiary;
  /** The payer's document. */
  cpf: string;
  /** On each slip's best date, or else on its due date. */
  typeScheduling: string;
  /** The variation of the savings account that pays. Empty: the account in use. */
  typeAccount: string;
  /** The first and the last due date that it holds for. Without a last one it never ends. */
  selectedDate: string;
  endDate?: string;
  /** A `TypeRadio`: whether further slips of the same month are paid too. */
  allowMoreCharge: string;
  /** "1.234,50", or empty. */
  maxValue: string;
  valueMaxIndicator: boolean;
}

export const listRules = obr.post<void, SchedulingRule[], { regras?: SchedulingRule[] }>('v1/dda/agendamento/listar', {
  empty: 'Não foi possível consultar seus agendamentos. Tente de novo.',
  read: ({ regras = [] }) => regras,
});

/** Whether the customer's limit for payments allows such a maximum. */
export const valid = obr.post<{ scheduliLimitValue: string }, { withinLimit?: boolean }>('v1/dda/agendamento/validarLimite', {
  empty: 'Não foi possível consultar seu limite. Tente de novo.',
});

/** A beneficiary has one rule: a new one takes the place of the former. */
export const saveRule = obr.post<SchedulingRule, SchedulingRule>('v1/dda/agendamento/gravar', { signed: true });
export const removeRule = obr.post<{ id?: number }, object>('v1/dda/agendamento/excluir', { signed: true, mayBeEmpty: true });
