/*
 * Tells the applicant that the analysis needs more time and offers a single Ok button. The route
 * name picks the texts. Pressing Ok erases the journey's route list and then closes the bundle.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { GuidedPage } from '../../guided/GuidedPage';
import { JourneyNavigator } from '../journey/JourneyNavigator';
import type { StepProps } from '../journey/StepPage';

const STILL_WORKING = {
  title: 'Ainda estamos trabalhando na sua solicitação.',
  description: 'Precisamos de mais um tempo para processar seus dados. Em breve envio uma resposta por SMS ou WhatsApp.',
};
const MORE_TIME = {
  title: 'Vamos precisar de mais algum tempo.',
  description: 'Em breve envio uma resposta para você via SMS ou WhatsApp com o resultado da análise dos seus dados.',
};

function onClickButton() {
  JourneyNavigator.eraseRouteList();
  KovBundleNavigation.closeBundle();
}

export default function Waiting({ navigation, route }: StepProps) {
  // Only 'eperMoreTime' gets the MORE_TIME texts. Every other route name that leads here falls
  // back to STILL_WORKING.
  const texts = route.name === 'eperMoreTime' ? MORE_TIME : STILL_WORKING;
  return <GuidedPage navigation={navigation} {...texts} label="Ok" onSubmit={onClickButton} />;
}
