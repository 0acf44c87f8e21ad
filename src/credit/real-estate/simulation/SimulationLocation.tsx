/*
 * Second step of a simulation: asks for the state and the city of the home, and passes both on to
 * `OPSimulationResults` together with the data from the step before.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { places } from '@/journeys/address/places';
import { DependentChoices } from '@/journeys/dependent-choices/DependentChoices';
import { CreditPage } from '../../shared/CreditPage';
import { stepOf } from '../stepOf';
import type { UserData } from './wish';

/**
 * Relies on the order in `places`, state first and city second. `initial` and the arguments of
 * `onChange` follow the same order.
 */
const [state, city] = places;
const lists = [
  { ...state, label: 'UF', missing: 'O campo UF é obrigatório' },
  { ...city, label: 'Cidade', missing: 'O campo Cidade é obrigatório' },
];

export default function SimulationLocation({ navigation, route }: ScreenProps<{ userData?: UserData }>) {
  const { userData = {} } = route.params;
  // Starts empty and is spread over `userData` on submit, so an earlier location stands until
  // `onChange` reports another. A city code that is empty or not a number becomes 0.
  const [location, setLocation] = useState<UserData>({});
  return (
    <CreditPage
      heading="Financiar imóvel"
      {...stepOf(2, 3)}
      title="Onde fica o imóvel?"
      onSubmit={() => navigation.navigate('OPSimulationResults', { userData: { ...userData, ...location } })}
      footer={<Button label="Ver opções" onPressFormBehavior="submit" />}
    >
      <DependentChoices
        lists={lists}
        initial={[userData.UF ?? '', String(userData.cityCode ?? '')]}
        onChange={([UF, code], [, name]) => setLocation({ UF, city: name, cityCode: Number(code) || 0 })}
      />
    </CreditPage>
  );
}
