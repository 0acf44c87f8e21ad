/*
 * Confirms a cancellation with the contract number and the note's dates. Everything comes from the
 * route parameters: the issue and due dates from the note, the cancellation's date and time from
 * the signed order's answer.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { RuralNote } from '../findNote';
import { toNotes } from '../toNotes';

type Shown = Pick<RuralNote, 'dataEmissaoCedula' | 'dataVencimentoCedula' | 'codigoContratoOperacao'>;
/**
 * Both are optional because a cancellation found by looking up the list has a date but no time.
 */
type Props = ScreenProps<Shown & { dataCancelamento?: string; horaCancelamento?: string }>;

export default function RuralProductNoteCancelled({ navigation, route }: Props) {
  const { codigoContratoOperacao, dataEmissaoCedula, dataVencimentoCedula, dataCancelamento, horaCancelamento } = route.params;
  // Empty parts are filtered out before joining, so ' às ' appears only between a date and a time.
  // A date alone is shown by itself.
  return (
    <ResultScreen
      title="Cédula cancelada"
      details={[
        { label: 'Contrato', value: String(codigoContratoOperacao) },
        ...fact('Emissão', withSlashes(dataEmissaoCedula)),
        ...fact('Vencimento', withSlashes(dataVencimentoCedula)),
        ...fact('Cancelamento', [withSlashes(dataCancelamento), horaCancelamento].filter(Boolean).join(' às ')),
      ]}
      next={{ label: 'Ver minhas cédulas' }}
      onClose={() => toNotes(navigation)}
    />
  );
}
