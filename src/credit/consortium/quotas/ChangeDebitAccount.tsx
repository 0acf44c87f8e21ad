/*
 * Moves the debit of a quota's instalments to another of the customer's accounts. `loadAccounts`
 * fetches the accounts and the quota together and works out which account pays now; that one
 * starts out selected, and the button gets an account only when a different one is chosen.
 * `change` signs the order, and its `lookUp` reads the quota again to see whether the new account
 * is in place.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import type { ConsortiumProps } from '../navigation';
import { changeDebitAccount, listDebitAccounts } from '../operations';
import { findQuota } from '../queries';
import type { Quota, QuotaKey } from '../records';
import { describeQuota } from './quota';
import { showResult } from './result';

type Account = Pick<Quota, 'agencia' | 'conta'>;
/** Another branch can have an account with the same number. */
const idOf = ({ agencia, conta }: Account) => `${agencia} ${conta}`;
const nameOf = ({ agencia, conta }: Account) => `agência ${agencia}, conta ${conta}`;
/**
 * A quota may come without a branch. The account's own branch then stands in, so only the number
 * is compared: a quota with just `conta` '123-4' matches account '123-4' in any branch, but one
 * that also has `agencia` '10' matches only there.
 */
const paysFrom = (account: Account, { agencia = account.agencia, conta }: Partial<Account>) =>
  idOf(account) === `${agencia} ${conta}`;

async function loadAccounts(key: QuotaKey) {
  // The quota serves only to mark the current account, so it goes through `optional` and the code
  // below copes without it.
  const [{ listaConta = [] }, quota] = await Promise.all([listDebitAccounts(), optional(findQuota(key))]);
  const current = quota && listaConta.find((account) => paysFrom(account, quota));
  // With no `current`, even a single account counts as another one and is offered. If the only
  // account is the current one, the list becomes empty and the page shows its empty state, which
  // names that account.
  const hasOther = listaConta.some((account) => account !== current);
  return { accounts: hasOther ? listaConta : [], current };
}

export default function ChangeDebitAccount({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const key = route.params.customParam;
  const query = useAnswer(loadAccounts, key);
  const [chosen, setChosen] = useState<string>();
  const { accounts = [], current } = query.data ?? {};
  const currentId = current && idOf(current);
  // Undefined until the customer picks something, since `chosen` starts empty and the preselected
  // `currentId` is applied only in the list.
  const account = accounts.find((each) => idOf(each) === chosen);

  async function change({ agencia, conta, textoTipoConta }: NonNullable<typeof account>) {
    const done = await sign<object>({
      title: 'Trocar conta de débito',
      repeatable: true,
      text: `As parcelas passam a sair da ${nameOf({ agencia, conta })}.`,
      send: (password) => changeDebitAccount({ ...key, agencia, conta }, password),
      lookUp: async () => {
        const now = await findQuota(key);
        return paysFrom({ agencia, conta }, now) ? now : undefined;
      },
    });
    if (!done) return;
    showResult(navigation, {
      title: 'Conta de débito trocada',
      text: 'As próximas parcelas saem desta conta.',
      details: [...fact('Agência', agencia), ...fact(textoTipoConta, conta)],
    });
  }

  return (
    <CreditPage
      heading={describeQuota(key)}
      title="De que conta saem as parcelas?"
      footer={
        accounts.length > 0 && (
          <ChoiceButton label="Trocar conta" chosen={chosen === currentId ? undefined : account} onPress={change} />
        )
      }
    >
      <Loaded
        query={query}
        listIn={() => accounts}
        empty={{
          iconName: 'bank-2',
          title: 'Você não tem outra conta para o débito',
          text: current && `As parcelas continuam saindo da ${nameOf(current)}.`,
        }}
      >
        {() => (
          <RadioButtonGroup
            accessibilityLabel="Conta de débito"
            options={accounts.map((each) => ({
              id: idOf(each),
              label: each.textoTipoConta,
              description: `Agência ${each.agencia}, conta ${each.conta}`,
            }))}
            selectedId={chosen ?? currentId}
            onSelect={setChosen}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
