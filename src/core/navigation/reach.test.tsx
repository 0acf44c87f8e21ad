/*
 * Checks that a text field keeps its focus while its bundle is in front, and loses it when the
 * bundle is covered.
 */
import { render, screen } from '@testing-library/react';
import { TextInput, View } from 'react-native';
import { expect, test } from 'vitest';
import { useReach } from './reach.ts';

const Bundle = ({ inFront }: { inFront: boolean }) => (
  <View {...useReach(inFront, true)}>
    <TextInput accessibilityLabel="Buscar" />
  </View>
);

test("the phone's keyboard closes when another bundle comes to the front", () => {
  const { rerender } = render(<Bundle inFront />);
  const field = screen.getByLabelText('Buscar');
  field.focus();
  // Drawing again with the same value must not interrupt the customer's typing.
  rerender(<Bundle inFront />);
  expect(document.activeElement).toBe(field);
  rerender(<Bundle inFront={false} />);
  expect(document.activeElement).toBe(document.body);
});
