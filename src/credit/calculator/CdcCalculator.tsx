/*
 * Loads the monthly rate and the greatest number of instalments, takes a debt, a count and a first
 * due date from the customer, and asks the bank for the resulting instalment. The rate that was
 * loaded goes back to the bank with each calculation, so the button appears only once it is there.
 * The result is told in a message on top of the form, which keeps its entries for another
 * calculation.
 */
import { useState } from 'react';
import { withDots } from '@/core/date';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { inReais, Money } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { CentsField } from '@/journeys/amounts/CentsField';
import { tell } from '@/journeys/asking/ask';
import { DayField } from '@/journeys/day/DayField';
import { Loaded } from '@/journeys/pages/Loaded';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../shared/CreditPage';
import { monthly } from '../shared/figures';
import { fetchCdcInterestRate, simulateCdcInstalments } from './operations';

/** Calculates what another bank's loan would cost here. */
export default function CdcCalculator() {
  const query = useAnswer(fetchCdcInterestRate);
  // The 0 only bridges the time until the rate arrives. The footer has no button to submit with
  // during that time.
  const { percentualJuroMensalKovara = 0 } = query.data ?? {};
  // Held in cents, while the request takes reais: a debt of R$ 1.000,00 is 100000 here and is sent
  // as 1000.
  const [debt, setDebt] = useState<Cents>(0);
  const [count, setCount] = useState('');
  // Given as a function so that the proposed day is worked out for the first render only. Later
  // renders keep the day in the state.
  const [firstDue, setFirstDue] = useState(() => bankDay(30));

  async function calculate() {
    const result = await run(() =>
      simulateCdcInstalments({
        dataVencimento: withDots(firstDue),
        percentualJuroMensalKovara,
        quantidadeParcelaKovara: Number(count),
        valorSaldoDevedorCreditoDiretoAoConsumidor: Money.reais(debt),
      }),
    );
    // Without a result there are no figures to tell, so the form simply stays as it is.
    if (!result) return;
    tell({
      icon: 'percent-box',
      title: `${Number(count)} x de ${inReais(result.valorParcelaKovara)}`,
      text: `É o que você pagaria no Kov, com juros de ${monthly(percentualJuroMensalKovara)}, ${inReais(result.valorTotalKovara)} no total. A contratação depende de análise.`,
    });
  }

  return (
    <CreditPage
      onSubmit={() => void calculate()}
      heading="Calculadora"
      title="Quanto custaria o seu empréstimo no Kov?"
      text="Informe o que falta pagar no outro banco e compare a parcela."
      footer={query.data && <Button label="Calcular" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ quantidadeMaximoParcela: most }) => (
          <>
            <CentsField name="debt" label="Saldo devedor" missing="Digite o saldo devedor." cents={debt} onChange={setDebt} />
            <TextField
              required
              name="count"
              label="Quantidade de parcelas"
              type="digits"
              maxLength={3}
              value={count}
              onChangeText={setCount}
              customValidation={() => {
                // The upper limit comes from the bank's answer. If it is 96, "97" stops here,
                // while "0" passes this check and fails the next one. An empty text would also
                // count as 0.
                if (Number(count) > most) return `Escolha até ${most} parcelas.`;
                return Number(count) >= 1 ? undefined : 'Informe a quantidade de parcelas.';
              }}
            />
            <DayField
              required
              name="firstDue"
              label="Primeiro vencimento"
              first={bankDay(1)}
              value={firstDue}
              onChange={setFirstDue}
            />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
