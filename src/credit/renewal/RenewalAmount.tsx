import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { Details, fact } from '@/journeys/pages/Details';
import { beginContracting } from '../contracting/flow';
import type { CreditLine } from '../lines/line';
import { CreditPage } from '../shared/CreditPage';
import { convertNumberOperation } from '../shared/format';
import type { Renewable } from './operations';
import { debtOfAll } from './totals';

function checkAmount(amount: Cents, debt: Cents, { valorMinimoOperacao = 0, valorLimiteDisponivel }: CreditLine) {
  const least = Money.cents(valorMinimoOperacao);
  const limit = Money.cents(valorLimiteDisponivel);
  // If the limit is lower than what is renewed, it can only be for the additional money. The bank then checks the amount itself.
  const most = limit === undefined || limit < debt ? amount : limit;
  if (amount < least) return `O novo empréstimo deve ser de pelo menos ${writeMoney(least)}.`;
  if (amount > most) return `O novo empréstimo pode ser de até ${writeMoney(most)}.`;
}

/** The new loan pays off the chosen ones. The customer can also ask for additional money. */
export default function RenewalAmount({ navigation, route }: ScreenProps<{ line: CreditLine; chosen: Renewable[] }>) {
  const { line, chosen } = route.params;
  const [change, setChange] = useState<Cents>(0);
  const debt = debtOfAll(chosen);

  function proceed() {
    const numbers = chosen.map(({ numeroContratoOperacao }) => convertNumberOperation(numeroContratoOperacao));
    const renewal = {
      fields: { listaOperacaoRenegociado: chosen },
      facts: [
        ...fact('Contratos renovados', numbers.join(', ')),
        ...fact('Saldo quitado', writeMoney(debt)),
        ...fact('Seguro dos contratos renovados', 'Se houver, acaba agora. A seguradora informa se há valor a devolver'),
      ],
    };
    const amount = Money.sum([debt, change]);
    beginContracting({ line, amount, isAmountGiven: true, received: change, additions: { renewal } }, navigation);
  }

  return (
    <CreditPage
      heading="Renovação"
      title="Quer receber um valor a mais?"
      onSubmit={proceed}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <AmountField
        name="change"
        accessibilityLabel="Valor a mais"
        hint="Deixe em branco para só renovar."
        check={(typed) => checkAmount(Money.sum([debt, typed]), debt, line)}
        onChange={setChange}
      />
      <Details
        details={[...fact('Saldo a quitar', writeMoney(debt)), ...fact('Novo empréstimo', writeMoney(Money.sum([debt, change])))]}
      />
    </CreditPage>
  );
}
