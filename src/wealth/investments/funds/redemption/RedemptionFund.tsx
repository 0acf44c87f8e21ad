import { useState } from 'react';
import { Money } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { amountProblem } from '../../order/amount';
import { toReais } from '../../shared/format';
import { validateRedemptionFund } from '../operations';
import { redemptionFlow } from './flow';

export default function RedemptionFund(props: FlowProps) {
  const { draft, next } = useFlow(redemptionFlow, props, ({ fund }) => ({ fund }));
  const { codigoFundo, nomeReduzidoFundo, valorSaldoTotal, valorSaldoDisponivel } = draft.fund;
  const write = useReais();
  const [isAll, setAll] = useState(false);
  const [typed, setTyped] = useState(0);
  const available = Money.cents(valorSaldoDisponivel);

  async function goOn() {
    const body = { codigoFundo, valor: toReais(isAll ? available : typed), indicadorResgateTotal: isAll ? 'S' : 'N' } as const;
    const request = await run(() => validateRedemptionFund(body));
    if (request) await next({ request });
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title={nomeReduzidoFundo} />}
      footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={goOn}>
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
          <Switch label="Resgatar tudo" value={isAll} disabled={available === 0} onValueChange={setAll} />
        </CardRows>
        {valorSaldoDisponivel < valorSaldoTotal && (
          <Note>O que está em um objetivo ou garante um empréstimo não pode ser resgatado aqui.</Note>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
