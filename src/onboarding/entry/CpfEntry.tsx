/*
 * Takes a CPF and decides where the applicant goes next. Submitting the form runs `start`, which
 * begins the request and then puts two questions to the bank: whether the CPF is in the pilot, and
 * whether it has a request or an account already. Outside the pilot, an older journey takes over.
 * Errors go to `tell`, which reads the flag that `start` sets on its way.
 */
import { useEffect, useState } from 'react';
import { LogoutService } from '@/base';
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatCpf, isYes, onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CaptchaRefused } from '@/journeys/task/captcha';
import { alertError, run } from '@/journeys/task/run';
import { useFirstScreen, wholeCpf } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { Heading } from '../core/Heading';
import { goToLoginCpf } from '../core/logins';
import { findOwnCpf, isInPilot, resumeRequest, verifyReturn } from './enter';
import { CpfField } from './fields';
import { checkHolderRestrictions, simplaraAccountOldVersion } from './older-journeys';

/** Without a product, the applicant chooses one later. A CPF that is passed in can't be changed. */
type Props = ScreenProps<{ productCode?: number; cpf?: string | number; interesse?: string }>;

const CONSENT = [
  {
    id: 'consent',
    label: 'Autorizo o uso dos meus dados',
    description: 'Para confirmar minha identidade e analisar este pedido, conforme a Lei Geral de Proteção de Dados.',
  },
];

/**
 * Some applicants log in only to prove their identity. If they leave, log them out, so that the next person doesn't find their
 * session.
 */
function logOutApplicant() {
  // Looks at the bottom of the stack. If it is LoginContainer, nobody was logged in to the app
  // proper, so the session ends; above HomeTabContainer it stays.
  const isAtLogin = KovNavigation.navigation?.getState()?.routes[0]?.name === 'LoginContainer';
  if (isAtLogin && KovUser.isUserLoggedIn()) LogoutService.logout();
}

/** First screen of a request by a person, both for new and for existing requests. */
export default function CpfEntry({ navigation, route: { name: initialRoute, params = {} } }: Props) {
  const { productCode, interesse } = params;
  const isPerson = KovUser.isUserLoggedIn() && !KovUser.isPJ();
  const own = useAnswer(findOwnCpf, undefined, { enabled: isPerson });
  // A CPF that is passed in comes before the customer's own. Zero and text that isn't a number
  // count as none. If the own CPF can't be found, the field stays open for typing.
  const given = params.cpf && Number(params.cpf) ? wholeCpf(params.cpf) : own.data;
  const [typed, setTyped] = useState('');
  const cpf = onlyDigits(given ?? typed);
  const begin = useFirstScreen(initialRoute);
  // The effect only returns its cleanup, so the logout check runs when the screen is unmounted and
  // not after each render.
  useEffect(() => logOutApplicant, []);

  // A plain variable is enough, because each submit takes `start` and `tell` from the same render
  // and nothing on the screen depends on it.
  let closesOnError = false;

  async function start() {
    // Must come before the navigation below: CreateClient gets no parameters and takes the CPF and
    // product from the client.
    begin({ variant: 'individual', cpf, productCode });
    closesOnError = false;
    if (!(await isInPilot(cpf))) {
      const wantsCard = Number(productCode) === ParameterConstants.CLIENT_CREDIT_CARD_PRODUCT_CODE;
      return wantsCard ? checkHolderRestrictions(cpf, navigation, interesse) : simplaraAccountOldVersion(cpf);
    }
    // Only a failure of this one check leaves the screen. After other errors the applicant can
    // submit again, unless the captcha was refused.
    closesOnError = true;
    const check = await verifyReturn(cpf, productCode);
    closesOnError = false;
    // An open request comes first, even for customers. Customers who are logged in aren't sent to
    // the login again, but may create a request.
    if (isYes(check.indicadorRetorno)) await resumeRequest(check, cpf, navigation);
    else if (isYes(check.indicadorCorrentista) && !isPerson) navigation.navigate('AlertAlreadyClient');
    else navigation.navigate('CreateClient');
  }

  const tell = (error: Error) =>
    alertError(error, closesOnError || error instanceof CaptchaRefused ? { title: 'Opa...', leave: navigation.goBack } : {});

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <Heading title="Qual é o seu CPF?" text="Se você já começou um pedido, continuamos de onde parou." />
      <ScreenForm onSubmit={() => run(start, tell)}>
        <CpfField
          name="cpf"
          label="CPF"
          disabled={Boolean(given)}
          value={given ? formatCpf(given) : typed}
          onChangeText={setTyped}
        />
        {initialRoute === 'OnboardingLgpd' && (
          <CheckboxGroup name="consent" options={CONSENT} missing="Precisamos da sua autorização para continuar." />
        )}
      </ScreenForm>
      {!KovUser.isUserLoggedIn() && (
        <LinkNavigation label="Já tenho um cartão Kovara" onPress={() => goToLoginCpf(navigation, cpf)} />
      )}
    </ScreenContainer>
  );
}
