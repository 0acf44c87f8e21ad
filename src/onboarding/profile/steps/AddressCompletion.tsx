/*
 * Asks for the house number and complement that a postcode can't give, and saves the full home
 * address. The rest comes from the journey state, where the postcode page has put it. If the
 * neighbourhood or street is missing, the applicant is sent to the edit page, which fills in the
 * same state and then returns here.
 */
import { TextField } from '@/design-system/components/field/TextField';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import type { Values } from '@/design-system/form';
import { PostalCode } from '@/journeys/address/postal-code';
import { Details, fact } from '@/journeys/pages/Details';
import { withToken } from '../../guided/access';
import { completeStep } from '../journey/JourneyNavigator';
import { saveAddress } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';
import { useJourney } from '../journey/state';
import { placeDetails } from './address-details';

export default function AddressCompletion({ navigation }: StepProps) {
  const { address } = useJourney();
  // Without a looked-up address there is nothing to complete, so the page stays blank.
  if (!address) return null;
  const { numeroCep, codigoMunicipio, textoBairro: bairro, textoLogradouro: logradouro } = address;
  const edit = () => navigation.navigate('eperCepEdit');

  // The complement is optional, so it defaults to an empty string that can be trimmed.
  function save({ number, addressAdditions = '' }: Values) {
    // Small towns have a single postcode, so street and neighbourhood have to be typed.
    if (!bairro || !logradouro) return edit();
    const house = { numero: number.trim(), complemento: addressAdditions.trim() };
    // The request takes the neighbourhood and street from the state, so corrections made on the
    // edit page are what gets saved.
    const body = { cep: PostalCode.digits(numeroCep), codigoMunicipio, bairro, logradouro, ...house };
    return completeStep(navigation, () => saveAddress(withToken(body)));
  }

  return (
    <StepPage navigation={navigation} title="Vamos completar o seu endereço residencial." label="Avançar" onSubmit={save}>
      <Details details={[...placeDetails(address), ...fact('Bairro:', bairro), ...fact('Logradouro:', logradouro)]} />
      <LinkNavigation label="Editar" onPress={edit} />
      <TextField name="number" label="Número" placeholder="Número da residência" maxLength={10} required />
      <TextField name="addressAdditions" label="Complemento (opcional)" maxLength={40} />
    </StepPage>
  );
}
