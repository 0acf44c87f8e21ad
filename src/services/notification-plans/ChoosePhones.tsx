/*
 * Lists the phones received from the route, each leading to its own PersonalizeNotifications page,
 * and ends with a row for adding another.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { OtherPhone } from './OtherPhone';
import type { Phone } from './operations';
import { PlanPage } from './PlanPage';
import { writePhone } from './phone';

export default function ChoosePhones({ navigation, route }: ScreenProps<{ phoneNumber?: Phone[] }>) {
  const phones = route.params.phoneNumber ?? [];
  // The written number is also the React key, so each phone should appear once in the list.
  // Without phones, only the last row is useful.
  return (
    <PlanPage title="Qual telefone você quer ajustar?">
      <CardRows>
        {phones.map((phone) => (
          <NavigationLine
            key={writePhone(phone)}
            label={writePhone(phone)}
            prefixIconProps={{ name: 'ui-phone' }}
            onPress={() => navigation.navigate('PersonalizeNotifications', { params: phone })}
          />
        ))}
      </CardRows>
      <OtherPhone navigation={navigation} />
    </PlanPage>
  );
}
