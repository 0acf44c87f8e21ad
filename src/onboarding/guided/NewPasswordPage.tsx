import { useRef } from 'react';
import type { Navigation, ScreenFor } from '@/core/navigation';
import { takeSecret } from '@/core/user';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { FormerPassword } from '../core/FormerPassword';
import { chosenPasswords, type PasswordLength } from './chosenPasswords';
import { GuidedPage, PROGRESS_IS_LOST } from './GuidedPage';

const TEXTS = {
  6: {
    id: 'passwordSixDigit',
    title: 'Crie uma senha com 6 números. ',
    description: 'Ela será sua assinatura virtual. Você usa com cartão e para assinar o contrato de abertura da conta.',
  },
  8: {
    id: 'passwordEightDigit',
    title: 'Agora são 8 números.',
    description: 'Essa será sua senha de acesso aos canais digitais do Kov.',
  },
};

interface Props {
  navigation: Navigation;
  length: PasswordLength;
  /** Lets the bank check the password, and tells the customer if it is refused. */
  isAllowed?(password: string): Promise<boolean>;
  /** The next route. */
  next: ScreenFor;
}

/** Asks for a new account's password twice, and stores it in `chosenPasswords`. */
export function NewPasswordPage({ navigation, length, isAllowed, next }: Props) {
  const { id, ...texts } = TEXTS[length];
  const first = useRef<SecretFieldHandle>(null);

  async function choose(handles: Record<string, string>) {
    takeSecret(handles.confirmPassword);
    const password = takeSecret(handles[id]);
    if (!password || (await isAllowed?.(password)) === false) return;
    chosenPasswords.keep(length, password);
    navigation.navigate(next);
  }

  const field = { length, placeholder: '.'.repeat(length) };
  return (
    <GuidedPage navigation={navigation} exit={PROGRESS_IS_LOST} {...texts} label="AVANÇAR" onSubmit={choose}>
      <FormerPassword digits={length} />
      <SecretField
        {...field}
        ref={first}
        name={id}
        label={`Senha de ${length} números`}
        errors={{ empty: 'Senha não Informada.' }}
        autoFocus
      />
      <SecretField
        {...field}
        name="confirmPassword"
        label="Confirmar senha"
        repeats={first}
        errors={{ different: 'As Senhas não Conferem.' }}
      />
    </GuidedPage>
  );
}
