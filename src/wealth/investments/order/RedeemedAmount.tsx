/*
 * Lets the customer choose how much to redeem, with an amount field and a switch for everything.
 * The parent holds the chosen value and gets each change through `onChange`, while the last typed
 * amount stays here. While the switch is on, the field is locked and shows the available amount.
 */
import { useState } from 'react';
import type { Cents } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { amountProblem } from './amount';

/** In cents. */
export interface Redeemed {
  amount: Cents;
  isAll: boolean;
}

export const NOTHING_YET: Redeemed = { amount: 0, isAll: false };

interface Props {
  available: Cents;
  value: Redeemed;
  onChange(redeemed: Redeemed): void;
}

/** The customer redeems a part of the available amount, or all of it. */
export function RedeemedAmount({ available, value: { isAll }, onChange }: Props) {
  const write = useReais();
  // Kept apart from the reported value so that it survives the switch: type 5000, turn the switch
  // on and off again, and 5000 is reported once more.
  const [typed, setTyped] = useState<Cents>(0);

  function change(amount: Cents) {
    setTyped(amount);
    onChange({ amount, isAll: false });
  }

  return (
    <>
      <AmountField
        name="amount"
        accessibilityLabel="Valor do resgate"
        value={isAll ? available : typed}
        disabled={isAll}
        hint={`Disponível para resgate: ${write(available)}`}
        check={(cents) => amountProblem(cents, { available })}
        onChange={change}
      />
      <CardRows>
        <Switch
          label="Resgatar tudo"
          value={isAll}
          disabled={!(available > 0)}
          onValueChange={(all) => onChange({ amount: all ? available : typed, isAll: all })}
        />
      </CardRows>
    </>
  );
}
