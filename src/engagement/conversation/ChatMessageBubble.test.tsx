/*
 * Checks when a bubble shows the text that comes with a file and when it leaves it out. The file's
 * name must appear in each case.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { ChatMessageBubble } from './ChatMessageBubble';
import { type Conversation, conversationState } from './conversation';
import type { ShownMessage } from './message';

const file = { name: 'conta.pdf', mimeType: 'application/pdf' };

test.each<[string, Partial<ShownMessage>, string, boolean]>([
  ['from the bank', { from: 'bank', text: 'Assine a página 2' }, 'Assine a página 2', true],
  ['with the number of the request', { text: 'Arquivo enviado, PROTOCOLO 123' }, 'PROTOCOLO 123', true],
  ['that is still being sent', { text: 'Arquivo enviado, PROTOCOLO', reference: undefined }, 'PROTOCOLO', false],
])('the text that goes with a file %s', (_, more, text, isShown) => {
  // `more` comes last, so the explicit undefined in the third row overrides the reference '1' and
  // stands for a message without a number yet.
  const message: ShownMessage = { id: '1', reference: '1', from: 'customer', text: '', time: 1, file, ...more };
  // The state is enough here, because the bubble calls `downloadByItself` only if it exists.
  const conversation = { state: conversationState() } as Conversation;
  const { container } = render(<ChatMessageBubble conversation={conversation} message={message} onOpenFile={() => {}} />);
  expect(container.textContent).toContain('conta.pdf');
  expect(container.textContent?.includes(text)).toBe(isShown);
});
