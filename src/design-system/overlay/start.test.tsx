/*
 * Renders a screen with three titles beside the overlay host and follows where the focus goes and
 * what is announced. One render is carried through the whole test: a loader opens and closes, a
 * field takes the focus, the question changes twice and the screen disappears. The spy collects
 * announcements from the start, so later checks build on earlier steps.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, screen, waitFor } from '@testing-library/react';
import { AccessibilityInfo, Text, TextInput } from 'react-native';
import { expect, it, vi } from 'vitest';
import { Title } from '../components/text/Title';
import { closeOverlay, OverlayHost, openOverlay } from '.';

const Screen = ({ question }: { question: string }) => (
  <>
    <NavigationContext value={{ isFocused: () => true } as never}>
      <Title size="small" starts>
        Pix
      </Title>
      <Title>{question}</Title>
      <Title>R$ 12,50</Title>
      <TextInput accessibilityLabel="Valor" />
    </NavigationContext>
    <OverlayHost />
  </>
);

it('screen readers go on at what a new screen tells, once the loader has closed, but nobody is taken out of a field', async () => {
  const say = vi.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const { rerender } = render(<Screen question="Pix enviado" />);
  act(() => openOverlay({ id: 'loader', content: <Text>Carregando</Text> }));
  await expect(waitFor(() => expect(document.activeElement?.tagName).toBe('H1'), { timeout: 300 })).rejects.toThrow();
  act(() => closeOverlay('loader'));
  await waitFor(() => expect(document.activeElement).toBe(screen.getByText('Pix enviado')));

  const field = screen.getByLabelText('Valor');
  field.focus();
  rerender(<Screen question="Quanto você quer enviar?" />);
  // Comparing the whole list also proves that the first title was focused without being announced.
  await waitFor(() => expect(say.mock.calls).toEqual([['Quanto você quer enviar?']]));
  expect(document.activeElement).toBe(field);

  rerender(<Screen question="Quando?" />);
  rerender(<OverlayHost />); // the customer has gone back at once
  // Waiting 700 ms outlasts the 500 ms delay in `startAt`, so a late announcement would show up.
  await expect(waitFor(() => expect(say.mock.calls[1]).toBeTruthy(), { timeout: 700 })).rejects.toThrow();
});
