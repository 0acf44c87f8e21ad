import { isLocationGranted } from '@/journeys/location/mayLocate';
import { KovClientManager } from '../../core/client';
import { type TaskProps, useTask } from '../../core/useTask';
import type { Phone } from './operations';
import { PhoneTwice } from './PhoneTwice';

export default function PhoneEntryScreen(props: TaskProps) {
  const task = useTask(props);

  async function goOn({ ddd, phoneNumber }: Phone) {
    KovClientManager.update({ ddd, phone: phoneNumber });
    task.navigate((await isLocationGranted().catch(() => false)) ? 'CheckData' : 'AskLocationPermission');
  }

  return <PhoneTwice task={task} title="Qual é o seu celular?" text="Use o número deste aparelho." onPhone={goOn} />;
}
