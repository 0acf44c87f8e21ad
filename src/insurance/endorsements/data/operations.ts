import type { FoundAddress } from '@/journeys/address/operations';
import { policySystem } from '../../kit/systems';
import { changePolicy, type PolicyKey } from '../operations';

/** The lists of contact details for a policy. */
export const TypeList = { listAddress: 'listAddress', listEmail: 'listEmails', listPhone: 'listPhone' } as const;
export type ListType = (typeof TypeList)[keyof typeof TypeList];

/** An entry of a list. The fields depend on the type. */
export interface PolicyContact {
  id: number;
  email?: string;
  telefone?: string;
  cep?: string;
  logradouro?: string;
  numero?: string;
  complemento?: string;
  bairro?: string;
  cidade?: string;
  uf?: string;
  codMunicipio?: number;
}

export interface PolicyPayment {
  codigoFormaPagamento: number;
  descricao: string;
}

export interface RegistrationData {
  listas: { tipo: ListType; titulo: string; itens?: PolicyContact[] }[];
  /** How the premium is paid. Only for business insurance. */
  pagamento?: PolicyPayment;
}

type Versioned = PolicyKey & { version: string };
type Change = Partial<PolicyContact>;

export const fetchRegistrationData = policySystem.get<Versioned, RegistrationData>(
  '{version}/endossos/{product}/{proposalId}/cadastral',
);
/** `field` is "email", "telefone" or "endereco". */
export const updateRegistrationData = changePolicy<Versioned & { field: string } & Change>(
  '{version}/endossos/{product}/{proposalId}/cadastral/{field}',
);

// Life insurance has separate paths.
const lifeChange = (field: string) => changePolicy<{ proposalId: number } & Change>(`v1/endossos/{proposalId}/${field}`);
export const updateEndorsementEmail = lifeChange('email');
export const updateEndorsementPhone = lifeChange('telefone');
export const updateEndorsementAddress = lifeChange('endereco');

interface WireAddress {
  logradouro: string;
  bairro: string;
  cidade: string;
  uf: string;
  codMunicipio: number;
}

/** Finds an address by its postcode, only digits. */
export const fetchAddressByZipCode = policySystem.get<{ cep: string }, Omit<FoundAddress, 'numeroCep'>, WireAddress>(
  'v1/endossos/enderecos/{cep}',
  {
    read: ({ logradouro, bairro, cidade, uf, codMunicipio }) => ({
      textoLogradouro: logradouro,
      textoBairro: bairro,
      textoMunicipioEndereco: cidade,
      siglaUf: uf,
      codigoMunicipio: codMunicipio,
    }),
  },
);
