/*
 * Takes a selfie, sends it and hands the resulting protocols to the document step. Two states
 * decide what is shown and sent: `selfie` is a picture taken on this screen, `sent` holds the
 * protocols of one that was sent earlier. Either is enough to continue, but a picture taken here
 * goes first.
 */
import { useEffect, useState } from 'react';
import { takeSelfie } from '@/base/device/takeSelfie';
import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import type { Selfie } from '@/core/shell';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { SelfieFrame } from '@/journeys/documents/SelfieFrame';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { LifeProofAnalytics } from './LifeProofAnalytics';
import { findSentSelfie, type SelfieProtocols, sendSelfie } from './send';

const tips = [
  { label: 'Procure um lugar claro', prefixIconProps: { name: 'ui-tips' } },
  { label: 'Tire óculos, boné e máscara', prefixIconProps: { name: 'ui-no-glasses' } },
  { label: 'Deixe o rosto inteiro na tela', prefixIconProps: { name: 'seguranca-facial-biometric' } },
];

/** First step of the proof of life: a selfie with a short video. */
export default function LifeProofSelfieScreen({ navigation }: ScreenProps) {
  const [selfie, setSelfie] = useState<Selfie>();
  const [sent, setSent] = useState<SelfieProtocols>();
  // Check again when the customer returns, because the proof may have been started anew.
  useEffect(() => navigation.addListener('focus', () => void findSentSelfie().then(setSent)), [navigation]);

  // Without an argument it removes the current picture, and the event reported differs
  // accordingly.
  function setImage(taken?: Selfie) {
    if (taken) LifeProofAnalytics.sendEventSelfieSelectedImage();
    else LifeProofAnalytics.sendEventSelfieRemovedImage();
    setSelfie(taken);
    // Protocols found earlier belong to another picture. If they stayed, `confirm` could continue
    // with them after the customer asked for a new selfie.
    setSent(undefined);
  }

  async function photograph() {
    const taken = await takeSelfie();
    // If no picture comes back, the state stays as it is and no removal is reported.
    if (taken) setImage(taken);
  }

  async function confirm() {
    LifeProofAnalytics.sendEventSelfieClickedAdvance();
    // Only a picture taken here is sent. Otherwise the protocols found on focus are reused, so a
    // customer who returns needn't send the selfie again.
    const protocols = selfie
      ? await run(
          () => sendSelfie(selfie),
          (error) => {
            // Analytics gets the message of the error itself, while the customer sees the text
            // that `customerText` makes of it.
            LifeProofAnalytics.sendEventServerError(error);
            navigation.navigate('LifeProofResultScreen', { error: customerText(error) });
          },
        )
      : sent;
    // After a failure there is nothing to pass on, and the handler above has already opened the
    // result screen.
    if (protocols) navigation.navigate('LifeProofDocumentScreen', protocols);
  }

  const isTaken = Boolean(selfie ?? sent);
  return (
    <ScreenContainer
      header="Prova de vida"
      footer={
        isTaken ? (
          <>
            <Button label="Continuar" debounceTime={500} onPress={confirm} />
            <Button
              label="Tirar outra selfie"
              kind="transparent"
              onPress={() => {
                // Clears first, so the old selfie is gone even if the customer then takes no new
                // one. The screen falls back to the tips and the first button.
                setImage();
                void photograph();
              }}
            />
          </>
        ) : (
          // A different button from the next one, which therefore takes a press at once.
          <Button key="first" label="Tirar selfie" onPress={photograph} />
        )
      }
    >
      <Title>{sent ? 'Sua selfie já chegou' : selfie ? 'Ficou boa?' : 'Mostre que é você'}</Title>
      <SelfieFrame image={selfie?.image} iconName={sent && 'check'} />
      {!isTaken && (
        <CardRows>
          {tips.map((tip) => (
            <SimpleLine key={tip.label} {...tip} />
          ))}
        </CardRows>
      )}
    </ScreenContainer>
  );
}
