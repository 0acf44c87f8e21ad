/*
 * Reads the phone's position and saves it as a step of the journey. The button first goes through
 * the check that location is enabled, and only then does the step begin.
 */
import { PhoneLocation } from '@/core/device';
import { proceedToActionWithLocationEnabled } from '@/journeys/location/proceedToActionWithLocationEnabled';
import { withToken } from '../../guided/access';
import { completeStep } from '../journey/JourneyNavigator';
import { saveLocation } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';

/**
 * The save waits for the position and is itself awaited, so a failure in either one reaches
 * completeStep.
 */
async function send() {
  const { latitude, longitude } = await PhoneLocation.find();
  await saveLocation(withToken({ latitude, longitude }));
}

/** Applicants who refuse to share their location can't continue, but may come back later. */
export default function Location({ navigation }: StepProps) {
  const activate = () => proceedToActionWithLocationEnabled(() => void completeStep(navigation, send));
  return (
    <StepPage
      navigation={navigation}
      title="Precisamos ativar sua geolocalização. "
      description="Isso é importante para tornar nosso processo ainda mais seguro e evitar fraudes em seu nome."
      label="ATIVAR GEOLOCALIZAÇÃO"
      onSubmit={activate}
    />
  );
}
