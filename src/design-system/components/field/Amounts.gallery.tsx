/*
 * Gallery page that shows the two number fields with different units, limits, start values and
 * states. `MoneyField` gets its unit from `currencyType`, while `NumberField` takes plain texts
 * for before and after the number.
 */
import { Sample } from '../../gallery';
import { MoneyField } from './MoneyField';
import { NumberField } from './NumberField';

/**
 * The percentage sample sets no `maxValue`, because `MoneyField` itself limits percentages to 100.
 */
export default () => (
  <>
    <Sample title="MoneyField">
      <MoneyField label="Valor" initialValue={1234.56} />
      <MoneyField label="Quanto você quer investir por mês?" minValue={100} hint="A partir de R$ 100,00" />
      <MoneyField label="Valor em dólares" currencyType="usd" value="1500" />
      <MoneyField label="Valor em pesos argentinos" currencyType="ars" />
      <MoneyField label="Percentual do salário" currencyType="percentage" value={12.5} />
      <MoneyField label="Valor" value={50} disabled />
      <MoneyField value={50} error="O valor mínimo deve ser R$ 100,00" />
    </Sample>
    <Sample title="NumberField">
      <NumberField label="Parcelas" value={12} suffix="meses" />
      <NumberField label="Dependentes" minValue={1} maxValue={10} />
      <NumberField label="Número do pedido" prefix="nº" value={4312} />
    </Sample>
  </>
);
