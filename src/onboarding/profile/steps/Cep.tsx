/*
 * Asks for the postcode of the applicant's home and looks up its address. The result goes into the
 * journey state, where the next address pages read it, and nothing is saved at the bank yet.
 */
import { KovError } from '@/core/errors';
import { FeatureFlag } from '@/core/features';
import { KovLinking } from '@/core/files';
import { TextField } from '@/design-system/components/field/TextField';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { lookUpAddress } from '@/journeys/address/lookUpAddress';
import { expiryError, PostalCode } from '@/journeys/address/postal-code';
import { alertError } from '@/journeys/task/run';
import { FEATURES } from '../journey/constants';
import { completeStep } from '../journey/JourneyNavigator';
import { StepPage, type StepProps } from '../journey/StepPage';
import { useJourney } from '../journey/state';

/**
 * Runs as the work of the step. The address is stored only after the expiry check, so a rejected
 * postcode leaves the earlier state as it was.
 */
async function lookUp(typed: string) {
  const numeroCep = PostalCode.digits(typed);
  const address = await lookUpAddress(numeroCep);
  const problem = expiryError(address);
  if (problem) throw new KovError(problem);
  // The typed digits come last and replace any postcode in the looked-up address.
  useJourney.setState({ address: { ...address, numeroCep } });
}

export default function Cep({ navigation }: StepProps) {
  // The search link is hidden if this setting is missing or isn't an https address.
  const search = FeatureFlag.getFeatureValue(FEATURES.URL_BUSCA_CEP_CORREIOS);
  return (
    <StepPage
      navigation={navigation}
      title="Qual o CEP de onde você mora?"
      label="Avançar"
      onSubmit={({ cep }) => completeStep(navigation, () => lookUp(cep))}
    >
      <TextField name="cep" label="CEP" type="cep" placeholder="00000-000" required />
      {search?.startsWith('https://') && (
        <LinkNavigation label="Não sei meu CEP" onPress={() => void KovLinking.openURL(search).catch(alertError)} />
      )}
    </StepPage>
  );
}
