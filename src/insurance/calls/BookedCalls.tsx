/*
 * Shows the scheduled calls as rows that swipe to the left. The front of a row leads to editing,
 * and behind it lies the delete button that the swipe uncovers. Texts come from `callValuesOf`,
 * and `deleteSchedule` asks for confirmation before it deletes, so the button itself needs no
 * question.
 */
import { View } from 'react-native';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { createStyles, useStyles } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovTouchable } from '@/ui-kit/basics/KovTouchable';
import { KovSwipeListView } from '@/ui-kit/list/KovSwipeListView';
import { callValuesOf, deleteSchedule } from './appointments';
import type { Appointment } from './operations';

/** The distance by which a row can be moved. */
const OPEN = 150;

/**
 * `onEdit` gets the whole appointment as the insurer sent it, not the formatted values shown in
 * the row.
 */
interface Props {
  schedules: Appointment[];
  onEdit(appointment: Appointment): void;
}

/** The scheduled calls. Swiping a row shows the button to delete it, which is also on the call's form. */
export function BookedCalls({ schedules, onEdit }: Props) {
  const styles = useStyles(BookedCallsStyles);
  return (
    <CardRows>
      <KovSwipeListView
        data={schedules}
        keyExtractor={({ codigoAgendaContatoSeguro }) => String(codigoAgendaContatoSeguro)}
        rightOpenValue={-OPEN}
        disableRightSwipe
        renderSeparator={() => <Divider />}
        renderItem={({ item }) => {
          // Two phones are joined as 'A e B', and a single one is shown alone.
          const { date, phones } = callValuesOf(item);
          return (
            <View style={styles.front}>
              <NavigationLine chevron label={`Data: ${date}`} description={phones.join(' e ')} onPress={() => onEdit(item)} />
            </View>
          );
        }}
        renderHiddenItem={({ item }) => (
          <KovTouchable
            accessibilityRole="button"
            accessibilityLabel="Excluir"
            onPress={() => void deleteSchedule(item)}
            style={styles.remove}
          >
            <KovText secondary style={styles.removeText}>
              Excluir
            </KovText>
          </KovTouchable>
        )}
      />
    </CardRows>
  );
}

/**
 * The front needs a background of its own, because the delete button is drawn behind it and would
 * show through. The button's text is as wide as the distance a row opens, 150, so it is centred in
 * the uncovered part.
 */
const BookedCallsStyles = createStyles((tokens) => ({
  front: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
  remove: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', backgroundColor: tokens.ColorTextCritical },
  removeText: { width: OPEN, textAlign: 'center', color: tokens.ColorTextOnHighlight },
}));
