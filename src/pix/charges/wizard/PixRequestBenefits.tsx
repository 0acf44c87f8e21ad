/*
 * Lets the customer grant discounts and a rebate, starting from what the draft already has. Rows,
 * rebate and the two switches are local state until the form is submitted, and only then written
 * to the draft through next. A switch hides its fields without emptying them, so turning it on
 * again brings the entries back.
 */
import { useState } from 'react';
import { writeMoney } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { CentsField } from '@/journeys/amounts/CentsField';
import { DiscountRows, withAnother } from '@/journeys/amounts/DiscountRows';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { ChargeStep } from './ChargeStep';
import { explainBenefits } from './explanations';
import { chargeFlow } from './flow';

/** Discounts and rebate for a charge with a due date. */
export default function PixRequestBenefits(props: FlowProps) {
  const { draft, next } = useFlow(chargeFlow, props);
  const dueDate = draft.due?.expirationDate ?? '';
  const [hasDiscount, setHasDiscount] = useState(draft.discounts.length > 0);
  // Discounts in the draft have no id, so their position becomes one: two discounts get 0 and 1,
  // and the next added row gets 2. Without any, an empty row is prepared, so that fields are there
  // as soon as the switch is turned on.
  const [rows, setRows] = useState(hasDiscount ? draft.discounts.map((each, id) => ({ ...each, id })) : withAnother([]));
  const [hasDejection, setHasDejection] = useState(draft.dejectionValue > 0);
  const [dejectionValue, setDejectionValue] = useState(draft.dejectionValue);

  // The switches decide what counts: rows or a rebate entered earlier go out as an empty list or 0
  // if theirs is off. The ids are dropped, since they only serve the rows on the screen.
  const submit = () =>
    void next({
      discounts: hasDiscount ? rows.map(({ date, value }) => ({ date, value })) : [],
      dejectionValue: hasDejection ? dejectionValue : 0,
    });

  // The first discount may start at the bank's current day, a later one at the date of the row
  // before it, if that is filled in.
  return (
    <ChargeStep draft={draft} onHelp={explainBenefits}>
      <ScreenForm onSubmit={submit}>
        <Title>Aqui você pode definir vantagens para o pagador.</Title>
        <Switch
          name="hasDiscount"
          label="Tem desconto?"
          description="Para quem paga antes: o maior desconto vem primeiro."
          value={hasDiscount}
          onValueChange={setHasDiscount}
        />
        {hasDiscount && (
          <DiscountRows
            rows={rows}
            firstDayOf={(place) => rows[place - 1]?.date || bankDay()}
            dueDate={dueDate}
            onChange={setRows}
            onAdd={() => setRows(withAnother(rows))}
          />
        )}
        <Switch
          name="hasDejection"
          label="Tem abatimento?"
          description="Defina um valor de abatimento. Ah! Ele é aplicado mesmo após o vencimento."
          value={hasDejection}
          onValueChange={setHasDejection}
        />
        {hasDejection && (
          <CentsField
            name="dejectionValue"
            label="Valor do abatimento"
            missing="Preencha o valor do abatimento"
            cents={dejectionValue}
            onChange={setDejectionValue}
          />
        )}
        <Caption>{`A cobrança é de ${writeMoney(draft.value)} e vence em ${dueDate}.`}</Caption>
      </ScreenForm>
    </ChargeStep>
  );
}
