import type { ComponentProps } from 'react';
import { splitPhone } from '@/core/text/phone-number';
import type { Values } from '@/design-system/form';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { FormStep } from '../form/FormStep';
import { PhoneField } from './fields';
import type { Phone } from './operations';

interface Props extends Pick<ComponentProps<typeof FormStep>, 'task' | 'title' | 'text'> {
  onPhone(phone: Phone): unknown;
}

/** Asks for the number twice, because it isn't confirmed right away and typing errors would go unnoticed. */
export function PhoneTwice({ onPhone, ...frame }: Props) {
  function submit({ cell_phone, cellPhoneConfirm }: Values) {
    if (cell_phone === cellPhoneConfirm) onPhone(splitPhone(cell_phone));
    else KovAlert.alert('Os números informados devem ser iguais!', 'WARNING');
  }
  return (
    <FormStep {...frame} onSubmit={submit}>
      <PhoneField />
      <PhoneField name="cellPhoneConfirm" label="Repita o celular" />
    </FormStep>
  );
}
