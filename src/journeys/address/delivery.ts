import { capitalizeTyped, capitalizeWithExceptions } from '@/core/text';

export const TIPO_ENDERECO_PRINCIPAL = 1;

/** One of the customer's registered addresses. */
export interface DeliveryAddress {
  /** Positive for real addresses. The branch has none. */
  codigoSequencialEndereco: number;
  codigoTipoEndereco?: number;
  textoLogradouro: string;
  textoComplemento?: string;
  textoBairro?: string;
  textoMunicipioEndereco?: string;
  siglaUf?: string;
}

/** Where something is sent: one of the customer's addresses, or the branch, which has no number. */
export interface Delivery extends Partial<DeliveryAddress> {
  descricaoEndereco?: string;
  title?: string;
  agencia?: true;
}

const isMain = ({ codigoTipoEndereco }: Delivery) => codigoTipoEndereco === TIPO_ENDERECO_PRINCIPAL;

export const deliveriesOf = (addresses: DeliveryAddress[]): Delivery[] =>
  addresses
    .filter(({ codigoSequencialEndereco }) => codigoSequencialEndereco > 0)
    .map((address) => ({ ...address, descricaoEndereco: isMain(address) ? 'Endereço principal' : '' }));

/** The initial choice. */
export const mainDelivery = (deliveries: Delivery[]) => deliveries.findLast(isMain);

/**
 * Older systems send everything in capitals. A text with lower case letters was typed by somebody, so its abbreviations are kept.
 */
export const formatAddress = (text = '') =>
  text === text.toUpperCase() ? capitalizeWithExceptions(text) : capitalizeTyped(text);

const joined = (texts: (string | undefined)[], by: string) => texts.filter(Boolean).join(by);

/** "Avenida Paulista, 1200" */
export const streetOf = ({ title, textoLogradouro, textoComplemento }: Delivery) =>
  title ?? joined([formatAddress(textoLogradouro), textoComplemento], ', ');

/** "Bela Vista, São Paulo/SP" */
export const placeOf = ({ textoBairro, textoMunicipioEndereco, siglaUf }: Delivery) =>
  joined([formatAddress(textoBairro), joined([formatAddress(textoMunicipioEndereco), siglaUf], '/')], ', ');

export const describeDelivery = (delivery: Delivery) => joined([streetOf(delivery), placeOf(delivery)], ', ');
