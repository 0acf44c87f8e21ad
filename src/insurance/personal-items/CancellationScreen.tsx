/*
 * Adapts the route parameters of a personal items contract to the shared cancellation screen,
 * which does the actual work.
 */
import type { ScreenProps } from '@/core/navigation';
import InsuranceCancellationScreen from '../endorsements/cancellation/InsuranceCancellationScreen';
import type { ItemsContract } from './records';

interface Params {
  proposalId: number;
  dadosContratacao: ItemsContract;
  numeroContrato: number;
  codigoPessoa: string;
  codigoCanalVendaEndosso: string;
  solicitador: string;
}

/** The usual cancellation screen, with additional data that the insurer needs for this product. */
export default function CancellationScreen({ navigation, route }: ScreenProps<Params>) {
  const { proposalId, codigoPessoa, codigoCanalVendaEndosso, solicitador } = route.params;
  // Only the proposal id and three codes go on; dadosContratacao and numeroContrato stay behind.
  const params = {
    proposalId,
    product: 'itensPessoais',
    contract: { codigoPessoa, codigoCanalVendaEndosso, solicitador },
  };
  // The new params must come after the spread, or the original ones would win.
  return <InsuranceCancellationScreen navigation={navigation} route={{ ...route, params }} />;
}
