import { customerText } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { open } from '@/core/open';
import { optional } from '@/core/query';
import { journeyRecord } from '@/core/records';
import { isYes } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { consultPermissionShareData } from './operations';

type Permission = Awaited<ReturnType<typeof consultPermissionShareData>>;

export interface Invitation {
  title?: string;
  /** Shown if the journey can't be started. */
  failure?: string;
}

export async function navigateToOpenBank(codigoTipoFinalidade?: number, failureText?: string): Promise<void> {
  const journey = {
    serviceName: 'jrd-csnt-rcpt',
    partnerName: 'openbank',
    entryPoint: 'menu',
    requestParams: { codigoTipoFinalidade },
  };
  const explain = (failure: Error) => failureText ?? `Erro ao navegar para o fluxo do OpenBanking \n ${customerText(failure)}`;
  await open(journeyRecord(journey), KovNavigation.navigation, explain);
}

const USUAL_TITLE = 'Compartilhe seus dados conosco e tenha mais chances de novos limites.';

/**
 * Invites the customer, if the bank's answer allows it. Returns true if the customer accepts. Closing the invitation leaves the
 * result on the screen, because the receipt is there.
 */
export async function askToShareData(shareData: Permission | undefined, { title = USUAL_TITLE, failure }: Invitation = {}) {
  if (!shareData || !isYes(shareData.indicadorPermissaoLinhaCredito)) return false;
  const text = 'Com o Kov você tem mais agilidade e segurança sobre seus dados bancários.';
  const agrees = await ask({ title, text, yes: 'COMPARTILHAR', no: 'AGORA NÃO' });
  if (agrees) await navigateToOpenBank(shareData.codigoTipoFinalidade, failure);
  return agrees;
}

/**
 * Call this in an effect of a result screen. It invites the customer if the bank allows it, and ignores errors. Returns a
 * function that cancels the invitation.
 */
export function inviteToShareData(
  { codigoLinhaCredito, numeroConvenio = 0 }: { codigoLinhaCredito: number; numeroConvenio?: number },
  invitation?: Invitation,
): () => void {
  let isWanted = true;
  async function invite() {
    const shareData = await optional(consultPermissionShareData({ codigoLinhaCredito, numeroConvenio }));
    if (isWanted) await askToShareData(shareData, invitation);
  }
  void invite();
  return () => {
    isWanted = false;
  };
}
