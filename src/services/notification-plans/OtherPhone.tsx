/*
 * Shows a row that opens ActivateNotifications for a further phone. The flag changes that page's
 * title, and the origin is passed on to the later screens.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';

export const OtherPhone = ({ navigation }: { navigation: Navigation }) => (
  <CardRows>
    <NavigationLine
      label="Cadastrar outro telefone"
      prefixIconProps={{ name: 'add' }}
      onPress={() =>
        navigation.navigate('ActivateNotifications', { params: { haveMoreThanOnePhoneNumber: true }, screen: 'ChoosePhones' })
      }
    />
  </CardRows>
);
