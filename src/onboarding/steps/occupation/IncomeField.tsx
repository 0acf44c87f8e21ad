import { MoneyField, type MoneyFieldPropsType } from '@/design-system/components/field/MoneyField';

/** The form receives the amount as `renda`. */
export const IncomeField = ({ label = 'Renda mensal', ...props }: MoneyFieldPropsType) => (
  <MoneyField name="renda" label={label} hint="Sem descontar impostos" required maxLength={15} {...props} />
);
