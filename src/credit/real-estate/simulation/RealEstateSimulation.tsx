import type { ScreenProps } from '@/core/navigation';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { CreditPage } from '../../shared/CreditPage';
import { stepOf } from '../stepOf';
import { useWish } from './useWish';
import { WishFields } from './WishFields';
import { nameOfType, PropertyTypes, type UserData } from './wish';

const types = Object.values(PropertyTypes).map((id) => ({ id, label: nameOfType(id) }));

export default function RealEstateSimulation({ navigation, route }: ScreenProps<{ userData?: UserData }>) {
  const form = useWish({ propertyType: PropertyTypes.RESIDENTIAL, months: 360, ...route.params.userData }, (userData) =>
    navigation.navigate('SimulationLocation', { userData }),
  );
  return (
    <CreditPage
      heading="Simular financiamento"
      {...stepOf(1, 3)}
      title="Que imóvel você quer financiar?"
      onSubmit={form.submit}
      footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        accessibilityLabel="Tipo do imóvel"
        options={types}
        selectedId={form.wish.propertyType}
        onSelect={(propertyType) => form.change({ propertyType })}
      />
      <WishFields {...form} />
    </CreditPage>
  );
}
