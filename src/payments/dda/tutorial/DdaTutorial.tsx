/*
 * Shows the pages of TUTORIAL_DATA in order through the shared TutorialScreen. The button of the
 * end and the close control both run closeTutorial, so leaving early counts the same as reading to
 * the end.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { startAnew } from '../shared/queries';
import { tutorialMark } from './mark';

const TUTORIAL_DATA = [
  { text: 'Chegou um novo DDA para você!', label: 'VER MAIS' },
  { illustration: 'tutorial-01', text: 'Os boletos emitidos para a sua empresa chegam aqui sozinhos' },
  { illustration: 'tutorial-02', text: 'Veja o que vence nos próximos dias e o que já venceu' },
  { illustration: 'tutorial-03', text: 'Reconheça os boletos que são seus e recuse os outros' },
  { illustration: 'tutorial-04', text: 'Marque vários e pague todos com uma só senha' },
  { illustration: 'tutorial-05', text: 'Agende sempre os boletos de quem você paga todo mês' },
  { illustration: 'tutorial-06', text: 'Busque por situação, documento ou valor' },
  // Companies that haven't joined the DDA yet see it too, and can do that in the agenda.
  { text: 'Comece pela agenda de boletos' },
];

export default function DdaTutorial({ navigation }: ScreenProps) {
  // The mark is set on either way out, before startAnew takes over the navigation.
  function closeTutorial() {
    // Not awaited, so leaving the tutorial doesn't wait for the mark to be written.
    void tutorialMark.set();
    startAnew(navigation);
  }
  return (
    <TutorialScreen
      onBrand
      pages={TUTORIAL_DATA}
      end={{ label: 'Abrir agenda', onPress: closeTutorial }}
      onClose={closeTutorial}
    />
  );
}
