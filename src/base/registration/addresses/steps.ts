import type { KovError } from '@/core/errors';
import { PostalCode } from '@/journeys/address/postal-code';
import type { DocumentFile } from '@/journeys/documents/DocumentSlots';
import { type Creation, createOnce } from '@/journeys/task/createOnce';
import { resumable } from '@/journeys/task/resumable';
import { type FlowAddress, placeOf, type Review, type Step } from './address';
import {
  type AddressChange,
  type BankAddress,
  deleteAddress,
  findAddresses,
  requestProofProtocol,
  revalidateAddress,
  saveAddress,
  sendProof,
} from './operations';

const numberOf = ({ address }: Review) => ({ numeroSequencialEndereco: Number(address.numeroSequencialEndereco) });

export function toChange({ address, CEP }: Review): AddressChange {
  const { city, state } = placeOf(address);
  return {
    numeroSequencialEndereco: address.numeroSequencialEndereco,
    codigoTipoEndereco: Number(address.type.value),
    codigoTipoPropriedade: Number(address.imovel?.value) || undefined,
    textoLogradouro: address.logradouro ?? '',
    textoComplemento: address.numero ?? '',
    textoBairro: address.bairro ?? '',
    textoMunicipioEndereco: city,
    siglaUf: state,
    codigoMunicipioEndereco: Number(address.codMunicipio),
    numeroCep: PostalCode.digits(CEP),
    indicadorCorrespondencia: address.correspondencia ? 'S' : 'N',
    dataInicioEndereco: address.data?.replaceAll('/', '.'),
    timestampIdentificacaoRegistro: address.timestampIdentificacaoRegistro,
  };
}

/** How a new address is found again if the bank's answer gets lost. */
export function traceOf(review: Review): Pick<Creation<unknown, BankAddress>, 'key' | 'idOf' | 'isLike'> {
  const { codigoTipoEndereco, numeroCep, ...change } = toChange(review);
  return {
    key: ['address', codigoTipoEndereco, numeroCep, change],
    idOf: (address) => address.numeroSequencialEndereco,
    isLike: (address) => address.codigoTipoEndereco === codigoTipoEndereco && PostalCode.digits(address.numeroCep) === numeroCep,
  };
}

/** Texts and actions for each change that needs a signature. */
export const signedSteps = {
  ADD_ADDRESS: {
    title: 'Confira o novo endereço',
    button: 'Adicionar endereço',
    send: (review: Review, password: string) =>
      createOnce<Partial<BankAddress>, BankAddress>({
        ...traceOf(review),
        send: () => saveAddress(toChange(review), password),
        list: findAddresses,
        read: (address) => address,
      }),
  },
  EDIT_ADDRESS: {
    title: 'Confira as mudanças',
    button: 'Salvar endereço',
    send: (review: Review, password: string) => saveAddress(toChange(review), password),
  },
  REVALIDATE_ADDRESS: {
    title: 'Este endereço continua certo?',
    button: 'Confirmar endereço',
    send: (review: Review, password: string) => revalidateAddress(numberOf(review), password),
  },
  DELETE_ADDRESS: {
    title: 'Excluir este endereço?',
    button: 'Excluir endereço',
    send: (review: Review, password: string) => deleteAddress(numberOf(review), password),
  },
} satisfies Partial<Record<Step, object>>;

/** Uploads a proof of address. If that fails, the next attempt uses the same protocol, unless the bank has refused it. */
export async function uploadReceipt({ numeroSequencialEndereco = 0 }: FlowAddress, { base64, mimetype }: DocumentFile) {
  const chain = resumable(`COMPROVANTE_ENDERECO:${numeroSequencialEndereco}`);
  const nomeExtensao = mimetype.split('/')[1].replace('jpeg', 'jpg');
  const { numeroProtocoloEntregaImagem } = await chain.step(
    'protocol',
    () => requestProofProtocol({ numeroSequencialEndereco, nomeExtensao }),
    nomeExtensao,
  );
  await sendProof({ numeroProtocoloEntregaImagem, imagemBase64: base64 }).catch(async (error: KovError) => {
    if (error.code?.startsWith('4')) await chain.clear();
    throw error;
  });
  await chain.clear();
  return { numeroSequencialEndereco };
}
