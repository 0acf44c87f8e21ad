/*
 * Lets the customer pay several instalments of a quota at once, or all that remain. The quota
 * loaded by `useQuota` supplies the choices, and `priceOf` prices each of them. The same function
 * prices the button and the order, so the amount on screen, the amount signed and the amount sent
 * agree. After a signed order the result page takes over, with the remaining balance worked out
 * from the quota as it was before the payment.
 */
import { useState } from 'react';
import { countOf, inReais, Money, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { actionOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../shared/CreditPage';
import type { ConsortiumProps } from '../navigation';
import { payAhead } from '../operations';
import { paidInto, useQuota } from '../queries';
import type { Quota, QuotaKey } from '../records';
import { describeQuota, keyOf, payerOf, paymentOf, priceOf } from './quota';
import { showResult } from './result';

const COUNTS = [1, 3, 6, 12];

const instalments = (count: number) => countOf(count, 'parcela');

/**
 * The count that settles the quota comes last and replaces an equal one, because the filter keeps
 * only smaller counts: 5 left gives 1, 3 and 5, while 3 left gives 1 and 3, with 3 labelled
 * "Quitar a cota".
 */
const optionsOf = (quota: Quota) => {
  const left = quota.quantidadeParcelaRestante;
  return [...COUNTS.filter((count) => count < left), left].map((count) => ({
    id: String(count),
    label: count === left ? 'Quitar a cota' : `Antecipar ${instalments(count)}`,
    value: inReais(priceOf(quota, count)),
  }));
};

export default function AdvanceOrSettlePayment({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const query = useQuota(route.params.customParam);
  // Has to be an id that `optionsOf` produces. '1' is there whenever something is left, even when
  // 1 is also the settling count.
  const [chosen, setChosen] = useState('1');

  async function pay(quota: Quota) {
    const quantidadeParcela = Number(chosen);
    const valorPagamento = priceOf(quota, quantidadeParcela);
    const done = await sign({
      title: paymentOf(quota, valorPagamento),
      text: `${instalments(quantidadeParcela)} do consórcio, com o saldo ${payerOf(quota)}.`,
      send: (password) => payAhead({ ...keyOf(quota), quantidadeParcela, valorPagamento }, password),
      ...paidInto(quota, valorPagamento),
    });
    if (!done) return;
    // Subtracted in cents. `priceOf` caps the payment at the balance, so this can't go below zero:
    // a balance of R$ 500,00 and 3 instalments of R$ 200,00 give a payment of R$ 500,00 and 0
    // left.
    const left = Money.minus(Money.cents(quota.valorSaldoDevedor), Money.cents(valorPagamento));
    showResult(navigation, {
      title: left > 0 ? 'Parcelas antecipadas' : 'Cota quitada',
      amount: inReais(valorPagamento),
      details: fact('Falta pagar', left > 0 && writeMoney(left)),
    });
  }

  const { data } = query;
  return (
    <CreditPage
      heading={describeQuota(route.params.customParam)}
      title="Quanto você quer pagar agora?"
      footer={
        data && data.quantidadeParcelaRestante > 0 ? (
          <Button label={actionOf(paymentOf(data, priceOf(data, Number(chosen))))} onPress={() => void pay(data)} />
        ) : null
      }
    >
      <Loaded query={query}>
        {(quota) =>
          quota.quantidadeParcelaRestante > 0 ? (
            <RadioButtonGroup
              accessibilityLabel="Parcelas a pagar"
              options={optionsOf(quota)}
              selectedId={chosen}
              onSelect={setChosen}
            />
          ) : (
            <Note>Você já pagou todas as parcelas desta cota.</Note>
          )
        }
      </Loaded>
    </CreditPage>
  );
}
