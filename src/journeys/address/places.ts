/*
 * Turns the bank's lists of states, towns and districts into options with an id and a label.
 * `DependentChoices` works through `places` in order, and the ids chosen so far are the arguments
 * of the next `load`, so the order of the entries matters.
 */
import { capitalizeWords } from '@/core/text';
import type { ChoiceList } from '../dependent-choices/useDependentChoices';
import { listAddressTypes, listCounties, listDistricts, listProperties, listStates } from './operations';

export const AddressDataService = {
  getStates: () => listStates(),
  getCountiesByUf: ({ siglaUF }: { siglaUF: string }) => listCounties({ siglaUF }),
  getDistrictsByCounty: ({ codigoMunicipio }: { codigoMunicipio: string }) => listDistricts({ codigoMunicipio, codigoBairro: 0 }),
  getAddressTypes: async () => (await listAddressTypes()).listaTipos ?? [],
  getAddressProperties: async () => (await listProperties()).listaTipos ?? [],
};

/** For `DependentChoices`: state, city and district. */
export const places: ChoiceList[] = [
  {
    name: 'uf',
    label: 'Estado',
    failure: 'Não foi possível carregar a lista de estados.',
    async load() {
      const states = await AddressDataService.getStates();
      return states.map(({ siglaUf, nomeUf }) => ({ id: siglaUf, label: capitalizeWords(nomeUf) }));
    },
  },
  {
    name: 'cidade',
    label: 'Município',
    failure: 'Não foi possível carregar a lista de municípios.',
    // The id becomes text, such as "3509502", and `PostalCodeSearch` turns it back into a number
    // for its query.
    async load(siglaUF) {
      const counties = await AddressDataService.getCountiesByUf({ siglaUF });
      return counties.map(({ cdMun, nmMun }) => ({ id: String(cdMun), label: nmMun }));
    },
  },
  {
    name: 'bairro',
    label: 'Bairro',
    mayBeEmpty: true, // in small towns
    failure: 'Não foi possível carregar a lista de bairros.',
    // The state comes first but isn't needed, since the town's code is enough. A district has no
    // code here, so its name is also its id.
    async load(_, codigoMunicipio) {
      const districts = await AddressDataService.getDistrictsByCounty({ codigoMunicipio });
      return districts.map(({ nomeBairroComplemento: name }) => ({ id: name, label: name }));
    },
  },
];
