import type { ContaKey } from '../account/operations';
import { AaiRestClient } from '../frame/AaiRestClient';

export interface Cliente {
  idCliente: string;
  /** "S": this phone may move money. */
  autorizado: string;
  nome: string;
  /** "pt-BR" */
  idioma: string;
  contas: ContaKey[];
}

export const getCliente = AaiRestClient.get<void, Cliente>('cliente');
