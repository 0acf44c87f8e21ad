/*
 * Announces the phone confirmation and sends the code when the applicant advances. It serves both
 * first-time and returning applicants, told apart by the route name.
 */
import { track } from '@/core/analytics';
import { completeStep } from '../journey/JourneyNavigator';
import { StepPage, type StepProps } from '../journey/StepPage';
import { sendCode } from './sendCode';

const ADVANCED_AT_REINGRESS = {
  category: 'INTERACAO_CLIENTE',
  action: 'CLIQUE',
  name: 'REINGRESS_PHONE_VALIDATION',
  params: { identificador: 'BOTAO_AVANCAR' },
};

/** Returning applicants must confirm the phone again. Knowing someone's CPF mustn't be enough to open their request. */
export default function PhoneRelease({ navigation, route }: StepProps) {
  const isBack = route.name === 'eperReingressPhoneValidation';
  function advance() {
    // Tracked before the code is sent, so the tap counts even if sending fails. First-time
    // applicants aren't tracked here.
    if (isBack) track(ADVANCED_AT_REINGRESS);
    return completeStep(navigation, sendCode);
  }
  return (
    <StepPage
      navigation={navigation}
      title={isBack ? 'Agora vamos liberar o seu telefone.' : 'Agora, preciso liberar seu celular.'}
      description="Esse procedimento é necessário para garantir sua segurança e evitar fraudes em seu nome."
      label="AVANÇAR"
      onSubmit={advance}
    />
  );
}
