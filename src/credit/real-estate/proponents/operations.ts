import { gateway } from '@/core/request';
import { record } from '../record';

const imb = gateway('imb');

/** Somebody who takes the loan together with the customer. Documents and phones are digits only. */
export const Proponent = record({
  cpf: ['cpf', ''],
  name: ['nome', ''],
  /** "S": the customer. */
  main: ['indicadorPrincipal', ''],
  email: ['email', ''],
  phone: ['telefone', ''],
  /** Who acts for this person, if anybody does. */
  attorneyCPF: ['cpfProcurador', ''],
});
export type Proponent = ReturnType<typeof Proponent>;
type ProponentEntry = NonNullable<Parameters<typeof Proponent>[0]>;

interface Key {
  numeroProposta: string;
}

export const getProponentsList = imb.post<Key, Proponent[], { listaProponentes?: ProponentEntry[] }>(
  'v1/propostas/proponentes/listar',
  { read: ({ listaProponentes = [] }) => listaProponentes.map(Proponent) },
);

export const includeProponent = imb.post<Key & Record<'cpf' | 'nome' | 'email' | 'telefone', string>>(
  'v1/propostas/proponentes/incluir',
  { mayBeEmpty: true },
);

export interface ProponentUpdate extends Key {
  cpf: string;
  cpfProcurador: string;
  email: string;
  telefone: string;
  possuiProcurador: boolean;
}
export const updateProponent = imb.post<ProponentUpdate>('v1/propostas/proponentes/alterar', { mayBeEmpty: true });

export const removeProponent = imb.post<Key & { cpf: string }>('v1/propostas/proponentes/remover', { mayBeEmpty: true });

/** Has the bank look at the whole list. Without occurrences the phase is completed. */
export const hasOccurences = imb.post<Key, boolean, { existeOcorrencia?: boolean }>('v1/propostas/proponentes/conferir', {
  changes: true,
  read: ({ existeOcorrencia }) => existeOcorrencia === true,
});
