/*
 * Answers the insurer's state, city and street requests from the sandbox's sample addresses.
 * States and cities are derived from those addresses, so each one offered has at least one address
 * behind it.
 */
import { addresses, STATE_NAMES, streetsLike } from '@/journeys/address/sandbox';
import { type Answer, answer } from '@/sandbox';
import * as auto from '../operations';

// The insurer's search for postcodes.

const CITY_PAGE = 2;

export const answers: Answer[] = [
  answer(auto.listUfRequest, () => {
    const states = [...new Set(addresses.map(({ siglaUf }) => siglaUf))].sort();
    return {
      dadosSaida: {
        listaSaida: states.map((siglaUf, place) => ({ codigoUf: place + 1, nomeUf: STATE_NAMES[siglaUf], siglaUf })),
      },
    };
  }),
  answer(auto.listMunicipiosRequest, ({ body: { siglaUf, nmMun } }) => {
    const here = addresses.filter((each) => each.siglaUf === siglaUf);
    // Several addresses share a city, so the map keeps one entry per name. Sorting must come
    // before the cut, because the next page is found by comparing names.
    const cities = [...new Map(here.map((each) => [each.textoMunicipioEndereco, each.codigoMunicipio]))].sort();
    const from = cities.filter(([name]) => name >= nmMun);
    // With cities A, B and C, the first page holds A and B and names C as the next. The second
    // holds C and one blank entry, with a count of 1.
    const page = from.slice(0, CITY_PAGE).map(([name, cdMun]) => ({ cdMun, nmMun: name }));
    return {
      controle: { qtRegistros: page.length },
      saida: { sai: [...page, ...Array(CITY_PAGE - page.length).fill({ cdMun: 0, nmMun: '' })] },
      entradaRechamada: { rechamada: { eo304NmMun: from.at(CITY_PAGE)?.[0] ?? 'ZZ' } },
    };
  }),
  answer(auto.listStreets, ({ body }) => ({
    listaLogradouro: streetsLike(body.codigoMunicipio, body.nomeLogradouro).map((each, place) => ({
      numeroLogradouroResposta: String(place + 1),
      nomeLogradouro: each.textoLogradouro || each.textoMunicipioEndereco,
      nomeBairro: each.textoBairro,
      numeroCep: each.numeroCep,
    })),
  })),
];
