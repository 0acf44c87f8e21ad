import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';
import type { View } from 'react-native';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { AccessibilityUtil } from '@/core/device';
import { Button } from '@/design-system/components/press/Button';
import { startAt } from '@/design-system/overlay/start';
import { SecretField } from '@/journeys/secret/SecretField';
import { type LoginEnding, selectAccount } from '../flow/ending';
import { checkLoginModeParam, type Selection } from '../flow/login-mode';
import { openForgottenPassword, openPasswordAbroad } from '../flow/other-screens';
import { AccountHeading } from './AccountHeading';
import { typeOf } from './account-types';
import { FormCard } from './FormCard';
import { useLogin } from './useLogin';

export interface AccountCardHandle {
  /** Does the same as the login button. */
  begin(): void;
}

interface Props {
  account: AccountRecord;
  ending?: LoginEnding;
  /** Set if the customer only selects an account. It says which accounts need a login all the same. */
  selection?: Selection;
  /** Absent if only this account can log in. */
  onSwitch?(): void;
  ref?: Ref<AccountCardHandle>;
}

/** A stored account with its password field and login button. */
export function AccountCard({ account, ending, selection, onSwitch, ref }: Props) {
  const { isBiometric, usePassword, password, enter, enterWithBiometry } = useLogin(account, ending);
  useImperativeHandle(ref, () => ({ begin: () => void (isBiometric ? enterWithBiometry() : password.current?.focus()) }));
  const enterButton = useRef<View>(null);
  // With a phone's screen reader, start at the login button whenever the screen becomes visible.
  useFocusEffect(
    useCallback(() => {
      if (AccessibilityUtil.isScreenReaderEnabled()) void startAt({ element: enterButton });
    }, []),
  );
  const type = typeOf(account);
  const label = selection ? 'SELECIONAR' : 'ENTRAR';
  const onlySelects = selection !== undefined && !checkLoginModeParam(selection.needsLogin, account);
  const select = (senha?: string) => selectAccount(account, ending, senha);

  return (
    <FormCard onSubmit={({ senha }) => (onlySelects ? select(senha) : enter(senha))}>
      <AccountHeading
        image={account.image}
        name={account.nickname ?? type.title}
        description={type.describe(account)}
        onSwitch={onSwitch}
      />
      {onlySelects && !checkLoginModeParam(selection.askPassword, account) ? (
        <Button ref={enterButton} label={label} onPress={() => select()} />
      ) : isBiometric && !onlySelects ? (
        <>
          <Button ref={enterButton} label={label} debounceTime={500} onPress={enterWithBiometry} />
          <Button label="Usar senha" kind="transparent" size="small" width="auto" onPress={usePassword} />
        </>
      ) : (
        <>
          <SecretField ref={password} name="senha" length={8} {...type.password} />
          <Button ref={enterButton} label={label} debounceTime={500} onPressFormBehavior="submit" />
          <ForgottenPassword account={account} />
        </>
      )}
    </FormCard>
  );
}

function ForgottenPassword({ account }: { account: AccountRecord }) {
  const open = () => {
    if (modeOf(account) === 'AAI') openPasswordAbroad(account.accountAAI?.chaveCliente, account.mci);
    else if (modeOf(account) !== 'NC') openForgottenPassword(account);
    else void import('../new-account/help').then(({ openNCPwdHelp }) => openNCPwdHelp(account.accountNC.cpf));
  };
  return <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={open} />;
}
