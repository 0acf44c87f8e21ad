import { onlyCurrent, useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CentsField } from '@/journeys/amounts/CentsField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { convertNumberOperation } from '../../shared/format';
import { consultOperationData, isUsable } from '../financings/operations';
import { stepIn } from '../stepOf';
import { type FgtsAccount, purposes, totalOf } from './draft';
import { fgtsFlow, steps } from './flow';
import { getListOfAccounts } from './operations';

const NOTHING = 'É necessário que o valor seja maior que R$ 0,00 para realizar sua solicitação.';

async function loadAccounts(asked: Parameters<typeof getListOfAccounts>[0]) {
  const { numeroOperacao } = asked;
  const [accounts, state] = await Promise.all([getListOfAccounts(asked), consultOperationData({ numeroOperacao })]);
  return { accounts, canBeUsed: isUsable(state) };
}

export default function FgtsAccountValues(props: FlowProps) {
  const { draft, change, next } = useFlow(fgtsFlow, props);
  const { option, operationData } = draft;
  const { operationSystemNumber: numeroOperacao, lineCreditText } = operationData;
  const isSettling = option === purposes.SETTLE;
  // After a lost answer, the balances tell whether money was taken.
  const query = onlyCurrent(useAnswer(loadAccounts, { numeroOperacao, codigoFinalidade: option }));
  /** If the loan is to be settled, the bank may already say how much to take from each account. */
  const isDecided = isSettling && totalOf(query.data?.accounts ?? []) > 0;

  /** Includes the amounts that the customer has already typed. */
  const accountList = (query.data?.accounts ?? []).map((account) => {
    const typed = draft.accountList.find(({ fgtsAccountCode }) => fgtsAccountCode === account.fgtsAccountCode);
    return typed && !isDecided ? { ...account, financeValue: typed.financeValue } : account;
  });
  const total = totalOf(accountList);
  const hasBalance = accountList.some(({ balance }) => Money.cents(balance) > 0);
  const canGoOn = query.data?.canBeUsed && hasBalance;
  const whenSettling = isDecided
    ? 'Seu FGTS paga tudo o que falta.'
    : 'Informe quanto sai de cada conta para pagar tudo o que falta.';
  const promise = isSettling ? whenSettling : 'Suas próximas parcelas ficam menores.';

  const take = (code: string, cents: Cents) =>
    change({
      accountList: accountList.map((account) =>
        account.fgtsAccountCode === code ? { ...account, financeValue: writeMoney(cents) } : account,
      ),
    });
  const excess = ({ balance, financeValue }: FgtsAccount) =>
    Money.cents(financeValue) > Money.cents(balance) ? `Esta conta tem ${balance}.` : undefined;

  function goOn() {
    if (accountList.some(excess)) return;
    if (total > 0) void next({ accountList });
    else alertError(NOTHING);
  }

  return (
    <CreditPage
      heading="Usar FGTS"
      {...stepIn(steps, 'FgtsAccountValues')}
      title={isSettling ? 'Quer quitar sua dívida?' : 'Quanto você quer amortizar?'}
      text={canGoOn ? promise : undefined}
      footer={canGoOn && <Button label="Continuar" onPress={goOn} />}
    >
      <Loaded shape="amount" query={query}>
        {({ canBeUsed }) => {
          if (!canBeUsed)
            return <Note>Este financiamento está em perda ou renegociação, e não pode receber seu FGTS agora.</Note>;
          if (!hasBalance) return <Note>Você não tem saldo de FGTS para usar neste financiamento.</Note>;
          return (
            <>
              <AmountHead
                amount={writeMoney(total)}
                text={`${lineCreditText}, contrato ${convertNumberOperation(numeroOperacao)}`}
              />
              {isDecided ? (
                <CardRows title="Suas contas">
                  {accountList.map((account) => (
                    <SimpleLine
                      key={account.fgtsAccountCode}
                      label={account.employer}
                      description={account.fgtsAccountCode}
                      value={account.financeValue}
                    />
                  ))}
                </CardRows>
              ) : (
                accountList.map((account) => (
                  <CentsField
                    key={account.fgtsAccountCode}
                    name={account.fgtsAccountCode}
                    label={account.employer}
                    hint={`Conta ${account.fgtsAccountCode}, saldo de ${account.balance}`}
                    cents={Money.cents(account.financeValue)}
                    error={excess(account)}
                    onChange={(cents) => take(account.fgtsAccountCode, cents)}
                  />
                ))
              )}
            </>
          );
        }}
      </Loaded>
    </CreditPage>
  );
}
