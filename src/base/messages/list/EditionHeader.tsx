/*
 * Draws the row for selecting all messages and for closing the selection. It only reflects the
 * edition it is given: the checkbox shows hasAll, and both the link and going back call leave.
 */
import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { useBack } from '@/journeys/flow/useBack';
import type { useBatchEdition } from './useBatchEdition';

/** Shown while messages are being selected. Going back then only ends the selection. */
export function EditionHeader({ edition }: { edition: ReturnType<typeof useBatchEdition> }) {
  // Being mounted is what claims the back action, so render this only during a selection.
  useBack(edition.leave);
  // The whole area takes the press, label included. ChoiceMark gets no handler and just shows the
  // state.
  return (
    <View style={line}>
      <PressArea
        accessibilityRole="checkbox"
        accessibilityState={{ checked: edition.hasAll }}
        feedback="opacity"
        onPress={edition.toggleSelectAllMessages}
        style={all}
      >
        <ChoiceMark kind="checkbox" chosen={edition.hasAll} />
        <Label size="small">Selecionar todas</Label>
      </PressArea>
      <LinkNavigation label="Fechar" size="small" accessibilityContext="edição" onPress={edition.leave} />
    </View>
  );
}

const line = { flexDirection: 'row', justifyContent: 'space-between' } as const;
const all = { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 20 } as const;
