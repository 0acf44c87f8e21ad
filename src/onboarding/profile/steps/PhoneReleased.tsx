/*
 * Tells applicants that their phone is confirmed, and goes on to the next route without sending
 * anything.
 */
import { completeStep } from '../journey/JourneyNavigator';
import { StepPage, type StepProps } from '../journey/StepPage';

export default function PhoneReleased({ navigation }: StepProps) {
  return (
    <StepPage
      navigation={navigation}
      title="Telefone liberado!"
      description="Seu telefone está pronto para continuarmos com segurança."
      label="AVANÇAR"
      onSubmit={() => completeStep(navigation)}
    />
  );
}
