/*
 * Lets applicants correct the neighbourhood and street found for their postcode. The changes stay
 * in a draft until they confirm, and then go into the journey state that the address page reads.
 */
import { TextField } from '@/design-system/components/field/TextField';
import { Details } from '@/journeys/pages/Details';
import { useDraft } from '../../steps/form/useDraft';
import { StepPage, type StepProps } from '../journey/StepPage';
import { useJourney } from '../journey/state';
import { placeDetails } from './address-details';

export default function CepEdit({ navigation }: StepProps) {
  const { address } = useJourney();
  // The hook has to run on every render, so it comes before the check for a missing address and
  // needs empty defaults.
  const { draft, typed } = useDraft({ neighborhood: address?.textoBairro ?? '', address: address?.textoLogradouro ?? '' });
  if (!address) return null;

  // Spreading the address keeps the postcode and municipality. Going back doesn't complete a step,
  // since the address hasn't been sent yet.
  const confirm = () => {
    useJourney.setState({
      address: { ...address, textoBairro: draft.neighborhood.trim(), textoLogradouro: draft.address.trim() },
    });
    navigation.goBack();
  };

  return (
    <StepPage
      navigation={navigation}
      title="Precisa editar as informações do CEP?"
      description="Para editar, é só clicar no item que está incorreto."
      label="CONFIRMAR"
      onSubmit={confirm}
    >
      <Details details={placeDetails(address)} />
      <TextField {...typed('neighborhood')} label="Bairro" maxLength={60} required />
      <TextField {...typed('address')} label="Logradouro" maxLength={60} required />
    </StepPage>
  );
}
