import { StringUtil } from '@/core/text';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { listed } from '../../kit/listed';
import { listMunicipiosRequest, listStreets, listUfRequest } from '../operations';

/**
 * All cities of a state. The last page is the one that isn't full. Some servers never stop, and keep sending the same next city.
 */
export async function listCities(siglaUf: string) {
  const cities = new Map<number, string>();
  const asked = new Set<string>();
  let next: string | undefined = '';
  while (next !== undefined && !asked.has(next)) {
    asked.add(next);
    const { controle, saida, entradaRechamada } = await listMunicipiosRequest({ siglaUf, nmMun: next });
    const page = listed(saida?.sai);
    for (const { cdMun, nmMun } of page) if (nmMun?.trim()) cities.set(cdMun, nmMun.trim());
    const isFull = (controle?.qtRegistros ?? page.length) === page.length;
    next = isFull ? entradaRechamada?.rechamada?.eo304NmMun : undefined;
  }
  return [...cities].map(([code, name]) => ({ id: String(code), label: name }));
}

export const placesOfInsurer: ChoiceList[] = [
  {
    name: 'uf',
    label: 'Estado',
    load: async () =>
      listed((await listUfRequest()).dadosSaida?.listaSaida).map(({ siglaUf, nomeUf }) => ({
        id: siglaUf,
        label: StringUtil.captilizeWithExceptions(nomeUf),
      })),
  },
  { name: 'city', label: 'Município', load: listCities },
];

/** Sorted by the insurer's numbers, which are texts, so "10" comes before "9". */
export async function findStreets(siglaUf: string, city: string, street: string) {
  const { listaLogradouro = [] } = await listStreets({
    siglaUf,
    codigoMunicipio: Number(city),
    nomeLogradouro: street.trim().toUpperCase(),
  });
  return [...listaLogradouro].sort((one, other) =>
    one.numeroLogradouroResposta.localeCompare(other.numeroLogradouroResposta, 'pt-BR'),
  );
}
