/*
 * Asks for the password of one of the company's accounts, the second of the two that such a login
 * needs. The route's parameters bring the accounts and the callback; `enter` passes them with the
 * chosen account and the password to `enterCompanyAccount`, and an entry that comes back goes on
 * to `onLoginPJSucceeded`. The header and the back action both leave through `leaveCompany`, so an
 * unfinished login ends the same way from either.
 */
import { useRef, useState } from 'react';
import type { CompanyAccount } from '@/core/accounts';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { withCheckDigit } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { choose } from '@/journeys/asking/choose';
import { useBack } from '@/journeys/flow/useBack';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { onlyFor } from '@/journeys/secret/secret';
import { run } from '@/journeys/task/run';
import { beginAt, CHANGE_TRANSACTIONAL_PASSWORD, openScreen } from '../flow/other-screens';
import { LogoutService, leaveBank } from '../flow/session';
import { tellRefusal } from '../flow/tellRefusal';
import { BrandButton } from '../screen/BrandButton';
import { BrandHeader } from '../screen/BrandHeader';
import { BrandScreen } from '../screen/BrandScreen';
import { FormCard } from '../screen/FormCard';
import { type EnterPasswordParams, enterCompanyAccount } from './company';

const describe = ({ dependenciaOrigem, numeroContratoOrigem }: CompanyAccount) => {
  return { label: `Conta ${withCheckDigit(numeroContratoOrigem)}`, description: `Agência ${withCheckDigit(dependenciaOrigem)}` };
};

/**
 * Until an account has been entered no user is logged in, so the session opened with the key's
 * password is ended first. Someone who came from the home to change accounts is logged in and
 * keeps the session.
 */
function leaveCompany(navigation: Navigation, { resetNavigationIfNeeded, modalPresentation, onDismiss }: EnterPasswordParams) {
  if (!KovUser.isUserLoggedIn()) leaveBank();
  if (!resetNavigationIfNeeded || modalPresentation) return navigation.goBack();
  onDismiss?.();
  beginAt('LoginContainer');
}

/** Second step of a company's login: choosing an account and entering its password. */
export default function EnterPasswordPJ({ navigation, route: { params } }: ScreenProps<EnterPasswordParams>) {
  const { accounts, account, enterpriseName, onLoginPJSucceeded } = params;
  // `accounts[0]` needs a list that isn't empty; `loginCompany` refuses a key without accounts
  // before this screen can open.
  const [chosen, setChosen] = useState(params.accountPFofPJ ?? accounts[0]);
  const password = useRef<SecretFieldHandle>(null);

  useBack(() => leaveCompany(navigation, params));

  async function changeAccount() {
    const options = accounts.map((value) => ({ ...describe(value), value }));
    // Without a choice, the account stays as it was.
    setChosen((await choose({ title: 'Qual conta você quer acessar?', options })) ?? chosen);
  }

  async function enter(secret: string) {
    const entry = await run(
      () => onlyFor(secret, enterCompanyAccount(params, chosen, secret)),
      (error) => tellRefusal(error, password.current),
    );
    // `enterCompanyAccount` returns undefined once it has logged out because this version is too
    // old, and then the login must not go on.
    if (entry) onLoginPJSucceeded?.(entry, chosen);
  }

  // Branch and account number come from the chosen account, but the key and the nickname from the
  // user's own record.
  const recoverPassword = () =>
    openScreen('PasswordRecover', {
      dependenciaOrigem: chosen.dependenciaOrigem,
      numeroContratoOrigem: chosen.numeroContratoOrigem,
      enterpriseKey: account.accountPJ.enterpriseKey,
      nickname: account.nickname,
      type: CHANGE_TRANSACTIONAL_PASSWORD,
    });

  return (
    <BrandScreen
      header={<BrandHeader isModal onLeave={() => leaveCompany(navigation, params)} />}
      footer={
        params.showChangeCompany && (
          <BrandButton kind="text" label="Trocar de empresa" onPress={() => LogoutService.logout(navigation, true)} />
        )
      }
    >
      <Title size="large" color="white" style={{ marginBottom: 24 }}>
        {enterpriseName || account.nickname}
      </Title>
      <FormCard onSubmit={({ senha }) => enter(senha)}>
        <NavigationLine {...describe(chosen)} onPress={accounts.length > 1 ? changeAccount : undefined} />
        <SecretField ref={password} name="senha" label="Senha da conta, de 6 dígitos" length={6} autoFocus />
        <Button label="ENTRAR" debounceTime={500} onPressFormBehavior="submit" />
        <Button label="Esqueci minha senha" kind="transparent" size="small" width="auto" onPress={recoverPassword} />
      </FormCard>
    </BrandScreen>
  );
}
