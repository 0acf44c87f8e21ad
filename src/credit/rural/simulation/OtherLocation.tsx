import { useMemo, useRef } from 'react';
import { StringUtil } from '@/core/text';
import { AddressDataService } from '@/journeys/address/places';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { type City, requestCities } from './operations';

/** For land that the bank doesn't know yet: the customer chooses the state and the municipality. */
export function OtherLocation({ onChange }: { onChange(city?: City): void }) {
  const cities = useRef<City[]>([]);
  const lists = useMemo(
    (): ChoiceList[] => [
      {
        name: 'codigoUnidadeFederativa',
        label: 'Estado',
        choosesSingle: true,
        async load() {
          const states = await AddressDataService.getStates();
          return states.map(({ siglaUf, nomeUf }) => ({ id: siglaUf, label: StringUtil.captilizeWithExceptions(nomeUf) }));
        },
      },
      {
        name: 'codigoMunicipioIBGE',
        label: 'Município',
        choosesSingle: true,
        async load(codigoUnidadeFederativa) {
          cities.current = (await requestCities({ codigoUnidadeFederativa })).municipios ?? [];
          return cities.current.map(({ codigoMunicipioIBGE, nomeMunicipio }) => ({
            id: String(codigoMunicipioIBGE),
            label: nomeMunicipio,
          }));
        },
      },
    ],
    [],
  );
  return (
    <DependentChoices
      lists={lists}
      onChange={([, chosen]) => onChange(cities.current.find((city) => String(city.codigoMunicipioIBGE) === chosen))}
    />
  );
}
