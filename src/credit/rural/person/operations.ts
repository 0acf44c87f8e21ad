import { query } from '../requests';

export interface Client {
  nomS?: string;
  /** The customer number. */
  codS?: number;
  /** 1: a person, 2: a company. */
  codTipoS: number;
}
/** Whom the bank knows by a CPF or CNPJ. */
export const requestGetClientInfo = query<{ numeroCpfCnpj: string }, { saida?: { cliente?: Client[] } }>('clientes/consultar');
