/*
 * Works out which actions to offer for a type of password in the customer's situation. optionsFor
 * looks up the function for the type and calls it with the situation. Nothing is filtered here:
 * needsProof and needsLogin only mark an action, and the caller has to act on them.
 */
import type { ScreenFor } from '@/core/navigation';
import type { PasswordParams } from './client';
import { PasswordType } from './kinds';

/** An action for a password. */
export interface Option {
  label: string;
  screen: ScreenFor<PasswordParams> | 'PasswordRecover';
  /** Only for customers with a card or registered biometric data. */
  needsProof?: boolean;
  /** Requires a login first. */
  needsLogin?: boolean;
}

interface Situation {
  isLoggedIn: boolean;
  /** A user of a company, whose first password belongs to the key. */
  isCompany?: boolean;
  easyPasswordRecovery?: boolean;
}

const forget: Option = { label: 'Esqueci minha senha', screen: 'ForgotPassword', needsProof: true };

/** Users of a company confirm their identity with a registered phone. */
const forgetAtCompany: Option = { label: 'Esqueci minha senha', screen: 'PasswordRecover' };

/**
 * The order of the checks matters. A company's user gets the two company actions even if
 * easyPasswordRecovery is set, and for a person that flag leaves one single action.
 */
function eightDigits({ isLoggedIn, isCompany, easyPasswordRecovery }: Situation): Option[] {
  if (isCompany) return [{ label: 'Alterar', screen: 'ChangePasswordPJ' }, forgetAtCompany];
  if (easyPasswordRecovery) return [{ ...forget, label: 'Cadastrar senha' }];
  // A logged-in person finds the same way to ForgotPassword under "Alterar". The spread keeps
  // needsProof, so the new label doesn't drop the condition.
  return [
    isLoggedIn ? { ...forget, label: 'Alterar' } : forget,
    { label: 'Bloquear', screen: 'LockPassword8Digits', needsLogin: true },
    { label: 'Desbloquear', screen: 'UnlockPassword8Digits' },
  ];
}

/**
 * The Record type makes the compiler ask for an entry here whenever a password type is added.
 */
const options: Record<PasswordType, (situation: Situation) => Option[]> = {
  [PasswordType.EightDigits]: eightDigits,
  // Login and easyPasswordRecovery make no difference here. Only the way for a forgotten password
  // depends on the kind of customer.
  [PasswordType.SixDigits]: ({ isCompany }) => [
    { label: 'Alterar', screen: 'ChangePassword6Digits' },
    { label: 'Desbloquear', screen: 'UnlockPassword6Digits' },
    isCompany ? forgetAtCompany : forget,
  ],
  [PasswordType.FourDigits]: () => [
    { label: 'Cadastrar senha', screen: 'RegisterPassword4Digits', needsLogin: true },
    { label: 'Alterar', screen: 'ChangePassword4Digits', needsLogin: true },
    { label: 'Bloquear', screen: 'LockPassword4Digits', needsLogin: true },
    { label: 'Desbloquear', screen: 'UnlockPassword4Digits', needsLogin: true },
  ],
  [PasswordType.Syllabic]: () => [{ label: 'Solicitar um novo código', screen: 'RequestSyllabicPassword', needsLogin: true }],
};

export const optionsFor = (type: PasswordType, situation: Situation) => options[type](situation);

export const items: { id: PasswordType; label: string; description: string }[] = [
  { id: PasswordType.EightDigits, label: 'Senha de 8 dígitos', description: 'Para entrar na sua conta' },
  { id: PasswordType.SixDigits, label: 'Senha de 6 dígitos', description: 'Para confirmar o que você faz na conta' },
  { id: PasswordType.FourDigits, label: 'Senha de 4 dígitos', description: 'Para usar o cartão' },
  { id: PasswordType.Syllabic, label: 'Código de acesso', description: 'As sílabas que o caixa eletrônico pede' },
];

/**
 * RecoveryWays shows this text too, when the bank reports neither a card nor biometrics.
 */
export const NO_PROOF =
  'Para alterar sua senha por esquecimento no seu celular é necessário possuir cartões ativos ou identificação biométrica cadastrada na agência ou terminal de atendimento há mais de 7 dias.';
