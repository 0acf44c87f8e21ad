import { type ReactNode, useEffect, useState } from 'react';
import { Message } from '@/journeys/pages/Message';
import type { Card } from '../store';
import { askCardPassword, hasCardPassword } from './credential';

/** What only the card password opens, however the screen was reached. */
export function WithCardPassword({ card, children }: { card: Card; children: ReactNode }) {
  const [openFor, setOpenFor] = useState(() => (hasCardPassword(card) ? card.numeroContaCartao : undefined));
  const ask = async () => (await askCardPassword(card)) && setOpenFor(card.numeroContaCartao);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each card account, however often its record is renewed
  useEffect(() => void ask(), [card.numeroContaCartao]);
  if (openFor === card.numeroContaCartao) return children;
  return (
    <Message
      iconName="lock"
      title="Protegido por senha"
      text="Digite a senha de 6 dígitos para continuar."
      action={{ label: 'Digitar senha', onPress: ask }}
    />
  );
}
