/*
 * Turns an onboarding record into tutorial pages. The end button runs the record's `onPress`,
 * while closing goes back one screen.
 */
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { fromRecord } from './fromRecord';
import type { Onboarding } from './records';

export default fromRecord<Onboarding>(({ navigation, items, labelButton, onPress }) => (
  <TutorialScreen
    pages={items.map(({ image, title, description }) => ({ illustration: image, text: title, description }))}
    end={{ label: labelButton, onPress }}
    onClose={() => navigation.goBack()}
  />
));
