import { gateway } from '@/core/request';
import { record } from '../record';

const imb = gateway('imb');

/** A person who takes out the loan together with the customer. Documents and phone numbers contain only digits. */
export const Proponent = record({
  cpf: ['cpf', ''],
  name: ['nome', ''],
  /** "S" for the customer. */
  main: ['indicadorPrincipal', ''],
  email: ['email', ''],
  phone: ['telefone', ''],
  /** The person who acts for this proponent, if any. */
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
  email?: string;
  telefone?: string;
  possuiProcurador: boolean;
}
export const updateProponent = imb.post<ProponentUpdate>('v1/propostas/proponentes/alterar', { mayBeEmpty: true });

export const removeProponent = imb.post<Key & { cpf: string }>('v1/propostas/proponentes/remover', { mayBeEmpty: true });

/** Lets the bank check the whole list. If it finds no problems, the phase is complete. */
export const hasOccurences = imb.post<Key, boolean, { existeOcorrencia: boolean }>('v1/propostas/proponentes/conferir', {
  changes: true,
  read: ({ existeOcorrencia }) => existeOcorrencia,
});
