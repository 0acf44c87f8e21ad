/*
 * Plays the bank's part for the address operations. One small table of postal codes feeds
 * everything: lookups by code, the paged search by street, and the lists of states, towns and
 * districts, so that a place chosen from the lists can also be found by the search. The answers
 * keep nothing between requests; a further page depends only on the `ultimoCep` that is sent.
 */
import { withoutAccents } from '@/core/text';
import { ADDRESS_TYPES, ANY, answerAnyone, refuse } from '@/sandbox';
import {
  type FoundAddress,
  findAddress,
  findPostalCodes,
  listAddressTypes,
  listCounties,
  listDistricts,
  listProperties,
  listStates,
} from './operations';

/**
 * The last day is given only where it differs from the default in `addresses`, as for the expired
 * code in Campinas.
 */
type Row = [cep: number, street: string, district: string, county: string, code: number, state: string, lastDay?: string];

// As numbers, like on the real server. So codes of São Paulo have lost their leading zero.
const rows: Row[] = [
  [70040010, 'Setor Bancário Sul Quadra 1', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [70297400, 'SQS 116 Bloco A', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [70297410, 'SQS 116 Bloco B', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [70297420, 'SQS 116 Bloco C', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [70297430, 'SQS 116 Bloco D', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [70385530, 'CLS 112 Bloco C', 'Asa Sul', 'Brasília', 5300108, 'DF'],
  [71200100, 'Avenida dos Ipês Amarelos do Planalto Central', 'Guará', 'Brasília', 5300108, 'DF'],
  [71908540, 'Rua 12 Norte', 'Águas Claras', 'Brasília', 5300108, 'DF'],
  [70770100, 'CLN 303 Bloco A', 'Asa Norte', 'Brasília', 5300108, 'DF'],
  [1310100, 'Avenida Paulista', 'Bela Vista', 'São Paulo', 3550308, 'SP'],
  [5409000, 'Rua Cardeal Arcoverde', 'Pinheiros', 'São Paulo', 3550308, 'SP'],
  [13010001, 'Rua Barão de Jaguara', 'Centro', 'Campinas', 3509502, 'SP', '31.12.2019'],
  [37590000, '', '', 'Jacutinga', 3134905, 'MG'],
  [75900000, '', '', 'Rio Verde', 5218805, 'GO'],
];
/**
 * Needs an entry for each state in `rows`, or `listStates` would answer without a name. In
 * capitals, which `places` turns into normal writing.
 */
export const STATE_NAMES: Record<string, string> = { DF: 'DISTRITO FEDERAL', GO: 'GOIÁS', MG: 'MINAS GERAIS', SP: 'SÃO PAULO' };
/**
 * Small enough that the four blocks of SQS 116 need a second page.
 */
const PAGE = 3;

export const OWNERSHIP = ['Próprio', 'Alugado', 'Financiado', 'De familiares'].map((name, place) => ({
  codigoTipoPropriedade: place + 1,
  textoTipoPropriedade: name,
}));

export const addresses = rows.map(([numeroCep, street, district, county, codigoMunicipio, siglaUf, lastDay = '31.12.2099']) => {
  const place = { textoMunicipioEndereco: county, codigoMunicipio, siglaUf };
  const validity = { dataInicioValidade: '01.01.2001', dataFimValidade: lastDay };
  return { numeroCep, textoLogradouro: street, textoBairro: district, ...place, ...validity } satisfies FoundAddress;
});

/**
 * Sorts by character codes, so accented capitals come last: the districts of Brasília are Asa
 * Norte, Asa Sul, Guará, Águas Claras.
 */
const unique = <T>(values: T[]) => [...new Set(values)].sort();
const plain = (text: string) => withoutAccents(text).toUpperCase();

/** Every town has a centre and farms around it, even if the sandbox knows no street there. */
export function districtsOf(county: number): string[] {
  // Rows without a district don't count. Jacutinga has only such a row, so it gets the two general
  // districts.
  const here = addresses.filter(({ codigoMunicipio, textoBairro }) => codigoMunicipio === county && textoBairro);
  return here.length > 0 ? unique(here.map(({ textoBairro }) => textoBairro)) : ['Centro', 'Zona rural'];
}

export function addressAt(cep: string) {
  // Compared as numbers, because "01310100" and the row's 1310100 differ as text.
  const found = addresses.find(({ numeroCep }) => numeroCep === Number(cep));
  // With this code `PostalCodeSearch` recognizes an unknown street, and here it stands for an
  // unknown postal code.
  if (!found) throw refuse(422, 'CEP inválido', { errorCode: 'ARGSO003' });
  return found;
}

/** The addresses of a town whose street contains this text, with or without its accents. */
export const streetsLike = (county: number, street: string) =>
  addresses.filter(
    ({ codigoMunicipio, textoLogradouro }) => codigoMunicipio === county && plain(textoLogradouro).includes(plain(street)),
  );

export const answers = [
  answerAnyone(findAddress, ({ body }) => addressAt(body.cep)),
  answerAnyone(
    findPostalCodes,
    ({ body }) => {
      // Refuses lower case letters, so a caller that forgets to convert the street is noticed in
      // the sandbox.
      if (body.nomeLogradouro !== body.nomeLogradouro.toUpperCase()) throw refuse(400, 'Requisição inválida: nomeLogradouro');
      const fitting = streetsLike(body.codigoMunicipio, body.nomeLogradouro).filter(
        ({ textoBairro }) => !body.nomeBairro || textoBairro === body.nomeBairro,
      );
      // Starts after the last code already shown. For "SQS 116", `ultimoCep` 0 isn't found, so -1
      // + 1 gives 0: three blocks and "S", as 4 > 3. Then 70297420 is at place 2, so the page
      // starts at 3 with the last block and "N". An `ultimoCep` that isn't among the results
      // starts from the beginning again.
      const next = fitting.findIndex(({ numeroCep }) => numeroCep === Number(body.ultimoCep)) + 1;
      return {
        listaCeps: fitting.slice(next, next + PAGE),
        maisCeps: fitting.length > next + PAGE ? ('S' as const) : ('N' as const),
      };
    },
    { fields: { siglaUF: ANY, codigoMunicipio: ANY, nomeBairro: ANY, nomeLogradouro: ANY, ultimoCep: ANY } },
  ),
  answerAnyone(listAddressTypes, () => ({ listaTipos: ADDRESS_TYPES })),
  answerAnyone(listProperties, () => ({ listaTipos: OWNERSHIP })),
  answerAnyone(listStates, () => ({
    listaUF: unique(addresses.map(({ siglaUf }) => siglaUf)).map((siglaUf) => ({ siglaUf, nomeUf: STATE_NAMES[siglaUf] })),
  })),
  answerAnyone(listCounties, ({ body }) => {
    const here = addresses.filter(({ siglaUf }) => siglaUf === body.siglaUF);
    // Several rows share a town, and the map keeps one entry for each name, so Brasília is listed
    // once.
    const codes = new Map(here.map(({ textoMunicipioEndereco, codigoMunicipio }) => [textoMunicipioEndereco, codigoMunicipio]));
    const found = [...codes].map(([nomeMunicipio, codigoMunicipio]) => ({ nomeMunicipio, codigoMunicipio }));
    return { listaMunicipios: found };
  }),
  answerAnyone(
    listDistricts,
    ({ body }) => ({ listaBairros: districtsOf(Number(body.codigoMunicipio)).map((nomeBairro) => ({ nomeBairro })) }),
    { fields: { codigoMunicipio: ANY, codigoBairro: '0' } },
  ),
];
