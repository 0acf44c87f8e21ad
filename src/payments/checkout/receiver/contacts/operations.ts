import { gateway, having, mayFindNothing } from '@/core/request';

export interface ContactAddress {
  sequencialEndereco: number;
  logradouro: string;
  complemento?: string;
  bairro: string;
  municipio: string;
  uf: string;
  cep: number | string;
}

/** The missing one of the two documents is absent or 0. */
export interface Contact {
  codigoPessoa: number;
  nome: string;
  nomePreferencial?: string;
  cpf?: number;
  cnpj?: number;
  emails?: { listaEmails?: { textoEmail: string }[] };
  telefones?: { listaTelefones?: { ddd: number | string; numeroTelefone: number | string }[] };
  enderecos?: { listaEnderecos?: ContactAddress[] };
}

export interface ContactEntry {
  codigoPessoa: number;
  nome?: string;
}

/** Part of the error message or its code if no contact has this document. */
export const CONTACT_NOT_FOUND = '003-301';

const { post } = gateway('cck');

export const getContactList = post<
  { numeroOrdemContinuacao: number },
  { listaPessoas?: ContactEntry[]; numeroOrdemContinuacao?: number; maisPessoas?: 'S' | 'N' }
>('v1/contato/listar');
export const getContactInfo = post<{ codigoPessoa: number }, Contact>('v1/contato/detalhar', {
  empty: 'Não encontramos este contato.',
});
export const getContactExistsCpf = post<{ cpf: number }, { codigoPessoa?: number }>('v1/contato/consultarPorCpf', mayFindNothing);
export const getContactExistsCnpj = post<{ cnpj: number }, { codigoPessoa?: number }>(
  'v1/contato/consultarPorCnpj',
  mayFindNothing,
);

/** The name registered for a CPF or CNPJ, if there is one. */
export const getDocumentName = post<{ cpfCnpj: string }, { nome?: string }>('v1/contato/consultarNome');
export const addContact = post<Omit<Contact, 'codigoPessoa'>, { codigoPessoa: number }>('v1/contato/incluir', {
  changes: true,
  ...having('codigoPessoa', 'Não foi possível confirmar o cadastro do contato.'),
});
