/*
 * Lists the pension service phones as entries that start a call when pressed.
 */
import { NavigationTypes, type ScreenProps } from '@/core/navigation';
import { onlyDigits } from '@/core/text/characters';
import { EntryList } from '@/journeys/entries';
import { PensionPage } from '../shared/PensionPage';
import { SERVICE_PHONES } from '../shared/texts';

export default function PensionPhones({ navigation }: ScreenProps) {
  // The title doubles as id, so titles must differ. The number is shown as written but dialled as
  // digits alone: '0800 000' becomes 'tel:0800000'.
  const entries = SERVICE_PHONES.map(({ title, number }) => ({
    id: title,
    label: title,
    description: number,
    iconName: 'telephone-circle',
    target: { type: NavigationTypes.BROWSER, target: `tel:${onlyDigits(number)}` },
  }));
  return (
    <PensionPage title="Telefones">
      <EntryList entries={entries} navigation={navigation} />
    </PensionPage>
  );
}
