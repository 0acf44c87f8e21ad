/*
 * Turns a currency code into the unit, decimal places and upper limit that `AmountInput` needs,
 * which then does the typing, formatting and checking.
 */
import { useMemo } from 'react';
import { decimals } from '../../masks/amount';
import { getCurrencyData, PERCENTAGE } from '../../masks/currencies';
import { AmountInput, type NumberFieldProps } from './AmountInput';

export interface MoneyFieldPropsType extends NumberFieldProps {
  /** A currency's code, such as "usd", or "percentage". */
  currencyType?: string | null;
  /** Decimal places. */
  precision?: number | null;
}

/**
 * A percentage has its label after the number, any currency before it. `singular` and `plural` let
 * `AmountInput` name the amount for screen readers on phones.
 */
function unitOf(currencyType: string) {
  const { label, singular, plural } = getCurrencyData(currencyType);
  const place = currencyType === PERCENTAGE ? { after: label } : { before: label };
  return {
    ...place,
    spoken: `Em ${plural}`,
    singular,
    plural,
    testID: 'MONEY_FIELD_CURRENCY_TAG_TEST_ID',
    boxTestID: 'MONEY_FIELD_CURRENCY_TAG_BOX_TEST_ID',
  };
}

/** For amounts of money and percentages. A percentage can't be more than 100. */
export function MoneyField({ currencyType, precision, maxValue, ...props }: MoneyFieldPropsType) {
  const places = decimals({ precision: precision ?? undefined });
  // `AmountInput` builds its mask settings again whenever `unit` is a new object, so it's kept
  // until the currency changes.
  const unit = useMemo(() => unitOf(currencyType ?? 'brl'), [currencyType]);
  // For a percentage, a `maxValue` of 30 stays 30, while 150 or none becomes 100. With two places
  // the placeholder is "0,00".
  return (
    <AmountInput
      {...props}
      precision={places}
      maxValue={currencyType === PERCENTAGE ? Math.min(maxValue ?? 100, 100) : maxValue}
      unit={unit}
      placeholder={(0).toFixed(places).replace('.', ',')}
    />
  );
}
