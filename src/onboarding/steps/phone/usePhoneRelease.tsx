import { useEffect, useRef } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { PhoneReleasedMessage } from '@/journeys/sms-code/PhoneReleasedMessage';
import { run } from '@/journeys/task/run';
import { KovModal } from '@/ui-kit/overlays/KovModal';
import { KovClientManager } from '../../core/client';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants } from '../../core/events';
import type { OpeningTask } from '../../core/useTask';
import { OnboardingDeviceAuthorizationModal } from './OnboardingDeviceAuthorizationModal';
import type { Phone } from './operations';

interface Release {
  phone: Phone;
  /** How the number is shown, if not whole. */
  shown?: string;
  /** Makes the bank send the code. */
  send(): Promise<unknown>;
  /** In place of the usual ending, once the code is accepted. */
  finish?(): unknown;
}

/** Finishes the task, and says above the next one that the phone is released. */
export async function finishRelease(task: OpeningTask, action?: () => unknown) {
  if (!(await task.complete(action))) return;
  checkAndSendFireBaseEvent(OnboardingFirebaseConstants.SMS_RECEIVED, false);
  const { title, text, buttonTitle, firebaseButton } = PhoneReleasedMessage;
  const onConfirm = () => AnalyticsCentral.getInstance().sendFirebaseEvent(firebaseButton);
  tellInSheet({ id: 'SMS_VALIDATED', icon: 'check', title, text, close: buttonTitle, onConfirm });
}

/** From a number to its accepted code. When only the ending has failed, the next try asks for no second code. */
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
    // The bank forgets a released number as soon as it sends a code to another.
    state.released = '';
    if (!(await run(() => send().then(() => true))) || state.isGone) return;

    function onSMSReceived() {
      if (state.isGone || state.released === number) return;
      state.released = number;
      KovClientManager.update({ ddd: phone.ddd, phone: phone.phoneNumber });
      finish();
    }
    const modal = { task, phone, presentingPhoneNumber: shown, onSMSReceived, closeModal: () => KovModal.closeModal(id) };
    const options = { accessibilityLabel: 'Código por SMS' };
    const id: string = KovModal.showModal(<OnboardingDeviceAuthorizationModal {...modal} />, options);
    state.modal = id;
  };
}
