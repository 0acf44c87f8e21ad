/*
 * Tests the behaviour that depends on state or effects: how a tapped step is kept and dropped in
 * the `Stepper`, and what an empty `Timeline` logs.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { type LogEntry, setLogCallback } from '../../log';
import { Stepper, Timeline } from '.';

const steps = ['Cartão', 'Fatura', 'Confirmação'].map((title) => ({ title, content: <Text>{`Sobre ${title}`}</Text> }));

it('a Stepper lets the customer look at earlier steps until the process continues', () => {
  const { rerender } = render(<Stepper steps={steps} currentProcessStepNumber={2} interactive />);
  expect(screen.getByText('Sobre Fatura')).toBeTruthy();
  // Step 3 lies beyond the reached step 2, so it gets no `onPress` and isn't exposed as a button.
  expect(screen.queryByRole('button', { name: 'Etapa 3: Confirmação' })).toBeNull();

  act(() => screen.getByRole('button', { name: 'Etapa 1: Cartão' }).click());
  expect(screen.getByText('Sobre Cartão')).toBeTruthy();

  // The given step changes from 2 to 3, so the choice of step 1, stored together with 2, no longer
  // applies.
  rerender(<Stepper steps={steps} currentProcessStepNumber={3} interactive />);
  expect(screen.getByText('Sobre Confirmação')).toBeTruthy();
});

it('a Timeline without items reports that', () => {
  const entries: LogEntry[] = [];
  // Must be set before rendering, since the report comes from an effect that `render` already
  // runs.
  setLogCallback((entry) => entries.push(entry));
  render(<Timeline timelineItems={[]} />);
  // The callback is shared by the whole module, so it is replaced to stop later entries from
  // reaching this array.
  setLogCallback(() => {});
  expect(entries[0].description).toContain('Nenhum item foi informado através da prop "timelineItems".');
});
