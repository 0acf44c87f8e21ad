import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { run } from '@/journeys/task/run';
import { fundAutoAdhesion } from '../funds/operations';

const pages = [
  {
    illustration: 'aplixAdesao1',
    text: 'Seu dinheiro pode crescer',
    description: 'O que você guarda no Kov Cash rende todo mês.',
  },
  {
    illustration: 'aplixAdesao2',
    text: 'Use quando quiser',
    description: 'Você resgata a qualquer dia, e o valor volta na hora para a conta.',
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
    const fund = await run(() => fundAutoAdhesion());
    if (fund) navigation.replace('FundApplicationScreen', { codigoFundo: fund.codigoFundo });
  }
  return (
    <TutorialScreen
      navigation={navigation}
      pages={pages}
      end={{ label: 'Começar a investir', onPress: begin }}
      onClose={navigation.goBack}
    />
  );
}
