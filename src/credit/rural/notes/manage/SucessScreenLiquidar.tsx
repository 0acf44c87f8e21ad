/*
 * Confirms a settlement with the amount paid, the contract and the product, and leads back to the
 * notes when closed.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { toNotes } from '../toNotes';
import type { SettlementParams } from './openSettlement';

export default function SucessScreenLiquidar({
  navigation,
  route,
}: ScreenProps<SettlementParams & { valorTotalLiquidacao: number }>) {
  // The amount is the one in the bank's answer, or the simulated one if the settlement had to be
  // looked up.
  const { valorTotalLiquidacao, codigoContratoOperacao, cprConsultada } = route.params;
  return (
    <ResultScreen
      title="Cédula liquidada"
      amount={inReais(valorTotalLiquidacao)}
      details={[{ label: 'Contrato', value: String(codigoContratoOperacao) }, ...fact('Produto', cprConsultada.nomeMercadoria)]}
      next={{ label: 'Ver minhas cédulas' }}
      onClose={() => toNotes(navigation)}
    />
  );
}
