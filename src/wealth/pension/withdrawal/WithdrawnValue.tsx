import { useState } from 'react';
import { Money } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { amountProblem } from '../../investments/order/amount';
import { PensionPage } from '../shared/PensionPage';
import { getFundoEmCarencia, withdrawalFlow } from './flow';

export default function WithdrawnValue(props: FlowProps) {
  const { draft, next } = useFlow(withdrawalFlow, props, ({ item }) => ({ item, amount: 0 }));
  const { item } = draft;
  const [isAll, setAll] = useState(false);
  const [typed, setTyped] = useState(0);
  const write = useReais();
  const available = Money.cents(item.valorDisponivelResgate);
  const grace = Math.max(0, ...(item.funds ?? []).map(({ textoNome }) => getFundoEmCarencia(item, textoNome) ?? 0));

  if (available === 0) {
    const text =
      grace > 0
        ? `O plano está em carência por mais ${grace} ${grace === 1 ? 'dia' : 'dias'}.`
        : 'O plano não tem saldo livre para resgate.';
    return (
      <PensionPage title="Resgatar">
        <Message iconName="ui-clock" title="Nada para resgatar agora" text={text} />
      </PensionPage>
    );
  }
  return (
    <PensionPage title={item.textoNomePlano} next={{ label: 'Simular resgate' }}>
      <ScreenForm onSubmit={() => void next({ amount: isAll ? available : typed })}>
        <Title size="large">Quanto você quer resgatar?</Title>
        <AmountField
          key={String(isAll)}
          name="amount"
          accessibilityLabel="Valor do resgate"
          initialValue={isAll ? available : typed}
          disabled={isAll}
          hint={`Disponível para resgate: ${write(available)}`}
          check={(cents) => amountProblem(cents, { available })}
          onChange={setTyped}
        />
        <CardRows>
          <Switch label="Resgatar tudo" value={isAll} onValueChange={setAll} />
        </CardRows>
      </ScreenForm>
    </PensionPage>
  );
}
