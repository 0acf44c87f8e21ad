/*
 * Shows tips for a selfie, opens the camera and sends the picture as a document of the current
 * task. Pressing the camera button starts two things side by side, the check for existing
 * registrations and the camera, and the sending waits for both. The picture stays in the
 * component's state, so the footer can send it again without a new visit to the camera.
 */
import { useState } from 'react';
import { useAskedOnce } from '@/core/query';
import { KovSelfie } from '@/core/shell';
import { Button } from '@/design-system/components/press/Button';
import { SelfieFrame } from '@/journeys/documents/SelfieFrame';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { explainNoPicture } from '@/ui-kit/document/camera-permission';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ParameterConstants } from '../../core/codes';
import { checkAndSendFireBaseEvent, OnboardingFirebaseConstants } from '../../core/events';
import { includeFeature } from '../../core/operations';
import { TaskScreen } from '../../core/TaskScreen';
import { type TaskProps, useTask } from '../../core/useTask';
import { Guidance } from '../photos/Guidance';
import { DOCUMENT_CODES } from '../photos/operations';
import { sendPictures } from '../photos/sendPictures';
import { checkDataPrev, listSelfieGuidelines } from './operations';

export default function SelfieGuidanceScreen(props: TaskProps) {
  const task = useTask(props);
  const guidelines = useAskedOnce(() => listSelfieGuidelines());
  const [selfie, setSelfie] = useState<string>();

  /** Customers who are already registered confirm their data with the selfie. Errors here mustn't prevent the selfie. */
  async function documentConfirm() {
    // A failed check becomes undefined, which the next line treats like a count of 0: no
    // confirmation is asked for and the selfie goes on.
    const found = await checkDataPrev({ numeroProtocoloProduto: task.client.protocol }).catch(() => undefined);
    if (!found?.quantidadeRegistroAtivo) return;
    await task.once('confirmation', () => includeFeature(ParameterConstants.FEATURE_CODE_TO_CONFIRM_DATA)).catch(alertError);
  }

  // Takes the picture as an argument, because `setSelfie` only shows its effect in the next
  // render: inside `openSelfieCamera`, `selfie` would still be the former picture.
  const send = (front: string) => sendPictures(task, { documentTypeCode: DOCUMENT_CODES.SELFIE, front });

  async function openSelfieCamera() {
    // Not awaited here, so the camera opens without waiting for the network. Both requests inside
    // catch their own errors, so the promise can be left alone if the customer comes back without
    // a picture.
    const confirming = documentConfirm();
    checkAndSendFireBaseEvent(OnboardingFirebaseConstants.BTN_SELFIE);
    const taken = await KovSelfie.captureImage().catch(() => undefined);
    // Leaves the state as it was: a selfie taken earlier stays in the frame and can still be sent.
    if (!taken) return KovAlert.alert('Não foi possível obter a selfie', undefined, undefined, explainNoPicture);
    setSelfie(taken.image);
    // The confirmation has ended, with or without success, before the picture is sent.
    await confirming;
    await send(taken.image);
  }

  return (
    <TaskScreen
      task={task}
      title="Agora, uma selfie"
      text="É assim que sabemos que ninguém está se passando por você."
      footer={
        <>
          {selfie && <Button label="Enviar selfie" onPress={() => void send(selfie)} />}
          <Button
            label={selfie ? 'Tirar outra selfie' : 'Tirar selfie'}
            kind={selfie ? 'transparent' : 'primary'}
            onPress={() => void openSelfieCamera()}
          />
        </>
      }
    >
      <SelfieFrame image={selfie} side={144} />
      <Loaded query={guidelines} what="as orientações">
        {({ items }) => <Guidance items={items} />}
      </Loaded>
    </TaskScreen>
  );
}
