/*
 * Shows a text from the route parameters on a card, with one button to share it and an optional
 * second one. It loads nothing itself: the caller supplies the text, the labels and the second
 * action.
 */
import { KovShare } from '@/core/files';
import type { ScreenProps } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { alertError } from '@/journeys/task/run';
import { CreditPage } from '../shared/CreditPage';

interface Params {
  title: string;
  receiptContent: string;
  buttonLabel: string;
  hasSecondButton?: boolean;
  secondButtonLabel?: string;
  /**
   * A function handed over by the caller, so this screen needn't know where the second button
   * leads.
   */
  actionSecondButton?(): void;
}

/** A receipt whose lines are written by the bank. */
export default function ReceiptGeneric({ route }: ScreenProps<Params>) {
  const { title, receiptContent, buttonLabel, hasSecondButton, secondButtonLabel = '', actionSecondButton } = route.params;
  // A text of nothing but spaces and line breaks becomes empty here. Then the share button is left
  // out and the card shows the sentence about the missing receipt.
  const message = receiptContent.trim();
  const share = () => void KovShare.shareUrl({ title, message }).catch(alertError);
  return (
    <CreditPage
      title={title}
      footer={
        <>
          {message ? <Button label={buttonLabel} onPress={share} /> : null}
          {hasSecondButton && <Button label={secondButtonLabel} kind="transparent" onPress={() => actionSecondButton?.()} />}
        </>
      }
    >
      <Card>
        <Paragraph>{message || 'O comprovante ainda não está disponível.'}</Paragraph>
      </Card>
    </CreditPage>
  );
}
