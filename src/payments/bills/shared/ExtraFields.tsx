import { DateUtil } from '@/core/date';
import { DateField } from '@/design-system/components/calendar/DateField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { Form } from '@/design-system/translations/shared';
import { bankDay } from '@/journeys/source';
import type { ExtraField, TypeOf } from './extra-fields';

/** Additional fields that the issuer requires. The form receives their values by key. */
export function ExtraFields({ fields, typeOf, required }: { fields: ExtraField[]; typeOf: TypeOf; required?: boolean }) {
  const minDate = DateUtil.format(DateUtil.subtract(bankDay(), 10, 'y'), 'YYYY-MM-DD');
  const needsAmount = (reais: number) => (required && !reais ? Form.default.required : undefined);
  return fields.map((field) => {
    const { chave, rotulo, textoAjuda } = field;
    const props = { name: chave, label: rotulo, required, hint: required ? textoAjuda : 'Opcional' };
    const type = typeOf(field);
    if (type === 'date') return <DateField key={chave} {...props} minDate={minDate} />;
    const accessibilityLabel = (required && textoAjuda) || rotulo;
    if (type === 'text') return <TextField key={chave} {...props} accessibilityLabel={accessibilityLabel} />;
    return <MoneyField key={chave} {...props} accessibilityLabel={accessibilityLabel} customValidation={needsAmount} />;
  });
}
