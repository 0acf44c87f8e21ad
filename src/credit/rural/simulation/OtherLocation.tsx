import { useMemo, useRef } from 'react';
import { StringUtil } from '@/core/text';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { type City, type FederativeUnit, requestCities, requestFederativeUnits } from './operations';

/** For land that the bank doesn't know yet: the customer chooses the state and the municipality. */
export function OtherLocation({ onChange }: { onChange(city?: City): void }) {
  const states = useRef<FederativeUnit[]>([]);
  const cities = useRef<City[]>([]);
  const lists = useMemo(
    (): ChoiceList[] => [
      {
        name: 'codigoUnidadeFederativa',
        label: 'Estado',
        choosesSingle: true,
        async load() {
          states.current = (await requestFederativeUnits()).unidadesFederativas ?? [];
          return states.current.map(({ codigoUnidadeFederativa, nomeUnidadeFederativa }) => ({
            id: String(codigoUnidadeFederativa),
            label: StringUtil.captilizeWithExceptions(nomeUnidadeFederativa),
          }));
        },
      },
      {
        name: 'codigoMunicipioIBGE',
        label: 'Município',
        choosesSingle: true,
        async load(chosen) {
          const state = states.current.find(({ codigoUnidadeFederativa }) => String(codigoUnidadeFederativa) === chosen);
          if (!state) return [];
          const { codigoUnidadeFederativa } = state;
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
