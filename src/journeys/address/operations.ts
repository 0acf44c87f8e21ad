import { KovError } from '@/core/errors';
import { lasting } from '@/core/query';
import { gateway, hasContent, mayFindNothing } from '@/core/request';
import { postalCodeError, type Validity } from './postal-code';

/** The address of a postal code. In small towns one code covers all streets, and then the street is empty. */
export interface FoundAddress extends Validity {
  /** Without its leading zeros if it's a number. */
  numeroCep: string | number;
  textoLogradouro: string;
  textoComplemento?: string;
  textoBairro: string;
  textoMunicipioEndereco: string;
  codigoMunicipio: number;
  siglaUf: string;
}

export interface PostalCodeQuery {
  siglaUF: string;
  codigoMunicipio: number;
  nomeBairro: string;
  /** In capitals. */
  nomeLogradouro: string;
  /** The last postal code of the previous page, 0 for the first page. */
  ultimoCep: FoundAddress['numeroCep'];
}

export interface State {
  siglaUf: string;
  nomeUf: string;
}

const { get, post } = gateway('cck');

/** Eight digits. The bank refuses a postal code that doesn't exist, or answers nothing about it. */
export const findAddress = get<{ cep: string }, FoundAddress>('v1/cadastro/buscarenderecoporcep', {
  ...mayFindNothing,
  read(found) {
    if (!hasContent(found)) throw new KovError(postalCodeError(), { nothingDone: true });
    return found;
  },
});
export const findPostalCodes = post<PostalCodeQuery, { listaCeps?: FoundAddress[]; maisCeps?: string }>(
  'v1/cadastro/listarcepporendereco',
);

export const listStates = lasting(
  get<void, State[], { listaUF?: State[] }>('v1/cadastro/listaruf', { read: ({ listaUF = [] }) => listaUF }),
);
export const listCounties = get<
  { siglaUF: string },
  { cdMun: number; nmMun: string }[],
  { listaMunicipios?: { codigoMunicipio: number; nomeMunicipio: string }[] }
>('v1/cadastro/listarmunicipios', {
  read: ({ listaMunicipios = [] }) =>
    listaMunicipios.map(({ codigoMunicipio, nomeMunicipio }) => ({ cdMun: codigoMunicipio, nmMun: nomeMunicipio })),
});
export const listDistricts = get<
  { codigoMunicipio: string; codigoBairro: number },
  { nomeBairroComplemento: string }[],
  { listaBairros?: { nomeBairro: string }[] }
>('v1/cadastro/listarbairros', {
  read: ({ listaBairros = [] }) => listaBairros.map(({ nomeBairro }) => ({ nomeBairroComplemento: nomeBairro })),
});
export const listAddressTypes = get<void, { listaTipos?: { codigoTipoEndereco: number; textoDescricaoTipoEndereco: string }[] }>(
  'v1/cadastro/listartiposendereco',
);
export const listProperties = get<void, { listaTipos?: { codigoTipoPropriedade: number; textoTipoPropriedade: string }[] }>(
  'v1/cadastro/listartipospropriedade',
);
