import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { createForm, FormContext } from '@/design-system/form';
import { SecretField } from './SecretField';

afterEach(() => vi.restoreAllMocks());

it.each(['web', 'android', 'ios'] as const)('on %s, the field is empty after a submit, ready for another password', (system) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(system);
  const form = createForm();
  form.own(() => ({}));
  render(
    <FormContext value={form}>
      <SecretField name="secret" label="Senha" length={8} />
    </FormContext>,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Senha');
  fireEvent.change(field, { target: { value: '11223344' } });
  act(() => void form.submit());
  expect(field.value).toBe('');
});
