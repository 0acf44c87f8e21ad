/*
 * Supplies the insurer's states, cities and streets for finding an address. The city loader takes
 * the code of a state, so a state has to be chosen first, and the street search needs both
 * choices. City pages are requested by the name at which the next one starts, then merged into one
 * list without blanks or repeated codes.
 */
import { allPages } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { listMunicipiosRequest, listStreets, listUfRequest } from '../operations';

/** All cities of a state. The last page is the one that isn't full. */
export async function listCities(siglaUf: string) {
  const pages = await allPages(async (nmMun: string | undefined = '') => {
    const { controle, saida, entradaRechamada } = await listMunicipiosRequest({ siglaUf, nmMun });
    const records = saida.sai;
    // Without a count, the page is taken as full, and paging then goes on for as long as the
    // answer names a next city.
    const isFull = (controle?.qtRegistros ?? records.length) === records.length;
    return { records, next: isFull ? entradaRechamada?.rechamada?.eo304NmMun : undefined };
  });
  const named = pages.flatMap(({ records }) => records).filter(({ nmMun }) => nmMun?.trim());
  return [...new Map(named.map(({ cdMun, nmMun }) => [cdMun, nmMun.trim()]))].map(([code, label]) => ({
    id: String(code),
    label,
  }));
}

export const placesOfInsurer: ChoiceList[] = [
  {
    name: 'uf',
    label: 'Estado',
    load: async () =>
      (await listUfRequest()).dadosSaida.listaSaida.map(({ siglaUf, nomeUf }) => ({
        id: siglaUf,
        label: capitalizeWithExceptions(nomeUf),
      })),
  },
  { name: 'city', label: 'Município', load: listCities },
];

/** Sorted by the insurer's numbers, which are texts, so "10" comes before "9". */
export async function findStreets(siglaUf: string, city: string, street: string) {
  // An answer without a list becomes an empty result, not an error.
  const { listaLogradouro = [] } = await listStreets({
    siglaUf,
    codigoMunicipio: Number(city),
    nomeLogradouro: street.trim().toUpperCase(),
  });
  return [...listaLogradouro].sort((one, other) =>
    one.numeroLogradouroResposta.localeCompare(other.numeroLogradouroResposta, 'pt-BR'),
  );
}
