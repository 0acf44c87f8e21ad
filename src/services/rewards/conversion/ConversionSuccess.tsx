/*
 * Shows the result once the conversion is confirmed, worded for a start or an end according to the
 * chosen product. The sentence about the first conversion appears only if the draft has its date.
 * Closing leaves the whole module.
 */
import { KovNavigation } from '@/core/navigation';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { conversionFlow, endsConversion } from './flow';
import { describeConversion } from './Step3CashbackAutomatic';

export default function ConversionSuccess(props: FlowProps) {
  const { draft } = useFlow(conversionFlow, props);
  const close = () => void KovNavigation.closeModule();
  const ends = endsConversion(draft);
  return (
    <ResultScreen
      title={ends ? 'Conversão encerrada' : 'Conversão ativada'}
      text={ends ? 'Seus pontos continuam guardados.' : draft.firstDay && `A primeira será em ${draft.firstDay}.`}
      details={describeConversion(draft)}
      onClose={close}
    />
  );
}
