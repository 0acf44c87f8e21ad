import { changePasswordPj } from '@/base/login';
import type { ScreenFor } from '@/core/navigation';
import type { PasswordParams } from './client';
import { PasswordType } from './kinds';
import * as bank from './operations';
import type { ResultParams } from './PasswordResultScreen';
import { type ChallengeReason, PasswordChallengeType } from './proveDevice';

/** One action with a password, which fills one screen. */
export interface PasswordForm {
  header: string;
  title: string;
  text?: string;
  warning?: string;
  digits: 4 | 6 | 8;
  /** Allows letters. */
  alphanumeric?: boolean;
  /** The customer enters a new password twice. */
  createsNew?: boolean;
  /**
   * Which password confirms the change. "current" is typed on the screen, "account" in a sheet. "new" is for customers who have
   * confirmed their identity in another way.
   */
  signedWith: 'current' | 'account' | 'new';
  confirm?: string;
  challenge?: ChallengeReason;
  /** If the bank says that the password was wrong, the customer is asked to create a new one. */
  offersNewPassword?: boolean;
  send(request: bank.PasswordRequest, password: string, next: string): Promise<object>;
  /** The screen with the result, by default "SuccessfulPassword". */
  result?: ScreenFor<ResultParams>;
  /** The texts of that screen. */
  done: { title: string; text?: string };
}

const { ForgotPassword, UnlockPassword, CentralPassword } = PasswordChallengeType;

const LETTERS_TOO = 'Ela pode ter letras e números.';

const twice = (password: string) => ({ novaSenha: password, confirmacaoNovaSenha: password });

const unlock = (digits: 4 | 6 | 8, send: typeof bank.unlockPassword8Digitos): PasswordForm => ({
  header: 'Desbloqueio de senha',
  title: `Qual é a sua senha de ${digits} dígitos?`,
  text: 'É a mesma que você usava antes do bloqueio.',
  digits,
  signedWith: 'current',
  challenge: digits === 8 ? UnlockPassword : CentralPassword,
  offersNewPassword: digits === 8,
  send: (request, senhaConta) => send({ ...request, senhaConta }),
  done: { title: 'Senha desbloqueada', text: `Você já pode usar sua senha de ${digits} dígitos.` },
});

const lock = (digits: 4 | 8, text: string, send: typeof bank.lockPassword8Digits): PasswordForm => ({
  header: 'Bloqueio de senha',
  title: `Bloquear sua senha de ${digits} dígitos?`,
  text,
  digits,
  signedWith: 'account',
  confirm: 'BLOQUEAR SENHA',
  challenge: CentralPassword,
  send,
  done: { title: 'Senha bloqueada', text: 'Para voltar a usar, desbloqueie sua senha na Central de Senhas.' },
});

const change = (digits: 4 | 6, send: typeof bank.changePassword6Digits): PasswordForm => ({
  header: 'Alterar senha',
  title: `SENHA DE ${digits} DÍGITOS`,
  digits,
  createsNew: true,
  signedWith: 'current',
  challenge: CentralPassword,
  send: (request, senhaAtual, next) => send({ ...request, senhaAtual, ...twice(next) }),
  done: { title: 'Senha alterada', text: `Use a nova senha de ${digits} dígitos a partir de agora.` },
});

export const forms: Record<string, PasswordForm> = {
  RegisterPassword4Digits: {
    header: 'Cadastrar senha',
    title: 'Crie sua senha de 4 dígitos',
    digits: 4,
    createsNew: true,
    signedWith: 'account',
    challenge: CentralPassword,
    send: (request, password, next) => bank.registerPassword4Digits({ ...request, ...twice(next) }, password),
    done: { title: 'Senha cadastrada', text: 'Você já pode usar sua senha de 4 dígitos.' },
  },
  ChangePassword4Digits: change(4, bank.changePassword4Digits),
  ChangePassword6Digits: {
    ...change(6, bank.changePassword6Digits),
    warning:
      'Após a alteração da senha, você precisa acessar sua conta em um caixa eletrônico Kov para atualizar o chip do(s) seu(s) cartão(ões).',
    result: 'PasswordChanged6Digits',
  },
  /** The login password of a company's user. It belongs to the key and not to an account. */
  ChangePasswordPJ: {
    header: 'Alterar senha',
    title: 'Senha da chave da empresa',
    text: LETTERS_TOO,
    digits: 8,
    alphanumeric: true,
    createsNew: true,
    signedWith: 'current',
    send: (_, senhaConta, next) => changePasswordPj({ senhaUsuarioNova: next, senhaUsuarioNovaConfirmacao: next, senhaConta }),
    done: { title: 'Senha alterada', text: 'Use a nova senha com a chave da empresa a partir de agora.' },
  },
  UnlockPassword4Digits: unlock(4, bank.unlockPassword4Digits),
  UnlockPassword6Digits: unlock(6, bank.unlockPassword6Digitos),
  UnlockPassword8Digits: unlock(8, bank.unlockPassword8Digitos),
  LockPassword4Digits: lock(4, 'Ela deixa de valer até você desbloquear.', bank.lockPassword4Digits),
  LockPassword8Digits: lock(8, 'Ninguém entra na sua conta com ela até você desbloquear.', bank.lockPassword8Digits),
  RequestSyllabicPassword: {
    header: 'Código de acesso',
    title: 'Solicitar um novo código?',
    text: 'Ele substitui o código atual.',
    digits: 8,
    signedWith: 'account',
    confirm: 'SOLICITAR CÓDIGO',
    challenge: CentralPassword,
    send: bank.requestSyllabicCode,
    done: { title: 'Código solicitado', text: 'Veja seu novo código de acesso no caixa eletrônico.' },
  },
};

export interface NewPasswordParams extends PasswordParams {
  /** The customer has confirmed a card. Without that, the new password has to be activated at a cash machine. */
  hasCard?: boolean;
}

/** For customers who have confirmed their identity without a password. */
export function newPasswordForm(params: NewPasswordParams): PasswordForm {
  const { passwordType = PasswordType.EightDigits, easyPasswordRecovery, clientParameters, hasCard } = params;
  const digits = passwordType === PasswordType.EightDigits ? 8 : 6;
  const isCompany = clientParameters?.mode === 'PJ';
  const alphanumeric = isCompany && digits === 8;
  return {
    header: easyPasswordRecovery ? 'Cadastrar senha' : 'Alterar senha',
    title: `Crie sua nova senha de ${digits} dígitos`,
    text: alphanumeric ? LETTERS_TOO : undefined,
    digits,
    alphanumeric,
    createsNew: true,
    signedWith: 'new',
    challenge: ForgotPassword,
    send: (request, _, next) => bank.savePassword({ ...request, tipoSenha: passwordType, ...twice(next) }),
    result: hasCard || isCompany ? 'SuccessfulPassword' : 'ATMConfirmation',
    done: { title: easyPasswordRecovery ? 'Senha cadastrada' : 'Senha alterada' },
  };
}
