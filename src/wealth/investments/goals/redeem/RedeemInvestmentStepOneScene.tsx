/*
 * Asks how much to redeem from each investment of the goal and has the bank check it before the
 * next step. The amounts live in the flow's draft, and the rows are derived from it at each
 * render, so fields, errors and total agree. What the bank answers is stored as the draft's
 * redemptions, on which the confirmation relies.
 */
import { useState } from 'react';
import { type Cents, flag, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { keyOf } from '../goal';
import { checkGoalRedemption } from '../operations';
import { redemptionFlow, totalRansomAmount } from './flow';

/**
 * Shown at the first field while the total is zero, so that it doesn't appear once per investment.
 */
const NOTHING_CHOSEN = 'Informe quanto quer resgatar de pelo menos um investimento.';

export default function RedeemInvestmentStepOneScene(props: FlowProps) {
  const { draft, change, next } = useFlow(redemptionFlow, props);
  // Fields keep what was typed. Increasing this number renders new ones when all are filled in at once.
  const [round, setRound] = useState(0);
  const rows = draft.goal.listaOcorrenciaTabela.map((asset) => {
    const [code, held] = [asset.codigoAtivoFinanceiro, asset.worth];
    const cents: Cents = draft.amounts[code] ?? 0;
    // Exactly the held amount is allowed. With 50_000 held, 50_000 passes and 50_001 gives the
    // error.
    return { asset, code, held, cents, error: cents > held ? `Você tem ${writeMoney(held)} neste investimento.` : undefined };
  });

  function takeAll() {
    // Replaces whatever was typed, so each investment is set to all that it holds.
    change({ amounts: Object.fromEntries(rows.map(({ code, held }) => [code, held])) });
    setRound(round + 1);
  }

  async function goOn() {
    const chosen = rows.filter(({ cents }) => cents > 0);
    // No message is needed here, as the row concerned already shows its error.
    if (chosen.some(({ error }) => error)) return;
    // Untouched investments are left out. An amount equal to the holding is marked as a complete
    // redemption, for which the bank works out the amount itself.
    const listaAtivo = chosen.map(({ code, cents, held }) => ({
      codigoAtivoFinanceiro: code,
      valorResgate: Money.reais(cents),
      indicadorResgateTotal: flag(cents === held),
    }));
    const checked = await run(() => checkGoalRedemption({ ...keyOf(draft.goal), listaAtivo }));
    // Without an answer the customer stays on this step and the typed amounts remain.
    if (checked) await next({ redemptions: checked.listaAtivoResgate });
  }

  return (
    <ScreenContainer header="Resgatar" footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <ScreenForm onSubmit={goOn}>
        <Title>Quanto você quer resgatar?</Title>
        <LinkNavigation label="Resgatar tudo" onPress={takeAll} />
        {rows.map(({ asset, code, held, cents, error }, place) => (
          <CentsField
            key={`${code} ${round}`}
            name={String(code)}
            label={asset.nomeAtivoFinanceiro}
            hint={`Até ${writeMoney(held)}`}
            cents={cents}
            error={error}
            missing={place === 0 && totalRansomAmount(draft) === 0 ? NOTHING_CHOSEN : undefined}
            onChange={(typed) => change({ amounts: { ...draft.amounts, [code]: typed } })}
          />
        ))}
        <Details details={fact('Valor total do resgate', writeMoney(totalRansomAmount(draft)))} />
      </ScreenForm>
    </ScreenContainer>
  );
}
