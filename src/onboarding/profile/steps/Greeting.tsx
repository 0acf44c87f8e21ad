/*
 * Greets applicants after identification, with one text for new ones and another for those who
 * return. It sends nothing and only leads to the next route.
 */
import { completeStep } from '../journey/JourneyNavigator';
import { StepPage, type StepProps } from '../journey/StepPage';
import { useJourney } from '../journey/state';

/**
 * The title begins with the exclamation mark because it follows the name directly: "Oi Ana!", or
 * "Oi!" after trimming when no name is known.
 */
const WELCOME = {
  title2: '!\nQue bom você por aqui.',
  description: 'Já separa um documento de identificação com foto, vamos precisar dele pro seu cadastro.',
};
const RETURN = {
  title2: '!\nQue bom ter você de volta.',
  description: 'Já salvei os seus dados e vamos continuar de onde você parou.',
};

export default function Greeting({ navigation, route }: StepProps) {
  const { title2, description } = route.name === 'eperReturn' ? RETURN : WELCOME;
  const { firstName = '' } = useJourney();
  return (
    <StepPage
      navigation={navigation}
      title={`Oi ${firstName}`.trim() + title2}
      description={description}
      label="AVANÇAR"
      onSubmit={() => completeStep(navigation)}
    />
  );
}
