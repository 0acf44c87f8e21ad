/*
 * Sets up the shared term screen for leaving: it reads and signs the cancellation terms, and lists
 * the contract only if the term has a number, so that no empty row appears.
 */
import type { ScreenProps } from '@/core/navigation';
import { DdaTexts } from '../shared/texts';
import { acceptCancellation, getCancellation } from './operations';
import { TermScreen } from './TermScreen';

export default function CancellationScreen({ navigation }: ScreenProps) {
  return (
    <TermScreen
      navigation={navigation}
      joins={false}
      title={DdaTexts.CONFIRM_CANCELLATION}
      labelsOf={({ numeroContrato }) => (numeroContrato ? [{ primaryText: 'Contrato', secondaryText: numeroContrato }] : [])}
      getTerm={getCancellation}
      accept={acceptCancellation}
    />
  );
}
