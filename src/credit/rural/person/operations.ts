import { agro } from '../requests';

export interface Client {
  nomS?: string;
  /** The customer's number. */
  codS?: number;
  /** 1 for a person, 2 for a company. */
  codTipoS: number;
}
/** Finds a customer of the bank by CPF or CNPJ. */
export const requestGetClientInfo = agro.post<{ numeroCpfCnpj: string }, { saida?: { cliente?: Client[] } }>(
  'v1/clientes/consultar',
);
