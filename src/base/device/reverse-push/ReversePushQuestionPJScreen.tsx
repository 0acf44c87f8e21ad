import { QuestionScreen } from '@/base/security/questions/QuestionScreen';
import type { ScreenProps } from '@/core/navigation';
import { isYes } from '@/core/text';
import { OtherDevice, type ReversePushParams } from './OtherDevice';

const choices = ['Sim', 'Não'].map((label) => ({ label, option: label }));

/** Asks users of a company whether they are logging in on another device. Closing the screen counts as no. */
export default function ReversePushQuestionPJScreen({
  navigation,
  route: { params: forwardParameters = {} },
}: ScreenProps<ReversePushParams>) {
  const goNextScreen = (confirmDevice?: string) =>
    navigation.navigate(isYes(confirmDevice) ? 'ReversePushAuthorizationPJ' : 'ReversePushUnauthorizationPJ', {
      ...forwardParameters,
    });
  return (
    <QuestionScreen
      title="Você está entrando na conta da empresa por outro dispositivo?"
      choices={choices}
      nextLabel="CONTINUAR"
      onNext={goNextScreen}
    >
      <OtherDevice {...forwardParameters} />
    </QuestionScreen>
  );
}
