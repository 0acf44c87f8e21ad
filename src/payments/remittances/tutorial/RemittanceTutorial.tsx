/*
 * Shows the introduction to batch payments as a series of pages. Finishing it and closing it early
 * do the same: both go back to the screen underneath.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';

/**
 * The pages appear in this order. The end-to-end walk waits for a heading that begins with the
 * first text, so the two must change together.
 */
const TUTORIAL_DATA = [
  { illustration: 'tutorial-1', text: 'Libere as remessas da sua empresa pelo celular' },
  { illustration: 'tutorial-1', text: 'Os lotes enviados ao banco aparecem pela data do débito' },
  { illustration: 'tutorial-2', text: 'Abra um lote para conferir e filtrar os pagamentos' },
  { illustration: 'tutorial-3', text: 'Marque os lotes e assine todos com uma só senha' },
  { illustration: 'tutorial-4', text: 'Com todas as assinaturas, o banco paga na data marcada' },
  { text: 'Agora é\nsó utilizar!' },
];

export default function RemittanceTutorial({ navigation }: ScreenProps) {
  const closeTutorial = () => navigation.goBack();
  return (
    <TutorialScreen onBrand pages={TUTORIAL_DATA} end={{ label: 'VAMOS LÁ', onPress: closeTutorial }} onClose={closeTutorial} />
  );
}
