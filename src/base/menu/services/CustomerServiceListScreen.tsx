/*
 * Lists the entries of AtendimentoArray under one title; what they open and when they are visible
 * is decided in that array.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { AtendimentoArray } from './attendance';

export default function CustomerServiceListScreen({ navigation }: ScreenProps) {
  return (
    <ScreenContainer header="Fale com a gente">
      <EntryList title="ATENDIMENTO" entries={AtendimentoArray} navigation={navigation} />
    </ScreenContainer>
  );
}
