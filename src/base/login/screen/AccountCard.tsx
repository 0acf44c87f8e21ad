import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useImperativeHandle, useRef } from 'react';
import type { View } from 'react-native';
import { type AccountRecord, modeOf } from '@/core/accounts';
import { hasScreen } from '@/core/bundles';
import { AccessibilityUtil } from '@/core/device';
import { kit } from '@/core/ports';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { PressArea } from '@/design-system/press/PressArea';
import { useTokens } from '@/design-system/theme';
import { SecretField } from '@/journeys/order/SecretField';
import { type Ending, selectAccount } from '../flow/ending';
import { checkLoginModeParam, type Selection } from '../flow/login-mode';
import { forgottenPassword, openScreen } from '../flow/other-screens';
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
  /** Opens the keyboard at once. */
  autoFocus?: boolean;
  ref?: Ref<AccountCardHandle>;
}

/** An account that the phone knows, and its way in. */
export function AccountCard({ account, ending, selection, onSwitch, autoFocus, ref }: Props) {
  const { ColorIconSoft } = useTokens();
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
      <PressArea onPress={onSwitch} accessibilityHint={onSwitch && 'Troca de conta'} style={row}>
        <Avatar
          source={account.image ? { base64: account.image } : undefined}
          label={account.nickname ?? type.title}
          description={type.describe(account)}
          rightView={onSwitch && <Icon name="ui-chevron-small-down" color={ColorIconSoft} />}
        />
      </PressArea>
      {onlySelects && !checkLoginModeParam(selection.askPassword, account) ? (
        <Button ref={enterButton} label={label} width="auto" onPress={() => select()} />
      ) : isBiometric && !onlySelects ? (
        <>
          <Button ref={enterButton} label={label} width="auto" debounceTime={500} onPress={enterWithBiometry} />
          <Button label="Usar senha" kind="transparent" size="small" width="auto" onPress={usePassword} />
        </>
      ) : (
        <>
          <SecretField ref={password} name="senha" length={8} {...type.password} autoFocus={autoFocus} />
          <Button ref={enterButton} label={label} width="auto" debounceTime={500} onPressFormBehavior="submit" />
          <ForgottenPassword account={account} safeMode={ending?.safeMode} />
        </>
      )}
    </FormCard>
  );
}

function ForgottenPassword({ account, safeMode }: { account: AccountRecord; safeMode?: boolean }) {
  const [screen, params] = forgottenPassword(account);
  if (!hasScreen(screen)) return null;
  const open = () => {
    if (safeMode) kit().KovAlert.alert('Por enquanto não é possível trocar a senha. Tente de novo em instantes.');
    else if (modeOf(account) !== 'NC') openScreen(screen, params);
    else void import('../new-account/help').then(({ openNCPwdHelp }) => openNCPwdHelp(account.accountNC.cpf));
  };
  return <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={open} />;
}

// Its touch area reaches over the edge of what it shows.
const row = { margin: -8, padding: 8, borderRadius: 14 };
