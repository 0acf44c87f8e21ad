/*
 * Checks what a `ScreenForm` hands over when amount fields keep their own values, and that an
 * empty required amount blocks it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '../asking/ScreenForm';
import { AmountField } from './AmountField';
import { CentsField } from './CentsField';

test('a form receives amounts in reais as cents, and other currencies only as text', () => {
  const onSubmit = vi.fn();
  render(
    <ScreenForm onSubmit={onSubmit}>
      <AmountField name="price" accessibilityLabel="Preço" />
      <AmountField name="abroad" accessibilityLabel="No exterior" currency="US$" />
      <CentsField name="fee" label="Tarifa" missing="Informe a tarifa" />
      <CentsField name="gift" label="Presente" />
      <Button label="Enviar" onPressFormBehavior="submit" />
    </ScreenForm>,
  );
  const type = (label: RegExp, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  // Digits fill up from the cents, so "1234" is R$ 12,34 and arrives as 1234.
  type(/Preço/, '1234');
  type(/No exterior/, '10000');
  fireEvent.click(screen.getByText('Enviar'));
  // The fee is still empty and has a `missing` text, so the first press must not submit.
  expect(onSubmit).not.toHaveBeenCalled();
  type(/Tarifa/, '250');
  fireEvent.click(screen.getByText('Enviar'));
  // The untouched optional gift counts as 0 cents instead of being left out.
  expect(onSubmit).toHaveBeenCalledWith({ abroad: 'US$ 100,00' }, { price: 1234, fee: 250, gift: 0 });
});
