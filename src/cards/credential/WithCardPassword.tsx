import { type ReactNode, useEffect, useState } from 'react';
import { Message } from '@/journeys/pages/Message';
import type { Card } from '../store';
import { askCardPassword, hasCardPassword } from './credential';

/** Shows its children only after the card password, however the customer got here. */
export function WithCardPassword({ card, children }: { card: Card; children: ReactNode }) {
  const [openFor, setOpenFor] = useState(() => (hasCardPassword(card) ? card.numeroContaCartao : undefined));
  const ask = async () => (await askCardPassword(card)) && setOpenFor(card.numeroContaCartao);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once per card account, even if the account's data is reloaded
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
