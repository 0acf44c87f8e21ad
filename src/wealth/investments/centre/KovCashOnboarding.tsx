/*
 * Shows three tutorial pages, then asks the bank which fund to start with and opens the
 * application screen for it.
 */
import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { run } from '@/journeys/task/run';
import { fundAutoAdhesion } from '../funds/operations';

const pages = [
  {
    illustration: 'aplixAdesao1',
    text: 'Seu dinheiro pode crescer',
    description: 'Guarde no Kov Cash e acompanhe quanto seu dinheiro rende.',
  },
  {
    illustration: 'aplixAdesao2',
    text: 'Use quando quiser',
    description: 'Precisou do dinheiro? Resgate para a sua conta pelo aplicativo.',
  },
  {
    illustration: 'aplixAdesao3',
    text: 'Comece com pouco',
    description: 'É um fundo de risco muito baixo, bom para o primeiro investimento.',
  },
];

/** Suggests a first fund to customers who have never had one. */
export default function KovCashOnboarding({ navigation }: ScreenProps) {
  async function begin() {
    // Without a fund nothing is opened, so the customer stays on the tutorial and can press the
    // button again.
    const fund = await run(() => fundAutoAdhesion());
    // Replaces the tutorial, so going back from the application doesn't lead through it again.
    if (fund) navigation.replace('FundApplicationScreen', { codigoFundo: fund.codigoFundo });
  }
  return <TutorialScreen pages={pages} end={{ label: 'Começar a investir', onPress: begin }} onClose={navigation.goBack} />;
}
