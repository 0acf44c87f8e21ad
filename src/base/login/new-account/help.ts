/*
 * Supplies the help buttons below the login form, grouped by the same kind values that the form
 * uses. NewAccount looks up the list for the current kind, drops entries whose isThere says false,
 * and calls open with the whole form record. Each entry then picks the fields it needs and either
 * opens a screen or web page or asks for the missing input.
 */
import { FeatureFlag } from '@/core/features';
import { KovLinking } from '@/core/files';
import { KovNavigation } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { onlyDigits } from '@/core/text';
import { canOpen } from '@/journeys/entries/canOpen';
import { alertError, run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CHANGE_ACCESS_PASSWORD, openPasswordAbroad, openScreen } from '../flow/other-screens';
import { toPF } from '../flow/phone-side';
import { executeGetUserData } from '../operations';

// Help for people who have forgotten their password or have no account yet.

/** What has been typed so far. */
type Typed = Record<string, string>;

interface Help {
  label: string;
  /**
   * Leaving it out means that the button is shown; only a result of false hides it.
   */
  isThere?(): boolean;
  open(typed: Typed): void;
}

/** The bank's web page on which customers without an account change their password. */
const passwordPage = () => FeatureFlag.getFeatureValue('NC_CHANGE_PWD_URL') ?? '';
/**
 * The pattern wants https at the very start and a dot inside the host name, so a host like
 * "intranet" fails. The rest of the address isn't checked. A missing value fails as well, which
 * sends openNCPwdHelp to the screens inside the application.
 */
export const NCPasswordChangeLink = {
  isValidURL: () =>
    FeatureFlag.isFeatureEnabledRuleException('NC_CHANGE_PWD_URL') && /^https:\/\/[^\s/]+\.[^\s/]+/i.test(passwordPage()),
};

/**
 * readForm also puts this key in upper case, so login and password recovery use the same letter
 * case.
 */
const recoverCompanyPassword = ({ chave }: Typed) =>
  openScreen('PasswordRecover', { enterpriseKey: chave.toUpperCase(), type: CHANGE_ACCESS_PASSWORD });

/** For people who receive a salary or pension through the bank. */
const salaryAccount = journeyRecord({
  partnerName: 'abertura-contas-correntes',
  serviceName: 'onboarding-novos-proventistas',
  entryPoint: 'welcome',
});
/**
 * The journey opens only after toPF has finished.
 */
const openSalaryAccount = () => toPF().then(() => open(salaryAccount, KovNavigation.navigation));

export const help: Record<string, Help[]> = {
  pf: [
    {
      label: 'Esqueci minha senha',
      open({ dependenciaOrigem, numeroContratoOrigem }) {
        // Both fields need at least two characters. With "1234-5" as the branch and an empty
        // account, the screen opens without parameters instead of with half an account.
        const isKnown = dependenciaOrigem.length > 1 && numeroContratoOrigem.length > 1;
        openScreen('ForgotPassword', isKnown ? { dependenciaOrigem, numeroContratoOrigem } : undefined);
      },
    },
    { label: 'Abrir conta para meu salário', isThere: () => canOpen(salaryAccount), open: () => void openSalaryAccount() },
  ],
  pj: [
    { label: 'Criar senha', open: recoverCompanyPassword },
    {
      label: 'Recuperar senha',
      open(typed) {
        // A key of 7 characters gets the alert, one of 8 goes on.
        if (typed.chave.length < 8) KovAlert.alert('Informe sua chave da empresa para continuar.');
        else recoverCompanyPassword(typed);
      },
    },
  ],
  nc: [
    {
      label: 'Esqueci minha senha',
      open: ({ cpfNaoCorrentista }) => openNCPwdHelp(cpfNaoCorrentista),
    },
  ],
  aai: [
    {
      label: 'Esqueci minha senha',
      open({ chaveCliente }) {
        if (chaveCliente) void openPasswordAbroad(chaveCliente.toUpperCase());
        else KovAlert.alert('Informe sua chave de cliente para continuar.');
      },
    },
  ],
};

/** Password help for customers without an account. */
export function openNCPwdHelp(typed = '') {
  // Punctuation doesn't count: a CPF typed with two dots and a hyphen has 14 characters but gives
  // the 11 digits required below. The web page comes first and needs no CPF, so the length matters
  // only without a valid page.
  const cpf = onlyDigits(typed);
  if (NCPasswordChangeLink.isValidURL()) void KovLinking.openURL(passwordPage()).catch(alertError);
  else if (cpf.length < 11) KovAlert.alert('Digite seu CPF completo para continuar.');
  else void openPasswordCentral(cpf);
}

const openPasswordCentral = (cpf: string) =>
  run(async () => {
    // The password screen needs the customer's number besides the CPF. If this request fails, the
    // screen doesn't open.
    const { codigoCliente } = await executeGetUserData({ codigoCpf: cpf });
    openScreen('PasswordCentralScreen', { clientParameters: { mode: 'NC', cpf, mci: String(codigoCliente) } });
  });
