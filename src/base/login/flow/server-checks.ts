import type { AccountMode } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { HOST_CENTRALIZADOR, KovRequest, KovServiceVersionManager } from '@/core/request';
import { KovMarket } from '@/core/shell';
import { isYes } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { findVersionedServices, type LoginExtras } from '../operations';

// Information for the application that comes with a login. None of these functions throws.

/** Whether this version of the application may still be used. If not, the customer is asked to update it. */
export async function validarVersao({ bloqueiaAcessoVersaoApp }: LoginExtras): Promise<boolean> {
  if (!isYes(bloqueiaAcessoVersaoApp)) return true;
  const update = await ask({
    title: 'Precisamos atualizar o seu App',
    text: 'Atualize agora e aproveite a melhor experiência no aplicativo Kov',
    yes: 'ATUALIZAR',
    no: 'AGORA NÃO',
    icon: 'cloud-download-mobile',
  });
  if (update) KovMarket.openMarket();
  return false;
}

/** Loads the list of services whose answers may be stored. Companies have none. */
export async function checkVersionedServices(mode: AccountMode): Promise<void> {
  if (mode === 'PJ') return KovServiceVersionManager.removeVersionedServicesData();
  const answer = await findVersionedServices().catch(() => undefined);
  if (answer) await KovServiceVersionManager.insertOrUpdateVersionedServicesData(answer.servicoVersionamento);
}

const LIGHT_LOGIN_TIMEOUT = 2000;

/** Whether this is a light login, after which fewer functions are available. */
export async function checkLoginLight(id?: string): Promise<boolean> {
  try {
    return isYes(await KovRequest.requestServer(`${HOST_CENTRALIZADOR}/login-light`, { id }, LIGHT_LOGIN_TIMEOUT));
  } catch (error) {
    const { message } = error as Error;
    const events = AnalyticsCentral.getInstance();
    events.sendPiwikEvent('LOGIN_LIGHT', 'checkLoginLight_error', message);
    events.sendFirebaseEvent('checkLoginLight_error', { erro: message });
    return !FeatureFlag.isFeatureEnabledRuleException('LOGIN_VSK_DEFAULT');
  }
}
