import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';

/** Under it stand the questions about shops and cashback. */
const SHOPPING = '7100';

/** Leads to the bank's answers, for the header of a screen. */
export const helpButton = (navigation: Navigation, question = SHOPPING) => ({
  iconProps: { name: 'ui-support' },
  accessibilityLabel: 'Ajuda',
  overflowMenuLabel: 'Ajuda',
  onPress: () => void open({ type: NavigationTypes.SCREEN, target: 'FrequentQuestions', params: { question } }, navigation),
});
