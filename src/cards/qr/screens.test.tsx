import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { findNews } from '@/core/publisher/operations';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { logInWithCard, openCards, prepareCards } from '../testing';

prepareCards();

test('the sheet about terminals shows the published text', async () => {
  const { card } = await logInWithCard('marina');
  gateway.at(findNews, answering(200, [{ textoNoticia: 'Agora em mais máquinas.' }]));
  await openCards('CardCentralV2', { cardAccountNumber: card.id });
  await press('Mais opções');
  await press('Pagar com QR Code');
  await see('Agora em mais máquinas.');
  expect(screen.queryByText(/^A leitura do QR Code/)).toBeNull();
});
