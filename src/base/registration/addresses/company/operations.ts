/*
 * Declares the requests for a company's addresses, their refusal notes and the permission to send
 * documents. Listing, registering, updating and removing share one path and differ in their
 * method. Updating and removing also identify the stored address and the version that was read.
 */
import { gateway } from '@/core/request';
import { isNo } from '@/core/text';
import type { BankAddress } from '../operations';

export interface AddressRequest {
  codigoTipoEndereco: number;
  codigoTipoPropriedade?: number;
  indicadorCorrespondencia?: 'S' | 'N';
  numeroCep: string;
  textoLogradouro: string;
  textoBairro: string;
  textoComplemento: string;
  dataInicioEndereco?: string;
  /**
   * Stored addresses call this codigoMunicipioEndereco, so a request can't be made by copying one.
   */
  codigoMunicipio: number;
}

/** Identifies an address, with the version that the customer has seen. */
interface StoredAddress {
  numeroSequencialEnderecoCliente: number;
  timestampEnderecoValidar?: string;
}

export interface AddressAnswer {
  /**
   * "S" or "N". The members below are optional, and readAnswer treats missing ones as no
   * occurrences.
   */
  pendenciaComprovante: string;
  quantidadeOcorrencia?: number;
  listaOcorrencia?: { codigoOcorrencia: number; textoOcorrencia?: string }[];
}

const mci = gateway('mci');

export const getAddressList = mci.get<void, BankAddress[], { listaEnderecos?: BankAddress[] }>('v1/pj/enderecos', {
  // Unwraps the list, so callers get an array even if the answer has none.
  read: ({ listaEnderecos = [] }) => listaEnderecos,
});
/**
 * Shared by the three requests that change addresses, so an option added here affects all of them.
 */
const changing = { mayBeEmpty: true };
export const registerAddress = mci.post<AddressRequest, AddressAnswer>('v1/pj/enderecos', changing);
export const updateAddress = mci.put<AddressRequest & StoredAddress, AddressAnswer>('v1/pj/enderecos', changing);
export const removeAddress = mci.delete<StoredAddress, object>('v1/pj/enderecos', changing);

export const getRefusalNotesList = mci.get<{ protocolNumber: number }, { listaOcorrencia?: { textoOcorrencia: string }[] }>(
  'v1/pj/documentos/{protocolNumber}/ocorrencias',
);

/** Not every user of a company may send documents. Only a clear no counts, because the bank checks this again. */
export const hasSendDocumentPermission = mci.get<void, boolean, { indicadorPermissao: string }>('v1/pj/documentos/permissao', {
  read: ({ indicadorPermissao }) => !isNo(indicadorPermissao),
});
