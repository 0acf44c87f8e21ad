/*
 * Presents the Kov Code in four pages, the last step being the camera.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';

const pages = [
  {
    illustration: 'tutorial_1',
    text: 'Kov Code: Mais segurança para você autorizar suas transações financeiras via internet.',
  },
  { illustration: 'tutorial_2', text: 'Realize operações via QR Code com segurança em outros computadores' },
  { illustration: 'tutorial_3', text: 'No seu tempo: faça pagamentos em horário estendido' },
  { illustration: 'tutorial_4', text: 'Pagamentos e transferências pela internet com limite de valores ampliados' },
];

export default function KovCodeTutorial({ navigation }: ScreenProps) {
  // Replaces the tutorial instead of stacking the reader on top, so closing the reader leads to
  // where the customer was before the tutorial.
  const showCamera = () => navigation.replace('KovCodeReader');
  return <TutorialScreen pages={pages} end={{ label: 'HABILITAR KOV CODE', onPress: showCamera }} onClose={navigation.goBack} />;
}
