/*
 * Lists the customer's scheduled calls and offers to schedule another or to phone the insurer now.
 * One query supplies the calls, the help text and the phone number. Scheduling and editing both
 * open the same form, which is told which call to change, if there is one. Deleting happens right
 * in the list, through the button behind each row.
 */
import { View } from 'react-native';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovTouchable } from '@/ui-kit/basics/KovTouchable';
import { KovSwipeListView } from '@/ui-kit/list/KovSwipeListView';
import { callInsurer } from '../central/callInsurer';
import { LinkLine } from '../kit/LinkLine';
import { callValuesOf, deleteSchedule, loadAppointments } from './appointments';
import type { Appointment } from './operations';

export default function CallScheduleListScreen({ navigation }: ScreenProps) {
  // The same function also serves `bookCall`, which looks for a booked call in this list.
  const query = useAnswer(loadAppointments);
  // Undefined until the answer is there. The line that uses it stands outside `Loaded`, so it is
  // shown whatever the state of the list.
  const phone = query.data?.descricaoTelefone?.textoItem;
  // Without an argument the form opens for a new call. The params object is passed in both cases,
  // because the form reads `appointment` from it. The footer button calls this through an arrow
  // function, so that the press event isn't taken for an appointment.
  const edit = (appointment?: Appointment) => navigation.navigate('CallScheduleFormScreen', { appointment });
  return (
    <ScreenContainer
      header={<NavbarHeader title="Ligações agendadas" onClose={() => KovBundleNavigation.closeBundle()} />}
      footer={<Button label="Agendar ligação" onPress={() => edit()} />}
    >
      <Loaded query={query} isPart>
        {({ listaDetalheAgenda: schedules, mensagemDescricao: help }) => (
          <>
            <Note>{help}</Note>
            {schedules.length === 0 && <Message iconName="ui-calendar" title="Nenhuma ligação agendada" />}
            {schedules.length > 0 && <BookedCalls schedules={schedules} onEdit={edit} />}
          </>
        )}
      </Loaded>
      <CardRows>
        <LinkLine icon="ui-phone" label="Ligar agora" description={phone} onPress={() => callInsurer(phone)} />
      </CardRows>
    </ScreenContainer>
  );
}

/** The distance by which a row can be moved. */
const OPEN = 150;

/**
 * The appointments are passed on unformatted, since editing and deleting need their code as well
 * as the visible values.
 */
interface Props {
  schedules: Appointment[];
  onEdit(appointment: Appointment): void;
}

/** The scheduled calls. Swiping a row shows the button to delete it, which is also on the call's form. */
function BookedCalls({ schedules, onEdit }: Props) {
  // The row's front and the button behind it are styled separately, as the list draws them on top
  // of each other.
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
          // Formats the date and the phones just as the form does, so a call reads the same in
          // both places.
          const { date, phones } = callValuesOf(item);
          // Pressing the front opens the form. The hidden button calls `deleteSchedule` and
          // ignores its result, as there is no screen to leave here: a declined question or a
          // failure simply leaves the user in the list.
          return (
            <View style={styles.front}>
              <NavigationLine label={`Data: ${date}`} description={phones.join(' e ')} onPress={() => onEdit(item)} />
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
 * Without its own background, the front would let the delete button behind it show through. The
 * width of the button's text equals the opening distance of 150, which keeps the word centred in
 * the uncovered strip.
 */
const BookedCallsStyles = createStyles((tokens) => ({
  front: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
  remove: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', backgroundColor: tokens.ColorTextCritical },
  removeText: { width: OPEN, textAlign: 'center', color: tokens.ColorTextOnHighlight },
}));
