/*
 * Shows one virtual card with its number and CVV for as long as both can be read from memory. The
 * props carry handles, not the secrets themselves, and the values are read anew on each render.
 * Once the number is gone, the same place offers to show it again, which is left to the caller
 * through onRenew.
 */
import { useEffect, useState } from 'react';
import { KovClipboard } from '@/core/files';
import { Money } from '@/core/text';
import { readSecret } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { useReais } from '@/journeys/amounts/amounts';
import { CardFace } from '../pages';
import { type Card, formatCardNumberToView } from '../store';
import type { Handles } from './consult';
import { formatExpirationDate } from './virtualCard';

interface Props {
  card: Card;
  /**
   * May be undefined at run time, for example when the numbers were refused and the caller has no
   * entry for this card.
   */
  handles: Handles[string];
  /** Called when number and code have been deleted from memory, and the customer wants to see them again. */
  onRenew(): void;
  onPressLink(): void;
}

/**
 * In milliseconds. A number deleted right after a redraw can therefore stay visible for up to
 * about ten seconds.
 */
const LOOK_AGAIN_AFTER = 10_000;

export function VirtualCardView({ card, handles, onRenew, onPressLink }: Props) {
  const reais = useReais();
  // This one value decides the whole layout: without it, the validity, the CVV and the copy line
  // disappear together and the line for showing them again takes their place.
  const number = handles && readSecret(handles.number);
  // Renders again regularly, so that number and code also disappear from an open screen once they are deleted from memory.
  const [, redraw] = useState(0);
  // The counter's value is never used; changing it just forces a render, which reads the secrets
  // again. The cleanup stops the timer when the view is removed, such as when the customer leaves.
  useEffect(() => {
    const timer = setInterval(() => redraw((count) => count + 1), LOOK_AGAIN_AFTER);
    return () => clearInterval(timer);
  }, []);

  // Receives the plain number, not the grouped text that the card face displays.
  function copy(text: string) {
    KovClipboard.setCardNumber(text);
    showToast({ message: 'Número copiado.' });
  }

  return (
    <>
      <CardFace card={card} number={number && formatCardNumberToView(number)} />
      {number ? (
        <>
          <SimpleLine label="Validade" value={formatExpirationDate(card.dataValidadePlastico)} />
          <SimpleLine label="CVV" value={readSecret(handles.code)} />
        </>
      ) : null}
      <SimpleLine label="Limite disponível" value={reais(Money.cents(card.valorLimiteDisponivel))} />
      {number ? (
        <NavigationLine
          chevron={false}
          label="Copiar número"
          prefixIconProps={{ name: 'ui-copy' }}
          onPress={() => copy(number)}
        />
      ) : (
        <NavigationLine chevron={false} label="Mostrar número e CVV" prefixIconProps={{ name: 'ui-visible' }} onPress={onRenew} />
      )}
      <NavigationLine label="Gerenciar cartão" prefixIconProps={{ name: 'ui-settings' }} onPress={onPressLink} />
    </>
  );
}
