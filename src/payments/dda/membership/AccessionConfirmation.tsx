/*
 * Sets up the shared term screen for joining: it reads the accession terms, shows fixed labels
 * whatever the term holds, and signs with the accession operation.
 */
import type { ScreenProps } from '@/core/navigation';
import { DdaTexts } from '../shared/texts';
import { acceptAccession, getAccession } from './operations';
import { TermScreen } from './TermScreen';

export default function AccessionConfirmation({ navigation }: ScreenProps) {
  return (
    <TermScreen
      navigation={navigation}
      joins
      title={DdaTexts.CONFIRM_ACCESSION}
      labelsOf={() => DdaTexts.ACCESSION_LABELS}
      getTerm={getAccession}
      accept={acceptAccession}
    />
  );
}
