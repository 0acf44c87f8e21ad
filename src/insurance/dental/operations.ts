/*
 * Declares the calls to the dental company as typed functions, each made from a path and a few
 * options. Where an answer wraps a list in an object, the read option unpacks it, so callers get
 * an array even when the list is left out. Changes to a proposal before the signature are marked
 * as drafts. Signing uses the same path as saving, but with different options.
 */
import { dentalSystem, relationshipSystem } from '../kit/systems';
import type { mapCepAddress } from './address';
import type {
  DentalAddress,
  DentalClient,
  DentalCoverage,
  DentalPerson,
  DentalPlan,
  FoundPlace,
  ListedProposal,
  Parameter,
  Parcel,
  Quotation,
} from './records';

const { get, post } = dentalSystem;
/**
 * Shared by the calls that change an unsigned proposal: saving it, and saving or deleting a
 * person. Signing and saving an address don't use it.
 */
const draft = { changes: 'draft' } as const;

/**
 * The default only replaces a list that is undefined, so an answer without plans reads as an empty
 * array.
 */
export const listPlans = get<void, DentalPlan[], { listaPlano?: DentalPlan[] }>('v1/listar-planos', {
  read: ({ listaPlano = [] }) => listaPlano,
});
export const listPlanCoverages = get<
  Pick<DentalPlan, 'codigoProduto' | 'codigoModalidade' | 'codigoItemComercializacaoLista'>,
  DentalCoverage[],
  { listaCobertura?: DentalCoverage[] }
>('v1/listar-coberturas-plano', { read: ({ listaCobertura = [] }) => listaCobertura });
/**
 * These parameters come from the relationship system, not from the dental one. The group becomes
 * part of the path.
 */
export const listParamsByGroup = relationshipSystem.get<{ group: string }, Parameter[], { listaParametro?: Parameter[] }>(
  'v1/listar-parametros-grupo/{group}',
  { read: ({ listaParametro = [] }) => listaParametro },
);

/** Returns the proposals that can still be signed, or all of them. */
export const listProposals = get<{ indicadorEmAberto: boolean }, ListedProposal[], { listaProposta?: ListedProposal[] }>(
  'v1/listar-propostas',
  {
    read: ({ listaProposta = [] }) => listaProposta,
  },
);
export const getClientProposal = get<{ numeroCotacao: number }, Quotation>('v1/consultar-proposta/{numeroCotacao}');
export const saveProposal = post<Quotation>('v1/salvar-proposta', { ...draft, mayBeEmpty: true });
/**
 * Not exported, so a signature has to go through signProposal. Its pattern needs one more
 * character after the zeros: '0012' becomes '12', and '0000' becomes '0' instead of an empty text.
 */
const signedProposal = post<Quotation>('v1/salvar-proposta', { signed: true, mayBeEmpty: true });
/**
 * With the password, saving the proposal signs the contract. The dental company reads the password as a number, so it expects no
 * leading zeros.
 */
export const signProposal = (quotation: Quotation, password: string) =>
  signedProposal(quotation, password.replace(/^0+(?=.)/, ''));
export const getParcelOnSpot = get<{ numeroCotacao: number }, Parcel>('v1/consultar-parcela-vista/{numeroCotacao}');

interface OnProposal {
  numeroCotacao: number;
}

export const listBeneficiaryByProposal = get<OnProposal, DentalPerson[], { listaBeneficiario?: DentalPerson[] }>(
  'v1/listar-beneficiarios/{numeroCotacao}',
  {
    read: ({ listaBeneficiario = [] }) => listaBeneficiario,
  },
);
/**
 * Serves both new and changed persons. BeneficiaryFormScreen leaves numeroMci undefined for
 * someone who isn't recorded yet.
 */
export const saveBeneficiary = post<OnProposal & DentalPerson>('v1/salvar-beneficiario', draft);
export const deleteBeneficiary = post<OnProposal & DentalPerson>('v1/excluir-beneficiario', draft);

export const getClientDetais = get<void, DentalClient>('v1/consultar-cliente');
type DentalPhone = { numeroDdd: number; numeroTelefone: number };
export const listPhones = get<void, DentalPhone[], { listaTelefone?: DentalPhone[] }>('v1/listar-telefones-cliente', {
  read: ({ listaTelefone = [] }) => listaTelefone,
});
export const listEmails = get<void, { textoEmail: string }[], { listaEmail?: { textoEmail: string }[] }>(
  'v1/listar-emails-cliente',
  { read: ({ listaEmail = [] }) => listaEmail },
);
export const listAddresses = get<void, DentalAddress[], { listaEndereco?: DentalAddress[] }>('v1/listar-enderecos-cliente', {
  read: ({ listaEndereco = [] }) => listaEndereco,
});
/**
 * The request's type follows whatever mapCepAddress returns, so changing that function also
 * changes what is sent here. The address number in the answer is optional, and callers must handle
 * its absence.
 */
export const saveAddress = post<ReturnType<typeof mapCepAddress>, { numeroSequencialEndereco?: number }>(
  'v1/salvar-endereco-cliente',
  { changes: true },
);
/** Without a town, the postal code is unknown. */
export const getAddressByZipCode = get<{ cep: string }, FoundPlace, { saida?: Partial<FoundPlace> }>(
  'v1/consultar-dados-localizacao-cep/{cep}',
  { read: ({ saida }) => ({ cdMun: 0, nmMun: '', sgUf: '', ...saida }) },
);
