/*
 * Introduces the loan secured by investments, then opens it with the offer received through the
 * route. Only the final button marks the introduction as seen, so a customer who closes it early
 * gets it again next time.
 */
import type { ScreenProps } from '@/core/navigation';
import type { Limits } from '@/credit';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { markIntroduced, openStructuredCredit } from './structuredCredit';

const pages = [
  {
    illustration: 'money',
    text: 'Dinheiro sem resgatar',
    description: 'Seus investimentos servem de garantia para um empréstimo com juros menores, e continuam rendendo.',
  },
  {
    illustration: 'linhas',
    text: 'Como fica a garantia',
    description: 'O valor dado em garantia não pode ser resgatado até você quitar o empréstimo.',
  },
];

export default function StructuredCreditOnboardingOne({ navigation, route }: ScreenProps<{ offerData: Limits }>) {
  async function simulate() {
    // Not awaited, so storing the mark doesn't delay the loan. The introduction is then closed
    // first, so it isn't left on the stack behind the credit screens.
    void markIntroduced();
    navigation.goBack();
    await openStructuredCredit(route.params.offerData);
  }
  return <TutorialScreen pages={pages} end={{ label: 'Simular empréstimo', onPress: simulate }} onClose={navigation.goBack} />;
}
