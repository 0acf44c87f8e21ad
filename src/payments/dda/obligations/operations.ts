import { obr } from '../shared/operations';

export interface Obligation {
  id: number;
  typePerson?: string;
  beneficiaryName: string;
  nameState: string;
  /** "R$ 480,00" */
  documentValue: string;
  idServiceNumber: number;
  originSystem: string;
  linhaDigitavel: string;
}

export interface ObligationGroup {
  nameGroup: string;
  list: Obligation[];
}

/** Empty texts are ignored. */
export interface ObligationFilter {
  situation: string;
  beneficiaryCnpj: string;
  acceptedIndicator: string;
  /** Dates only count if `isPeriodFilter` is "S". Otherwise the bank returns the month in `yearHeader`, such as "mai/26". */
  initialDate: string;
  endDate: string;
  eletronicAgent: string;
  isPeriodFilter: string;
  yearHeader: string;
}

export const getListPayerObligation = obr.post<
  ObligationFilter,
  { payerObligationList?: ObligationGroup[]; resultLength?: number }
>('v1/dda/obrigacoespagador/listar', {
  empty: 'Não foi possível consultar seus boletos. Tente de novo.',
});
