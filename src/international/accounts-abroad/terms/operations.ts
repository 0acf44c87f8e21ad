import { withMembers } from '@/core/request';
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
  contas?: (ContaKey & { nomeAgencia: string })[];
  /** Missing if there are none. */
  termos?: Termo[];
}

export const getCliente = AaiRestClient.get<void, Cliente>('cliente');
/** With our names for the customer's data. The bank may call them something else. */
export const customerIn: (told: Cliente) => Cliente = withMembers({
  idCliente: /^(id|codigo|numero)cliente/i,
  autorizado: /autorizad/i,
  nome: /^nome/i,
  email: /mail/i,
  telefone: /telefone|celular/i,
  endereco: /endereco(?!.*mail)/i,
});
const isAccountList = (value: unknown): value is NonNullable<Cliente['contas']> =>
  Array.isArray(value) && Boolean(value[0]?.siglaAgencia);
/** The customer's accounts. They are recognised by their branches, because the bank may call the list something else. */
export const accountsIn = (cliente: Cliente): NonNullable<Cliente['contas']> => Object.values(cliente).find(isAccountList) ?? [];

/** The text of the terms. The same path is used to accept them. */
export const getPDFTermoAceite = AaiRestClient.getFile<{ codigo: string }>('termoAcordo/{codigo}');
export const gravarAceiteTermoAceite = AaiRestClient.put<{ codigo: string }, void>('termoAcordo/{codigo}');
