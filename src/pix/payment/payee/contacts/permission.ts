/*
 * Reads the phone's contacts and, as a separate step, asks for permission to do so. Callers can
 * tell a refusal, which gives null, from a technical failure, which throws a KovError with text
 * for the customer.
 */
import { KovError } from '@/core/errors';
import { KovRNContacts, KovRNPlatform, KovRNSettings } from '@/core/shell';
import { ask } from '@/journeys/asking/ask';

/** Null if the customer hasn't given permission. */
export async function readContacts() {
  const isAllowed = await KovRNContacts.isAllowed().catch(() => {
    throw new KovError('Erro ao carregar as permissões necessárias para solução');
  });
  if (!isAllowed) return null;
  return KovRNContacts.getAll().catch(() => {
    throw new KovError('Não conseguimos ler a agenda do celular. Tente de novo.');
  });
}

const NEEDED =
  'Para transferir para um contato de sua agenda é necessário que o app tenha permissão. Para isso você será redirecionado para as configurações do app, onde manualmente você poderá permitir o acesso do app aos contatos. Ao voltar para o app, será necessário um novo Login.';

/** After a refusal the phone doesn't ask again, so the customer is sent to its settings. */
export async function requestContacts(): Promise<boolean> {
  if (await KovRNContacts.requestPermission().catch(() => false)) return true;
  // On Android the settings open without a question, because || skips the dialog there. On other
  // platforms the customer has to agree first.
  const wantsSettings =
    KovRNPlatform.getPlatform() === 'android' || (await ask({ title: 'Atenção', text: NEEDED, yes: 'PERMITIR', no: 'CANCELAR' }));
  if (wantsSettings) KovRNSettings.openSettings();
  // Still false after opening the settings, because nothing here learns what the customer changes
  // there.
  return false;
}
