/*
 * Lists the accounts kept on this phone and lets the customer remove one or go on to add another.
 * The list is a copy in state, read from the account store for the first render and again after a
 * removal. Edit mode decides whether the rows carry a delete button. A removal needs the
 * customer's yes and then goes through removeAccount, which stops the push messages before it
 * deletes the account.
 */
import { useState } from 'react';
import { typeOf } from '@/base/login/screen/account-types';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ask } from '@/journeys/asking/ask';
import { CardRows } from '@/journeys/pages/CardRows';
import { run } from '@/journeys/task/run';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { getAccountAccessibilityText } from './getAccountAccessibilityText';
import { removeAccount } from './removeAccount';

/** The accounts that are stored on this device for the login. */
export default function StoredAccounts({ navigation }: ScreenProps) {
  // Passed as a function, not called, so React reads the store for the first state and not at
  // every render. React calls it without an object, so it can't depend on "this".
  const [stored, setStored] = useState(accounts.getAllAccounts);
  const [isEditing, setEditing] = useState(false);
  // The icon shows what the next press does, so it is a tick while editing and a pencil otherwise.
  const edit = isEditing
    ? { imageName: 'ui-selected', accessibilityLabel: 'confirmar' }
    : { imageName: 'ui-edit', accessibilityLabel: 'editar' };

  async function remove(account: AccountRecord) {
    const isSure = await ask({
      title: 'Remover esta conta?',
      text: `${account.nickname} deixa de aparecer neste celular. A conta no banco continua como está.`,
      yes: 'Remover',
      no: 'CANCELAR',
    });
    // Without a yes, nothing is started. removeAccount gives false if the bank refuses and the
    // customer then keeps the account, so the list is read again only after a truthy result.
    if (isSure && (await run(() => removeAccount(account)))) setStored(accounts.getAllAccounts());
  }

  return (
    <ScreenContainer
      header={
        <KovNavigationHeader
          title="Contas neste celular"
          leftButtons={{ imageName: 'ui-home', accessibilityLabel: 'Inicial', onPress: navigation.goBack }}
          rightButtons={stored.length > 0 && { ...edit, onPress: () => setEditing(!isEditing) }}
        />
      }
      footer={<Button label="Adicionar conta" onPress={() => navigation.navigate('NewAccount')} />}
    >
      <CardRows
        empty={{
          iconName: 'ui-user',
          title: 'Nenhuma conta neste celular',
          text: 'Ao entrar com uma conta, ela aparece aqui.',
        }}
      >
        {stored.map((account) => (
          <ActionLine
            key={account.idAccount}
            label={account.nickname}
            description={typeOf(account).describe(account)}
            accessibilityLabel={getAccountAccessibilityText(account)}
            suffixIconButtonProps={
              isEditing
                ? {
                    iconProps: { name: 'ui-delete', status: 'critical' },
                    accessibilityLabel: `Remover ${account.nickname}`,
                    // The press handler doesn't wait for the removal, which goes on while the
                    // question is open.
                    onPress: () => void remove(account),
                  }
                : undefined
            }
          />
        ))}
      </CardRows>
    </ScreenContainer>
  );
}
