import { useEffect, useRef } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { ask } from '@/journeys/asking/ask';
import { PhoneReleasedMessage } from '@/journeys/sms-code/PhoneReleasedMessage';
import { requestCode } from '@/journeys/sms-code/requestCode';
import { KovModal } from '@/ui-kit/overlays/KovModal';
import { KovClientManager } from '../../core/client';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants } from '../../core/events';
import type { OpeningTask } from '../../core/useTask';
import { OnboardingDeviceAuthorizationModal } from './OnboardingDeviceAuthorizationModal';
import type { Phone } from './operations';

interface Release {
  phone: Phone;
  /** The partly hidden number, if the full one shouldn't be shown. */
  shown?: string;
  /** Asks the bank to send the code. */
  send(): Promise<unknown>;
  /** Replaces what usually happens after the code is accepted. */
  finish?(): unknown;
}

/** Shows on the next screen that the phone is authorised, and `note`. */
export async function tellReleased(note?: string) {
  checkAndSendFireBaseEvent(OnboardingFirebaseConstants.SMS_RECEIVED, false);
  const { title, text, buttonTitle, firebaseButton } = PhoneReleasedMessage;
  const hasRead = await ask({ icon: 'check', title, text: [text, note].filter(Boolean).join('\n\n'), yes: buttonTitle });
  if (hasRead) AnalyticsCentral.getInstance().sendFirebaseEvent(firebaseButton);
}

export async function finishRelease(task: OpeningTask): Promise<void> {
  if (await task.complete()) void tellReleased();
}

/** Sends a code to a number and waits until it is accepted. If only the last part fails, another try doesn't need a new code. */
export function usePhoneRelease(task: OpeningTask) {
  const state = useRef({ released: '', modal: '', isGone: false }).current;
  useEffect(() => {
    state.isGone = false;
    return () => {
      state.isGone = true;
      KovModal.closeModal(state.modal);
    };
  }, [state]);

  return async function requestSMS({ phone, shown, send, finish = () => finishRelease(task) }: Release) {
    const number = phone.ddd + phone.phoneNumber;
    if (state.released === number) return void finish();
    // The bank discards a confirmed number when it sends a code to another one.
    state.released = '';
    if (!(await requestCode(send)) || state.isGone) return;

    function onSMSReceived() {
      if (state.isGone || state.released === number) return;
      state.released = number;
      // Of a number on file, the bank may have told only a part.
      if (!shown) KovClientManager.update({ ddd: phone.ddd, phone: phone.phoneNumber });
      void finish();
    }
    const modal = { task, phone, presentingPhoneNumber: shown, onSMSReceived, closeModal: () => KovModal.closeModal(id) };
    const options = { accessibilityLabel: 'Código por SMS' };
    const id: string = KovModal.showModal(<OnboardingDeviceAuthorizationModal {...modal} />, options);
    state.modal = id;
  };
}
