/*
 * First of three steps in a simulation: asks for the type of home, its value, the amount to
 * finance and the term. The answers are held in `wish` and go to `SimulationLocation` on submit,
 * merged over the `userData` that the screen was opened with.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { CreditPage } from '../../shared/CreditPage';
import { stepOf } from '../stepOf';
import { WishFields } from './WishFields';
import { nameOfType, PropertyTypes, type UserData } from './wish';

/**
 * Taken from `PropertyTypes`, so a type added there becomes an option without a change here.
 */
const types = Object.values(PropertyTypes).map((id) => ({ id, label: nameOfType(id) }));

export default function RealEstateSimulation({ navigation, route }: ScreenProps<{ userData?: UserData }>) {
  // Later entries win: 360 months is only a default, and a customer who returns with 240 sees 240.
  const [wish, setWish] = useState<UserData>({
    propertyType: PropertyTypes.RESIDENTIAL,
    months: 360,
    ...route.params.userData,
  });
  // Customers who return from a later step to change the amounts have already chosen the location.
  const userData = { ...route.params.userData, ...wish };
  return (
    <CreditPage
      heading="Simular financiamento"
      {...stepOf(1, 3)}
      title="Que imóvel você quer financiar?"
      onSubmit={() => navigation.navigate('SimulationLocation', { userData })}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        accessibilityLabel="Tipo do imóvel"
        options={types}
        selectedId={wish.propertyType}
        onSelect={(propertyType) => setWish({ ...wish, propertyType })}
      />
      <WishFields wish={wish} onChange={setWish} />
    </CreditPage>
  );
}
