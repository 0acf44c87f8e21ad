import type { Navigation } from '@/core/navigation';
import InsuranceCancellationScreen from '../endorsements/cancellation/InsuranceCancellationScreen';

interface Props {
  navigation: Navigation;
  route: { params: { numeroContrato: number; codigoPessoa: string; codigoCanalVendaEndosso: string; solicitador: string } };
}

/** The usual cancellation screen, with additional data that the insurer needs for this product. */
export default function CancellationScreen({ navigation, route }: Props) {
  const { numeroContrato, codigoPessoa, codigoCanalVendaEndosso, solicitador } = route.params;
  const params = {
    proposalId: numeroContrato,
    product: 'itensPessoais',
    contract: { codigoPessoa, codigoCanalVendaEndosso, solicitador },
  };
  return <InsuranceCancellationScreen navigation={navigation} route={{ params }} />;
}
