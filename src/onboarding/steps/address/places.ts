import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { listCities, listUfs } from '../personal/operations';
import { listNeighborhoods } from './operations';

/** State, city and district for applicants. They aren't logged in, so the lists come from the services for opening accounts. */
export const applicantPlaces: ChoiceList[] = [
  { name: 'uf', label: 'Estado', load: () => listUfs() },
  { name: 'cidade', label: 'Município', load: (siglaUf) => listCities({ siglaUf }) },
  { name: 'bairro', label: 'Bairro', mayBeEmpty: true, load: (_, city) => listNeighborhoods({ codigoMunicipio: Number(city) }) },
];
