import { useEffect, useRef } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovAsyncStorage } from '@/core/storage';
import { formatPhone, splitPhone } from '@/core/text/phone-number';
import type { Values } from '@/design-system/form';
import { KovClientManager } from '../../core/client';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants as EVENTS } from '../../core/events';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { deviceType } from '../../core/variant';
import { FormStep } from '../form/FormStep';
import { useDraft } from '../form/useDraft';
import { EmailField, PhoneField } from './fields';
import { attachPhoneToProtocol, type Phone, releaseCode } from './operations';
import { emailRegister, sendFirstLink, typedPhone } from './requests';

const RELEASE = { codigoInterface: 1, codigoProtocolo: 0, codigoTipoPessoa: 1 };

/**
 * The session id of the phone's fraud protection, which the native side stores as plain text. The bank wants to know about
 * requests without one.
 */
const sessionMark = () => new KovAsyncStorage().get('ID_SESSION_VSK').catch(() => null);

async function checkSessionMark(numeroProtocoloSolicitacaoConta?: number, codigoCliente?: number) {
  if (!(await sessionMark())) {
    const request = { numeroProtocoloSolicitacaoConta, codigoCliente };
    AnalyticsCentral.getInstance().sendPiwikEventWithParameters('Onboarding', 'VSK_ID_SESSION', 'AUSENTE', request);
  }
  checkAndSendFireBaseEvent(EVENTS.BTN_TYPEPHONECD_VSK_ID_SESSION);
}

/** If a part fails, all are sent again, except for the link. Returns whether that was sent by WhatsApp. */
async function register(task: OpeningTask, phone: Phone, email: string): Promise<boolean> {
  await attachPhoneToProtocol(typedPhone(task, phone));
  checkAndSendFireBaseEvent(EVENTS.BTN_TYPEPHONECD_REG_PHONE);
  KovClientManager.update({ ddd: phone.ddd, phone: phone.phoneNumber });

  // The remainder changes with every corrected digit, and doesn't identify the applicant.
  const mark = Number(phone.ddd + phone.phoneNumber) % 9973;
  const isSentByWhatsapp = await task.once('link', () => sendFirstLink(task, phone), String(mark));
  checkAndSendFireBaseEvent(EVENTS.BTN_TYPEPHONECD_SEND_LINK);

  checkAndSendFireBaseEvent(EVENTS.BTN_TYPEPHONECD_ATTACH_PHONE);
  const device = { codigoTipoEquipamentoAnterior: deviceType(), codigoTipoEquipamentoAtual: deviceType() };
  await releaseCode({ ...RELEASE, ...device, codigoProtocoloOnboarding: task.client.protocol });

  checkAndSendFireBaseEvent(EVENTS.BTN_TYPEPHONECD_EMAIL);
  await emailRegister(task, email);
  return isSentByWhatsapp;
}

/** Asks for phone number and e-mail on one screen. The number is confirmed later with a link. */
export default function ContactByLinkScreen(props: TaskProps) {
  const task = useTask(props);
  const { protocol, mci, ddd = '', phone = '', email = '' } = task.client;
  // Whoever comes back to correct the number finds what they have typed.
  const { typed } = useDraft({ cell_phone: formatPhone(ddd + phone), email });
  useEffect(() => void checkSessionMark(protocol, mci), [protocol, mci]);

  // Kept for another try, which may only have to open the next task.
  const params = useRef({ isSentByWhatsapp: true }).current;
  async function send(phone: Phone, email: string) {
    params.isSentByWhatsapp = await register(task, phone, email);
  }
  const submit = ({ cell_phone, email }: Values) =>
    task.complete(() => send(splitPhone(cell_phone), email), { content: [cell_phone, email], params });

  return (
    <FormStep
      task={task}
      title="Como entramos em contato com você?"
      text="Vamos enviar um link de ativação pelo WhatsApp ou por SMS."
      onSubmit={submit}
    >
      <PhoneField {...typed('cell_phone')} />
      <EmailField {...typed('email')} />
    </FormStep>
  );
}
