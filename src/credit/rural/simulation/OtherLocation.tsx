/*
 * Lets the customer choose a state and then one of its municipalities, and hands the parent the
 * whole city instead of its code. The state's id is what the second list loads with.
 */
import { useRef } from 'react';
import { capitalizeWithExceptions } from '@/core/text';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { type City, requestCities, requestFederativeUnits } from './operations';

/** For land that the bank doesn't know yet: the customer chooses the state and the municipality. */
export function OtherLocation({ onChange }: { onChange(city?: City): void }) {
  const cities = useRef<City[]>([]);
  const lists: ChoiceList[] = [
    {
      name: 'codigoUnidadeFederativa',
      label: 'Estado',
      choosesSingle: true,
      async load() {
        const { unidadesFederativas = [] } = await requestFederativeUnits();
        return unidadesFederativas.map(({ codigoUnidadeFederativa, nomeUnidadeFederativa }) => ({
          id: String(codigoUnidadeFederativa),
          label: capitalizeWithExceptions(nomeUnidadeFederativa),
        }));
      },
    },
    {
      name: 'codigoMunicipioIBGE',
      label: 'Município',
      choosesSingle: true,
      async load(chosen) {
        // Kept in the ref before the options are returned, so that a chosen id can be turned back
        // into its city. Changing a ref causes no render.
        cities.current = (await requestCities({ codigoUnidadeFederativa: Number(chosen) })).municipios ?? [];
        return cities.current.map(({ codigoMunicipioIBGE, nomeMunicipio }) => ({
          id: String(codigoMunicipioIBGE),
          label: nomeMunicipio,
        }));
      },
    },
  ];
  // Skips the state in the first place. Until a municipality is chosen, find gives undefined,
  // which clears the parent's city.
  return (
    <DependentChoices
      lists={lists}
      onChange={([, chosen]) => onChange(cities.current.find((city) => String(city.codigoMunicipioIBGE) === chosen))}
    />
  );
}
