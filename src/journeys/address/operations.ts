import { gateway } from '@/core/request';
import type { Validity } from './postal-code';

/** What a postal code stands for. The street is empty where a whole town has one code. */
export interface FoundAddress extends Validity {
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
  /** The last one that is known already; 0 at first. */
  ultimoCep: string | number;
}

export interface State {
  siglaUf: string;
  nomeUf: string;
}

const { get, post } = gateway('cck');

/** By its eight digits. */
export const findAddress = get<{ cep: string }, FoundAddress>('v1/cadastro/buscarenderecoporcep');
export const findPostalCodes = post<PostalCodeQuery, { listaCeps?: FoundAddress[]; maisCeps?: 'S' | 'N' }>(
  'v1/cadastro/listarcepporendereco',
);

export const listStates = get<void, State[], { listaUF?: State[] }>('v1/cadastro/listaruf', {
  read: ({ listaUF }) => listaUF ?? [],
});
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
