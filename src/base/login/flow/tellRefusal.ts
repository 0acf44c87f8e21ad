import type { KovError } from '@/core/errors';
import { kit } from '@/core/ports';
import { ask } from '@/journeys/ask';
import type { SecretFieldHandle } from '@/journeys/SecretField';
import { BLOCK_ACCESS_PASSWORD, CHANGE_ACCESS_PASSWORD, hasScreen, openScreen } from './other-screens';

// The bank's own words, by which a login tells why it was refused.
const WRONG = 'Senha incorreta';
const BLOCKED = 'Senha bloqueada';

/** Says why a login was refused, where the customer can do something about it. Users of a company can renew their password. */
export async function tellRefusal(
  error: Error,
  field: SecretFieldHandle | null,
  companyUser?: { nickname?: string; enterpriseKey?: string },
) {
  const { title = '', subject = '' } = error as KovError;
  if (companyUser && title.includes(BLOCKED) && hasScreen('BlockedPasswordMessage')) {
    openScreen('BlockedPasswordMessage', { ...companyUser, type: BLOCK_ACCESS_PASSWORD });
  } else if (companyUser && title.includes(WRONG) && hasScreen('PasswordRecover')) {
    const again = await ask({ title, text: subject, yes: 'TENTAR DE NOVO', no: 'CRIAR NOVA SENHA' });
    if (again) field?.focus();
    else openScreen('PasswordRecover', { ...companyUser, type: CHANGE_ACCESS_PASSWORD });
  } else if (field && title.includes(WRONG)) {
    field.refuse([title, subject].filter(Boolean).join('. '));
  } else {
    kit().KovAlert.alert(error, 'ERROR');
  }
}
