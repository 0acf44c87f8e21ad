/*
 * Turns a refused login into the next step for the customer. The first matching branch wins:
 * company users come first, then blocked passwords abroad, then other blocked passwords, then a
 * wrong password shown in the field. What remains, including a wrong password without a field,
 * becomes a general alert.
 */
import { isBlockedPassword, isWrongPassword, type KovError, wrongPasswordText } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import type { SecretFieldHandle } from '@/journeys/secret/SecretField';
import { alertError } from '@/journeys/task/run';
import { type Credentials, storedAccount } from './credentials';
import { BLOCK_ACCESS_PASSWORD, CHANGE_ACCESS_PASSWORD, openPasswordAbroad, openScreen } from './other-screens';

/** Explains why a login was refused. If the password is blocked or forgotten, leads to the right screen for `who`. */
export async function tellRefusal(error: Error, field: SecretFieldHandle | null, who?: Credentials, nickname?: string) {
  const companyUser = who?.mode === 'PJ' && { nickname, enterpriseKey: who.enterpriseKey };
  // A plain `Error` has neither property, so the questions below fall back to empty texts.
  const { title = '', subject = '' } = error as KovError;
  const isBlocked = isBlockedPassword(error);
  if (companyUser && isBlocked) {
    openScreen('BlockedPasswordMessage', { ...companyUser, type: BLOCK_ACCESS_PASSWORD });
  } else if (companyUser && isWrongPassword(error)) {
    const again = await ask({ title, text: subject, yes: 'Tentar de novo', no: 'Criar nova senha' });
    // Only an explicit false opens the recovery; any other result puts the customer back in the
    // field.
    if (again === false) openScreen('PasswordRecover', { ...companyUser, type: CHANGE_ACCESS_PASSWORD });
    else field?.focus();
  } else if (who?.mode === 'AAI' && isBlocked) {
    // The bank abroad can't unlock passwords, only replace them.
    const replaces = await ask({ title, text: subject, yes: 'Criar nova senha', no: 'AGORA NÃO' });
    if (replaces) openPasswordAbroad(who.chave, storedAccount(who)?.mci);
  } else if (who && isBlocked) {
    // Blocked company users and customers with mode AAI were handled above, so this serves the
    // remaining modes. Declining leaves the customer on the current screen.
    const unlock = await ask({ title, text: subject, yes: 'Desbloquear', no: 'AGORA NÃO' });
    if (unlock) openScreen('UnlockPassword8Digits', { clientParameters: who });
  } else if (field && isWrongPassword(error)) {
    field.refuse(wrongPasswordText(error as KovError));
  } else {
    alertError(error);
  }
}
