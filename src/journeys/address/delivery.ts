import { capitalizeWithExceptions } from '@/core/text';

const TIPO_ENDERECO_PRINCIPAL = 1;

/** One of the customer's registered addresses. */
export interface DeliveryAddress {
  /** Positive for a real address. */
  codigoSequencialEndereco: number;
  codigoTipoEndereco?: number;
  textoLogradouro: string;
  textoComplemento?: string;
  textoBairro?: string;
  textoMunicipioEndereco?: string;
  siglaUf?: string;
}

/** Where something is sent: to an address, or to the customer's branch, which has no number. */
export interface Delivery extends Partial<DeliveryAddress> {
  descricaoEndereco?: string;
  title?: string;
  agencia?: true;
}

const BRANCH: Delivery = {
  title: 'Agência de relacionamento',
  textoLogradouro: 'Enviar para a agência de relacionamento',
  agencia: true,
};

const isMain = ({ codigoTipoEndereco }: Delivery) => codigoTipoEndereco === TIPO_ENDERECO_PRINCIPAL;

export const deliveriesOf = (addresses: DeliveryAddress[], { orBranch = false } = {}): Delivery[] => [
  ...addresses
    .filter(({ codigoSequencialEndereco }) => codigoSequencialEndereco > 0)
    .map((address) => ({ ...address, descricaoEndereco: isMain(address) ? 'Endereço principal' : '' })),
  ...(orBranch ? [BRANCH] : []),
];

/** What is chosen at first. Without a main address nothing is: the branch is never chosen for the customer. */
export const mainDelivery = (deliveries: Delivery[]) => deliveries.findLast(isMain);

/** The older systems write all in capitals. What has small letters was written by somebody, and keeps its abbreviations. */
export const formatAddress = (text = '') =>
  text === text.toUpperCase() ? capitalizeWithExceptions(text) : text[0].toUpperCase() + text.slice(1);

const joined = (texts: (string | undefined)[], by: string) => texts.filter(Boolean).join(by);

/** "Avenida Paulista, 1200" */
export const streetOf = ({ title, textoLogradouro, textoComplemento }: Delivery) =>
  title ?? joined([formatAddress(textoLogradouro), textoComplemento], ', ');

/** "Bela Vista, São Paulo/SP" */
export const placeOf = ({ textoBairro, textoMunicipioEndereco, siglaUf }: Delivery) =>
  joined([formatAddress(textoBairro), joined([formatAddress(textoMunicipioEndereco), siglaUf], '/')], ', ');

export const describeDelivery = (delivery: Delivery) => joined([streetOf(delivery), placeOf(delivery)], ', ');
