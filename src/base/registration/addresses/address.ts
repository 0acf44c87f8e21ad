import { isYes } from '@/core/text';
import { PostalCode, postalCodeError, type Validity } from '@/journeys/address/postal-code';
import type { BankAddress } from './operations';

/** What the customer is doing with the address. */
export const Step = Object.freeze({
  EDIT_ADDRESS: 'EDIT_ADDRESS',
  DELETE_ADDRESS: 'DELETE_ADDRESS',
  ADD_ADDRESS: 'ADD_ADDRESS',
  REVALIDATE_ADDRESS: 'REVALIDATE_ADDRESS',
  UPLOAD_RECEIPT: 'UPLOAD_RECEIPT',
});
export type Step = keyof typeof Step;

/** States of an address at the bank. */
export const NotificationCode = Object.freeze({
  NORMAL: 0,
  OKAY: 1,
  PENDING: 2,
  REFUSED: 3,
  ANALYSIS: 4,
  RESEND: 5,
  OCCURRENCE_VALIDATE_ADDRESS: 57,
});

/** What the bank is waiting for. */
export const PendencyCode = Object.freeze({ ANALYSIS: 4, SEND_COMPROVANTE: 2, RESEND_COMPROVANTE: 5 });

export const asksForProof = (state?: number) =>
  state === PendencyCode.SEND_COMPROVANTE || state === PendencyCode.RESEND_COMPROVANTE;

interface Option {
  value: string | number;
  label: string;
}

/** An address while it is being edited. Some of its members may be missing. */
export interface FlowAddress {
  type: Option;
  /** The type of property of a home. For stored addresses only its code is known. */
  imovel?: Option;
  logradouro?: string;
  /** Number and complement. */
  numero?: string;
  bairro?: string;
  /** "Brasília - DF" */
  cidade?: string;
  correspondencia?: boolean;
  codMunicipio?: number;
  data?: string;
  timestampIdentificacaoRegistro?: string;
  numeroSequencialEndereco?: number;
  numeroProtocoloEntregaImagem?: number;
  timestampSolicitacaoAtualizacao?: string;
}

/** The town and the state of an address. */
export function placeOf({ cidade }: FlowAddress): { city: string; state: string } {
  const [, city = '', state = ''] = cidade?.match(/^(.*) - (.*)$/) ?? [];
  return { city, state };
}

/** Parameters of the screen for confirming an address. */
export interface Review {
  address: FlowAddress;
  CEP: string | null;
  /** Name of the type of address. */
  type: string;
  step: Step;
}

/** Formats "70040-010". Null if there is no postal code. */
export const formatZipCode = (code?: string | number | null): string | null => PostalCode.write(code) || null;

/** The error text for a postal code that was looked up. Undefined if it is valid. */
export const getErrorMessage = (found?: Validity | null): string | undefined =>
  postalCodeError(found) ? 'CEP inválido' : undefined;

export const toFlowAddress = (address: BankAddress): FlowAddress => ({
  type: { value: address.codigoTipoEndereco, label: address.textoTipoEndereco },
  imovel: address.codigoTipoPropriedade ? { value: address.codigoTipoPropriedade, label: '' } : undefined,
  logradouro: address.textoLogradouro,
  numero: address.textoComplemento,
  bairro: address.textoBairro,
  cidade: `${address.textoMunicipioEndereco} - ${address.siglaUf}`,
  correspondencia: isYes(address.indicadorCorrespondencia),
  codMunicipio: address.codigoMunicipioEndereco,
  data: address.dataInicioEndereco,
  timestampIdentificacaoRegistro: address.timestampIdentificacaoRegistro,
  numeroSequencialEndereco: address.numeroSequencialEndereco,
  numeroProtocoloEntregaImagem: address.numeroProtocoloEntregaImagem,
  timestampSolicitacaoAtualizacao: address.timestampSolicitacaoAtualizacao,
});

export const toReview = (address: BankAddress, step: Step): Review => ({
  address: toFlowAddress(address),
  CEP: formatZipCode(address.numeroCep),
  type: address.textoTipoEndereco,
  step,
});
