import { useRef, useState } from 'react';
import { optional } from '@/core/query';
import { splitPhone } from '@/core/text/phone-number';
import { Switch } from '@/design-system/components/choice/Switch';
import type { Values } from '@/design-system/form';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovClientManager } from '../../core/client';
import { ContaDigitalPJEventConstants, sendContaDigitalPJEvents } from '../../core/events';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { EmailField, PhoneField } from './fields';
import { emailRegister, recordOptInWhatsapp, sendSMS } from './requests';
import { tellReleased, usePhoneRelease } from './usePhoneRelease';

/** The applicant types a phone number, and confirms it with a code by SMS. */
export default function PhoneRegistrationScreen(props: TaskProps<object, { asksEmail?: boolean }>) {
  const task = useTask(props);
  const requestSMS = usePhoneRelease(task);
  const { asksEmail } = task.property;
  const offersWhatsapp = task.client.variant !== 'youth';
  const [optinWhatsappSelected, setOptIn] = useState(offersWhatsapp);
  const lacksWhatsapp = useRef(false);

  function submit({ cell_phone, email }: Values) {
    if (task.client.variant === 'company') sendContaDigitalPJEvents(ContaDigitalPJEventConstants.PJ_BTN_CADASTRO_TELEFONE);
    const phone = splitPhone(cell_phone);
    async function send() {
      if (asksEmail) await emailRegister(task, email);
      await sendSMS(task, phone);
    }
    async function afterCode() {
      // The applicant may have corrected the e-mail after the code was accepted.
      if (asksEmail && email.toLowerCase() !== KovClientManager.getClient().email) await emailRegister(task, email);
      // The number may not have WhatsApp. That's no reason to stop here.
      lacksWhatsapp.current = optinWhatsappSelected && (await optional(recordOptInWhatsapp(task, phone))) === undefined;
    }
    async function finish() {
      if (!(await task.complete(afterCode, { content: [phone, email, optinWhatsappSelected] }))) return;
      void tellReleased(lacksWhatsapp.current ? 'Os avisos por WhatsApp não foram ativados neste número.' : undefined);
    }
    return requestSMS({ phone, send, finish });
  }

  return (
    <FormStep
      task={task}
      title={asksEmail ? 'Como entramos em contato com você?' : 'Qual é o seu celular?'}
      text="Vamos enviar um código por SMS para liberar este aparelho."
      onSubmit={submit}
    >
      <PhoneField />
      {asksEmail && <EmailField />}
      {offersWhatsapp && (
        <CardRows>
          <Switch
            label="WhatsApp"
            iconName="whatsapp-line"
            description="Receber avisos do Kovara neste número"
            value={optinWhatsappSelected}
            onValueChange={setOptIn}
          />
        </CardRows>
      )}
    </FormStep>
  );
}
