/*
 * Asks how much to invest in a fund and, if the fund allows it, whether the money comes from the
 * account or another institution. The chosen source decides how the amount is checked and whether
 * the balance is shown. On submitting, the fund, the amount in cents and the source go to
 * onSubmit; nothing is ordered here.
 */
import { useState } from 'react';
import { type Cents, isYes, Money, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { useReais } from '@/journeys/amounts/amounts';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { amountProblem, useAvailableBalance } from '../../order/amount';
import type { FundDetail } from '../operations';
import { obstacleOf } from './closingTime';

/** The customer enters the amount and where it comes from. If the balance couldn't be loaded, only the bank checks the amount. */
export function ApplicationForm({
  fund,
  onSubmit,
}: {
  fund: FundDetail;
  onSubmit(fund: FundDetail, amount: Cents, isExternal: boolean): void;
}) {
  const write = useReais();
  const balance = useAvailableBalance();
  // Starts with the account and stays there for funds that don't permit outside payment, since the
  // buttons are then not drawn.
  const [source, setSource] = useState('account');
  const isExternal = source === 'external';
  const least = Money.cents(fund.valorAplicacaoMinimo);
  // As long as there is an obstacle, its text replaces the description of the outside source and
  // the option can't be chosen.
  const obstacle = obstacleOf(fund);
  // Money from outside isn't limited by this account's balance, so only the minimum counts, and
  // the obstacle is reported once the amount itself is fine. It is worked out anew on each check
  // because the option may have been chosen before the obstacle arose. For the account, the
  // available balance is undefined until it has loaded, and the check then runs without it.
  const check = (cents: Cents) =>
    isExternal
      ? (amountProblem(cents, { least }) ?? obstacleOf(fund))
      : amountProblem(cents, { least, available: balance.data?.available });

  // The balance is split into account and automatic redemption only if the latter is above zero.
  // Otherwise both rows are given false, and the available total stands alone.
  return (
    <ScreenForm onSubmit={(_, { amount }) => onSubmit(fund, amount, isExternal)}>
      <Title size="large">Quanto você quer investir?</Title>
      <AmountField
        name="amount"
        accessibilityLabel="Valor da aplicação"
        hint={`A partir de ${writeMoney(least)}`}
        check={check}
      />
      {isYes(fund.indicadorPermissaoPagamentoInstantaneoExterno) && (
        <RadioButtonGroup
          label="De onde sai o dinheiro"
          selectedId={source}
          onSelect={setSource}
          options={[
            { id: 'account', label: 'Minha conta', description: `Conta ${KovUser.conta}` },
            {
              id: 'external',
              label: 'Outra instituição',
              description: obstacle ?? 'Pelo Open Finance',
              disabled: Boolean(obstacle),
            },
          ]}
        />
      )}
      {!isExternal && (
        <Loaded query={balance} what="o seu saldo">
          {({ available, account, automaticRedemption }) => (
            <Details
              details={[
                { label: 'Disponível para investir', value: write(available) },
                ...fact('Em conta corrente', automaticRedemption > 0 && write(account)),
                ...fact('Em resgate automático', automaticRedemption > 0 && write(automaticRedemption)),
              ]}
            />
          )}
        </Loaded>
      )}
    </ScreenForm>
  );
}
