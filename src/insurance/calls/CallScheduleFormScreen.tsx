/*
 * The form to schedule a call, or to change or delete an existing one. An appointment in the
 * route's params decides which: its values fill the fields, and its code makes `saveAppointment`
 * change it instead of booking another. Saving and deleting both lead back only after they
 * succeed.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayField } from '@/journeys/day/DayField';
import { bankDay } from '@/journeys/source';
import { callValuesOf, deleteSchedule, saveAppointment } from './appointments';
import type { Appointment } from './operations';

export default function CallScheduleFormScreen({ navigation, route }: ScreenProps<{ appointment?: Appointment }>) {
  // The params object has to be there even for a new call, with `appointment` left undefined.
  const { appointment } = route.params;
  const known = appointment && callValuesOf(appointment);
  // The known values only set the initial state. From then on the fields hold what the user types,
  // and a second phone that is missing starts as empty text.
  const [date, setDate] = useState(known?.date ?? '');
  const [first, setFirst] = useState(known?.phones[0] ?? '');
  const [second, setSecond] = useState(known?.phones[1] ?? '');

  async function submit() {
    // When saving fails, the form stays open with its values, so the user can try again.
    if (!(await saveAppointment({ date, phones: [first, second] }, appointment?.codigoAgendaContatoSeguro))) return;
    navigation.goBack();
    tell({
      icon: 'ui-success',
      title: 'Ligação agendada',
      text: `A seguradora liga para você em ${date}.`,
    });
  }

  // The confirm button is in the footer, outside `ScreenForm`, so it submits through
  // `onPressFormBehavior` and has no handler of its own.
  return (
    <ScreenContainer
      header={appointment ? 'Alterar ligação' : 'Agendar ligação'}
      footer={<Button label="Confirmar" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={submit}>
        <DayField name="date" label="Dia da ligação" required value={date} first={bankDay(1)} onChange={setDate} />
        <TextField name="first" label="Telefone com DDD" type="phone" required value={first} onChangeText={setFirst} />
        <TextField name="second" label="Outro telefone" hint="Opcional" type="phone" value={second} onChangeText={setSecond} />
        {appointment && (
          <Button
            label="Excluir"
            kind="transparent"
            onPress={async () => (await deleteSchedule(appointment)) && navigation.goBack()}
          />
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
