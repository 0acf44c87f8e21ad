/*
 * Types a password into a single field inside a form and submits it, on a pretended platform. The
 * value left in the input shows whether the form took the password or refused it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { createForm, FormContext } from '@/design-system/form';
import { SecretField } from './SecretField';

afterEach(() => vi.restoreAllMocks());

function submit(system: typeof Platform.OS, value: string, props = {}) {
  // This has to come before rendering, since the field reads the platform both when it is drawn
  // and at each change.
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(system);
  const form = createForm();
  form.own(() => ({}));
  render(
    <FormContext value={form}>
      <SecretField name="secret" label="Senha" length={8} {...props} />
    </FormContext>,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Senha');
  fireEvent.change(field, { target: { value } });
  act(() => void form.submit());
  return field;
}

it.each(['web', 'android', 'ios'] as const)('on %s, the field is empty after a submit, ready for another password', (system) => {
  expect(submit(system, '11223344').value).toBe('');
});

it("on phones, which can't remove a sign that isn't allowed, the password isn't sent without it", () => {
  // Without the `#`, eight allowed characters remain, so the length alone would pass.
  // `hasForbidden` is what stops the submit, before `getValue` clears the input.
  expect(submit('android', 'Casa#2026', { alphanumeric: true }).value).toBe('Casa#2026');
  expect(screen.getByText('Use só letras e números')).toBeTruthy();
});
