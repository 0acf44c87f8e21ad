/*
 * Collects the amount, message and destination and keeps them in the flow's draft. Persons choose
 * between their own account and a Pix recipient, while companies choose among their own accounts.
 * Continuing first passes the gate for this device, and then goes to the summary either directly
 * or after a recipient has been chosen.
 */
import { useState } from 'react';
import type { AccountPF } from '@/core/accounts';
import { readCompanyAccounts } from '@/core/accounts/numbers';
import { KovBundleNavigation } from '@/core/bundles';
import type { Cents } from '@/core/text';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountField } from '@/journeys/amounts/AmountField';
import { choose } from '@/journeys/asking/choose';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { passFullGate } from '@/journeys/order/passFullGate';
import { CardRows } from '@/journeys/pages/CardRows';
import { choosePixPayee } from '@/pix';
import { HEADING } from './BrandSelection';
import { onSendPiwikEvent } from './events';
import { accountOf, draftOf, ownName, type TransferParams, transferFlow, writeAccount } from './flow';
import { TermFooter } from './TermFooter';

/**
 * Handed to `passFullGate` as the explanation to show.
 */
const TOO_NEW = {
  title: 'Este celular ainda não traz dinheiro de outro banco',
  text: 'Ele foi liberado há poucos dias. Até o fim desse período, transfira pelo aplicativo do outro banco.',
};

/** The amount and the destination: one of the customer's own accounts or, for persons, anyone who can receive a Pix. */
export default function TransferPixOpbInfo(props: FlowProps<TransferParams>) {
  const { navigation } = props;
  const { draft, change, next } = useFlow(transferFlow, props, draftOf);
  // Starts from the draft, so a recipient chosen earlier is still selected when the customer
  // returns to this step.
  const [destination, setDestination] = useState(draft.payee ? 'other' : 'own');
  const account = accountOf(draft);

  async function goOn(amount: Cents) {
    // Stored before the gate, so the amount isn't lost if the customer is stopped there. The
    // message needs no such step, as it is stored on every change.
    change({ amount });
    if (!(await passFullGate(navigation, TOO_NEW))) return;
    if (KovUser.isPJ()) onSendPiwikEvent('FORWARD');
    // Clears a recipient from an earlier visit. Otherwise the summary would still show that person
    // as the destination, although the customer has switched to their own account.
    if (destination === 'own') return next({ payee: undefined });
    // The flow continues only from this callback, so without a chosen recipient the customer stays
    // on this step. The bundle is closed before `next` opens the summary.
    await choosePixPayee((payee) => {
      KovBundleNavigation.closeBundle();
      void next({ payee });
    }, navigation);
  }

  return (
    <ScreenContainer
      header={HEADING}
      footer={
        <>
          <TermFooter />
          <Button label="Continuar" onPressFormBehavior="submit" />
        </>
      }
    >
      <ScreenForm onSubmit={(_, { amount }) => void goOn(amount)}>
        <Title size="large">Quanto você quer trazer?</Title>
        <AmountField
          name="amount"
          accessibilityLabel="Valor da transferência"
          initialValue={draft.amount}
          hint={draft.brand && `Origem: ${draft.brand.nome}`}
          check={(cents) => (cents > 0 ? undefined : 'Informe o valor da transferência.')}
        />
        <TextField
          name="message"
          label="Mensagem (opcional)"
          value={draft.message ?? ''}
          onChangeText={(message) => change({ message })}
          maxLength={140}
        />
        {KovUser.isPJ() ? (
          <CompanyAccount account={account} onChange={(chosen) => change({ account: chosen })} />
        ) : (
          <RadioButtonGroup
            label="Conta destino"
            selectedId={destination}
            onSelect={setDestination}
            options={[
              { id: 'own', label: 'Minha conta', description: writeAccount(account) },
              ...(draft.onlyToOwnAccount ? [] : [{ id: 'other', label: 'Outra conta', description: 'Você escolhe na área Pix' }]),
            ]}
          />
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}

/**
 * Shows the company's current destination and lets the customer pick another one. The choice isn't
 * kept here: it goes to the draft through `onChange` and comes back as `account`.
 */
function CompanyAccount({ account, onChange }: { account: AccountPF; onChange(account: AccountPF): void }) {
  const accounts = readCompanyAccounts(KovUser.accountListPJ);
  async function navigateToJurAccSelection() {
    const options = accounts.map((value) => ({ label: writeAccount(value), iconName: 'bank-2', value }));
    const chosen = await choose({ title: 'Conta destino', options });
    // Closing the choice without picking anything keeps the account as it was.
    if (chosen) onChange(chosen);
  }
  // With a single account there is nothing to choose, so the line gets no `onPress`.
  const hasChoice = accounts.length > 1;
  return (
    <CardRows title="Conta destino">
      <NavigationLine
        label={writeAccount(account)}
        description={ownName()}
        prefixIconProps={{ name: 'bank-2' }}
        onPress={hasChoice ? () => void navigateToJurAccSelection() : undefined}
      />
    </CardRows>
  );
}
