import { Money } from '@/core/text';
import type { FinancingOperation } from '../financings/operations';

/** How the money from the fund (FGTS) is used for the loan. */
export const purposes = { AMORTIZE: 1, SETTLE: 4 } as const;

export const CIVIL_STATES = {
  MARRIED: 'Casado',
  SINGLE: 'Solteiro',
  OTHER: 'Outro',
  DIVORCED: 'Divorciado',
  WIDOWED: 'Viuvo',
} as const;

export const PROPERTY_REGIME = {
  TOTAL: 'Comunhão total de bens',
  PARTIAL: 'Comunhão parcial de bens',
  TOTAL_SEPARATION: 'Separação total de bens',
} as const;

/** Amounts are already formatted. */
export interface FgtsAccount {
  fgtsAccountCode: string;
  employer: string;
  balance: string;
  /** The amount taken from this account. */
  financeValue: string;
}

/** Dates are "DD/MM/YYYY", or "" if there is none. */
export interface MaritalData {
  civilState: string;
  marryDate: string;
  haveStableUnion: boolean;
  stableUnionDate: string;
  propertyRegime: string;
}

/** The bank's answer to the request. */
export interface Registration {
  numeroPropostaFgts: number;
}

export interface FgtsDraft extends MaritalData {
  option: number;
  operationData: FinancingOperation;
  accountList: FgtsAccount[];
  registered?: Registration;
}

export const newDraft = (operationData: FinancingOperation, option: number): FgtsDraft => ({
  option,
  operationData,
  civilState: '',
  marryDate: '',
  haveStableUnion: false,
  stableUnionDate: '',
  propertyRegime: '',
  accountList: [],
});

/** Error messages by field, for everything that is still missing. */
export function maritalProblems(data: MaritalData): Partial<Record<keyof MaritalData, string>> {
  const { civilState, marryDate, haveStableUnion, stableUnionDate, propertyRegime } = data;
  const regime = propertyRegime ? {} : { propertyRegime: 'Escolha o regime de bens.' };
  if (!civilState) return { civilState: 'Escolha seu estado civil.' };
  if (civilState === CIVIL_STATES.MARRIED) return { ...regime, ...(!marryDate && { marryDate: 'Informe a data do casamento.' }) };
  if (!haveStableUnion) return {};
  return stableUnionDate ? regime : { stableUnionDate: 'Informe a data da união.' };
}

/** Clears fields that belong to an earlier choice. */
export function maritalDataOf(data: MaritalData): MaritalData {
  const isMarried = data.civilState === CIVIL_STATES.MARRIED;
  const haveStableUnion = !isMarried && data.haveStableUnion;
  return {
    civilState: data.civilState,
    haveStableUnion,
    marryDate: isMarried ? data.marryDate : '',
    stableUnionDate: haveStableUnion ? data.stableUnionDate : '',
    propertyRegime: isMarried || haveStableUnion ? data.propertyRegime : '',
  };
}

export const totalOf = (accounts: FgtsAccount[]) => Money.sum(accounts.map(({ financeValue }) => Money.cents(financeValue)));

const usedAccounts = (accounts: FgtsAccount[]) => accounts.filter(({ financeValue }) => Money.cents(financeValue) > 0);

/** Sends the whole draft, with calculated values replacing those of the same name. */
export const amortizationOf = ({ registered: _, ...draft }: FgtsDraft) => ({
  ...draft,
  numeroOperacao: draft.operationData.operationSystemNumber,
  finalidade: draft.option,
  listaSaqueConta: usedAccounts(draft.accountList).map((account) => ({
    ...account,
    numeroConta: account.fgtsAccountCode,
    valorConta: Money.decimal(Money.cents(account.financeValue)),
  })),
});
export type AmortizationRequest = ReturnType<typeof amortizationOf>;

/** The confirmation repeats the whole request, with everything that the bank has answered to it. */
export const confirmationOf = (draft: FgtsDraft) => ({ ...amortizationOf(draft), ...(draft.registered as Registration) });
