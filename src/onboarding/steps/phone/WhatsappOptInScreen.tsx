import { useState } from 'react';
import { optional, useAskedOnce } from '@/core/query';
import { splitPhone } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { requestPhoneList } from './known-phones';
import { recordOptInWhatsapp } from './requests';

const OTHERS = [
  { id: 'NotInList', label: 'Meu número não está na lista' },
  { id: 'NotReceive', label: 'Não quero receber' },
];

export default function WhatsappOptInScreen(props: TaskProps) {
  const task = useTask(props);
  // Without the list, customers can still type their number or refuse.
  const query = useAskedOnce(async () => (await optional(requestPhoneList(task))) ?? []);
  const [choice, setChoice] = useState<string>();

  function submit() {
    if (choice === 'NotInList') task.navigate('RegisterOptInWhatsapp');
    else if (!choice || choice === 'NotReceive') void task.complete();
    else void task.complete(() => recordOptInWhatsapp(task, splitPhone(choice)), { content: choice });
  }

  return (
    <LoadedStep task={task} query={query}>
      {(phones) => (
        <FormStep task={task} title="Quer receber avisos pelo WhatsApp?" text="Escolha em qual número." onSubmit={submit}>
          <RadioButtonGroup
            name="whatsapp"
            accessibilityLabel="Números"
            required
            options={[...phones, ...OTHERS]}
            selectedId={choice}
            onSelect={setChoice}
          />
        </FormStep>
      )}
    </LoadedStep>
  );
}
