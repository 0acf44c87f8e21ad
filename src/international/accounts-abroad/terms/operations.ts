import type { ContaKey } from '../account/operations';
import { AaiRestClient } from '../frame/AaiRestClient';

export interface Termo {
  codigo: string;
  titulo: string;
  aceito: boolean;
}

export interface Cliente {
  idCliente: string;
  /** "S" if this phone is authorised for transactions. */
  autorizado: string;
  nome: string;
  email: string;
  telefone: string;
  endereco: string;
  /** "pt-BR" */
  idioma: string;
  contas: (ContaKey & { nomeAgencia: string })[];
  termos?: Termo[];
}

export const getCliente = AaiRestClient.get<void, Cliente>('cliente');
/** The text of the terms. The same path is used to accept them. */
export const getPDFTermoAceite = AaiRestClient.getFile<{ codigo: string }>('termoAcordo/{codigo}');
export const gravarAceiteTermoAceite = AaiRestClient.put<{ codigo: string }, void>('termoAcordo/{codigo}');
