/*
 * Takes a price and a quantity for each chosen good and keeps them in the list of useGoods, from
 * which the total is worked out anew at each rendering. Only a valid submit copies the goods into
 * the draft, together with the amount, and moves on.
 */
import { Fragment } from 'react';
import { writeMoney } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { CentsField } from '@/journeys/amounts/CentsField';
import type { FlowProps } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { alertError } from '@/journeys/task/run';
import { adding, lineOf } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import { CreditPage } from '../shared/CreditPage';
import { useGoods } from './choice';
import { checkTotal, financedGoods, type Good, totalOf } from './goods';

/**
 * The ids are the texts "1" to "10", so the quantity is turned into text for the field and back
 * into a number on selection.
 */
const quantities = Array.from({ length: 10 }, (_, before) => ({ id: String(before + 1), label: String(before + 1) }));

/** The customer enters the prices of the goods, which add up to the amount of the loan. */
export default function ItemInfo(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  const [goods, setGoods] = useGoods(draft);
  const amount = totalOf(goods);
  // The good to change is found by identity, so `good` must be an object from the current list.
  // The others keep their objects.
  const change = (good: Good, changes: Partial<Good>) =>
    setGoods(goods.map((each) => (each === good ? { ...good, ...changes } : each)));

  function submit() {
    // Prices are checked one by one first, because a good still at 0 could hide in a total that is
    // within the limits of the line.
    const problem = goods.some(({ price }) => price <= 0) ? 'Informe o valor de cada item.' : checkTotal(amount, lineOf(draft));
    if (problem) return alertError(problem);
    const facts = goods.map(({ nomeBemFinanciado, quantity, price }) => ({
      label: nomeBemFinanciado,
      value: `${quantity} x ${writeMoney(price)}`,
    }));
    // Amount and list come from the same goods and so agree: two items at 90,000 cents give an
    // amount of 180,000 and two entries in listaBemFinanciado.
    void next({
      amount,
      ...adding(draft, 'goods', { fields: { listaBemFinanciado: financedGoods(goods) }, facts }),
    });
  }
  return (
    <CreditPage
      {...page}
      onSubmit={submit}
      progress={45}
      title="Quanto custa cada item?"
      footer={<Button label="Simular" onPressFormBehavior="submit" />}
    >
      {goods.map((good) => (
        <Fragment key={good.codigoBemFinanciado}>
          <SectionHeading>{good.nomeBemFinanciado}</SectionHeading>
          <CentsField
            name={`price ${good.codigoBemFinanciado}`}
            label="Valor de cada um"
            missing="Informe o valor"
            cents={good.price}
            onChange={(price) => change(good, { price })}
          />
          <SelectField
            label="Quantidade"
            optionsList={quantities}
            value={String(good.quantity)}
            onSelect={(id: string) => change(good, { quantity: Number(id) })}
          />
        </Fragment>
      ))}
      <Details details={[{ label: 'Total a financiar', value: writeMoney(amount) }]} />
    </CreditPage>
  );
}
