import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';
import type { View } from 'react-native';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { AccessibilityUtil } from '@/core/device';
import { Button } from '@/design-system/components/press/Button';
import { SecretField } from '@/journeys/order/SecretField';
import { type Ending, selectAccount } from '../flow/ending';
import { checkLoginModeParam, type Selection } from '../flow/login-mode';
import { forgottenPassword, openPasswordAbroad, openScreen } from '../flow/other-screens';
import { AccountHeading } from './AccountHeading';
import { typeOf } from './account-types';
import { FormCard } from './FormCard';
import { useLogin } from './useLogin';

export interface AccountCardHandle {
  /** Does what the enter button begins with. */
  begin(): void;
}

interface Props {
  account: AccountRecord;
  ending?: Ending;
  /** The customer chooses an account for the caller, who says which of them still have to log in. */
  selection?: Selection;
  /** Absent where only this account may log in. */
  onSwitch?(): void;
  ref?: Ref<AccountCardHandle>;
}

/** An account that the phone knows, and its way in. */
export function AccountCard({ account, ending, selection, onSwitch, ref }: Props) {
  const { isBiometric, usePassword, password, enter, enterWithBiometry } = useLogin(account, ending);
  useImperativeHandle(ref, () => ({ begin: () => void (isBiometric ? enterWithBiometry() : password.current?.focus()) }));
  const enterButton = useRef<View>(null);
  // Who listens to the screen begins there, also on each return.
  useFocusEffect(
    useCallback(() => {
      if (AccessibilityUtil.isScreenReaderEnabled()) AccessibilityUtil.focusOnView(enterButton);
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
        <Button ref={enterButton} label={label} width="auto" onPress={() => select()} />
      ) : isBiometric && !onlySelects ? (
        <>
          <Button ref={enterButton} label={label} width="auto" debounceTime={500} onPress={enterWithBiometry} />
          <Button label="Usar senha" kind="transparent" size="small" width="auto" onPress={usePassword} />
        </>
      ) : (
        <>
          <SecretField ref={password} name="senha" length={8} {...type.password} />
          <Button ref={enterButton} label={label} width="auto" debounceTime={500} onPressFormBehavior="submit" />
          <ForgottenPassword account={account} />
        </>
      )}
    </FormCard>
  );
}

function ForgottenPassword({ account }: { account: AccountRecord }) {
  const [screen, params] = forgottenPassword(account);
  const open = () => {
    if (modeOf(account) === 'AAI') openPasswordAbroad(account.accountAAI?.chaveCliente, account.mci);
    else if (modeOf(account) !== 'NC') openScreen(screen, params);
    else void import('../new-account/help').then(({ openNCPwdHelp }) => openNCPwdHelp(account.accountNC.cpf));
  };
  return <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={open} />;
}
