/*
 * Looks up a postcode from a state, a city and a street name. The state list and the cities of the
 * chosen state come from the insurer, and the city pages are gathered into one list. On submit,
 * the matching streets are fetched. Hits travel to the SelectAddress screen as route parameters,
 * while an empty result keeps the customer here with a message that repeats the street.
 */
import { useState } from 'react';
import { allPages } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import type { Values } from '@/design-system/form';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import type { FlowProps } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { listMunicipiosRequest, listStreets, listUfRequest } from '../operations';

/** All cities of a state. The last page is the one that isn't full. */
export async function listCities(siglaUf: string) {
  const pages = await allPages(async (nmMun: string | undefined = '') => {
    const { controle, saida, entradaRechamada } = await listMunicipiosRequest({ siglaUf, nmMun });
    const records = saida.sai;
    // The reported count leaves out the filler entries. If 17 is reported for 20 entries, the page
    // isn't full, so there is no next name and the paging ends.
    const isFull = controle.qtRegistros === records.length;
    return { records, next: isFull ? entradaRechamada.rechamada.eo304NmMun : undefined };
  });
  const named = pages.flatMap(({ records }) => records).filter(({ nmMun }) => nmMun.trim());
  // Keying by code keeps one entry for a city that two pages return. The code becomes a text to
  // serve as a choice's id, and findStreets turns it back into a number.
  return [...new Map(named.map(({ cdMun, nmMun }) => [cdMun, nmMun.trim()]))].map(([code, label]) => ({
    id: String(code),
    label,
  }));
}

const placesOfInsurer: ChoiceList[] = [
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
  const { listaLogradouro = [] } = await listStreets({
    siglaUf,
    codigoMunicipio: Number(city),
    nomeLogradouro: street.trim().toUpperCase(),
  });
  return [...listaLogradouro].sort((one, other) =>
    one.numeroLogradouroResposta.localeCompare(other.numeroLogradouroResposta, 'pt-BR'),
  );
}

/** Finds a postcode by state, city and street. */
export default function AddressSearchScreen(props: FlowProps) {
  const quote = useQuote(props);
  const [missed, setMissed] = useState('');

  async function search({ uf, city, street }: Values) {
    const list = await run(() => findStreets(uf, city, street));
    if (!list) return;
    // An empty list is truthy, so it passes the check above and is reported as a miss. A hit
    // clears the earlier message.
    setMissed(list.length ? '' : street);
    if (list.length) quote.show('SelectAddress', { title: 'CEP', list, textInfo: 'SELECIONE O LOGRADOURO' });
  }
  return (
    <QuoteScreen quote={quote} title="Buscar CEP" next={{ label: 'Buscar' }} onSubmit={search}>
      <DependentChoices lists={placesOfInsurer} />
      <TextField name="street" label="Rua, avenida ou quadra" required />
      {missed !== '' && <Message title="Nenhum CEP encontrado" text={`Confira o nome da rua: ${missed}`} />}
    </QuoteScreen>
  );
}
