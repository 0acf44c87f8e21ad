import { type Navigation, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';

/** The code of the help pages about shops and cashback. */
const SHOPPING = '7100';

/** A button in the header that opens the bank's help pages. */
export const helpButton = (navigation: Navigation, question = SHOPPING) => ({
  iconProps: { name: 'ui-support' },
  accessibilityLabel: 'Ajuda',
  overflowMenuLabel: 'Ajuda',
  onPress: () => void open(screenRecord('FrequentQuestions', { question }), navigation),
});
