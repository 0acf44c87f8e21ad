/*
 * Turns phone numbers into entries that open a tel: link. The built-in numbers fill the list until
 * an answer is there, so the screen has no waiting state.
 */
import { NavigationTypes, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { defaultPhones, findHelpPhones } from '@/journeys/help/help-phones';

/** The bank's phone numbers, which can be called. */
export default function Phones({ navigation }: ScreenProps) {
  // The default replaces only undefined. An answer with an empty list would leave the screen
  // without numbers.
  const { data: phones = defaultPhones } = useAnswer(findHelpPhones);
  // The title is also the id, so two phones need different titles to be told apart.
  const entries = phones.map(({ phoneNumber, title, subtitle }) => ({
    id: title,
    label: title,
    description: `${phoneNumber}\n${subtitle}`,
    iconName: 'telephone-circle',
    target: { type: NavigationTypes.BROWSER, target: `tel:${phoneNumber}` },
  }));
  return (
    <ScreenContainer header="Telefones">
      <EntryList entries={entries} navigation={navigation} />
    </ScreenContainer>
  );
}
