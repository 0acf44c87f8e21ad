/*
 * Lets the customer pick another day and period for a visit and sends them. The choice lives in
 * this screen's state, `AttendanceFields` edits it, and the footer button submits the form around
 * it.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { AttendanceFields } from './AttendanceFields';
import { reschedule } from './follow-up';
import type { Attendance, RequestKey } from './records';

/** Changes the day of an agreed visit. */
export default function RescheduleScreen({ navigation, route }: ScreenProps<{ request: RequestKey; serviceCode: string }>) {
  const { request, serviceCode } = route.params;
  // Starts empty although the field proposes the first possible day. Choosing a period there
  // stores the day with it.
  const [attendance, setAttendance] = useState<Partial<Attendance>>({});
  async function submit() {
    const { data, periodo } = attendance;
    // The check also narrows the partial value to a complete one.
    if (data && periodo) await reschedule(request, serviceCode, { data, periodo }, navigation.goBack);
  }
  return (
    <ScreenContainer header="Reagendar visita" footer={<Button label="Reagendar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={submit}>
        <AttendanceFields serviceCode={serviceCode} value={attendance} onChange={setAttendance} />
      </ScreenForm>
    </ScreenContainer>
  );
}
