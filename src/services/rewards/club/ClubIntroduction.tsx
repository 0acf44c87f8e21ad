import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { clubFlow, introduced } from './flow';

const pages = [
  {
    illustration: 'joinStep1',
    text: 'Escolha o dia',
    description: 'A mensalidade sai da sua conta no dia do mês que for melhor para você.',
  },
  { illustration: 'joinStep2', text: 'Escolha o bônus', description: 'Todo mês, pontos ou créditos para o celular.' },
  { illustration: 'joinStep3', text: 'Aproveite', description: 'Use as vantagens do seu plano.' },
];

export default function ClubIntroduction(props: FlowProps) {
  const { next } = useFlow(clubFlow, props);
  function end() {
    void introduced.set();
    void next();
  }
  return <TutorialScreen pages={pages} end={{ label: 'Começar', onPress: end }} onClose={() => props.navigation.goBack()} />;
}
