import { takeSecret } from '@/core/user';
import { askSecret } from '@/journeys/secret/askSecret';
import { chosenPasswords } from '../guided/chosenPasswords';

const WRONG = 'Verifique se sua senha está correta e tente novamente.';

/** The bank doesn't have the new password yet, so the app itself compares the two. False if the customer gives up. */
export async function confirmPassword(refusal?: string): Promise<boolean> {
  const handle = await askSecret({
    title: 'Confirme com a senha que você criou',
    label: 'Senha de 6 números',
    length: 6,
    confirm: 'CONFIRMAR',
    errors: { empty: WRONG },
    refusal,
  });
  if (!handle) return false;
  return takeSecret(handle) === chosenPasswords.read(6) || confirmPassword(WRONG);
}
