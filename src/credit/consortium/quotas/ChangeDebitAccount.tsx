import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import type { ConsortiumProps } from '../navigation';
import { changeDebitAccount, listDebitAccounts } from '../operations';
import { findQuota } from '../queries';
import type { QuotaKey } from '../records';
import { describeQuota } from './quota';
import { showResult } from './result';

async function loadAccounts(key: QuotaKey) {
  const [{ listaConta = [] }, quota] = await Promise.all([listDebitAccounts(), optional(findQuota(key))]);
  return { accounts: listaConta, current: quota?.conta };
}

export default function ChangeDebitAccount({ navigation, route }: ConsortiumProps<QuotaKey>) {
  const key = route.params.customParam;
  const query = useAnswer(loadAccounts, key);
  const [chosen, setChosen] = useState<string>();
  const account = query.data?.accounts.find(({ conta }) => conta === chosen);

  async function change({ agencia, conta, textoTipoConta }: NonNullable<typeof account>) {
    const done = await sign<object>({
      title: 'Trocar conta de débito',
      text: `As parcelas passam a sair da conta ${conta}.`,
      showsEnding: 'refusal',
      send: (password) => changeDebitAccount({ ...key, agencia, conta }, password),
      lookUp: async () => {
        const now = await findQuota(key);
        return now.conta === conta ? now : undefined;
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
        <Button
          label="Trocar conta"
          width="auto"
          disabled={!account || account.conta === query.data?.current}
          onPress={() => account && void change(account)}
        />
      }
    >
      <Loaded query={query}>
        {({ accounts, current }) => (
          <RadioButtonGroup
            accessibilityLabel="Conta de débito"
            options={accounts.map(({ agencia, conta, textoTipoConta }) => ({
              id: conta,
              label: textoTipoConta,
              description: `Agência ${agencia}, conta ${conta}`,
            }))}
            selectedId={chosen ?? current}
            onSelect={setChosen}
          />
        )}
      </Loaded>
    </CreditPage>
  );
}
