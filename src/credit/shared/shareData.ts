import { customerText, KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { open } from '@/core/open';
import { journeyRecord } from '@/core/records';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { alertError } from '@/journeys/task/run';
import { consultPermissionShareData } from './operations';

export async function navigateToOpenBank(codigoTipoFinalidade?: number): Promise<void> {
  const journey = {
    serviceName: 'jrd-csnt-rcpt',
    partnerName: 'openbank',
    entryPoint: 'menu',
    requestParams: { codigoTipoFinalidade },
  };
  try {
    await open(journeyRecord(journey), KovNavigation.navigation);
  } catch (failure) {
    alertError(new KovError(`Erro ao navegar para o fluxo do OpenBanking \n ${customerText(failure)}`));
  }
}

/**
 * For the effect of a result screen: invites the customer where the bank says so, and says nothing when it can't be asked.
 * Gives the function that calls the invitation off.
 */
export function inviteToShareData(
  { codigoLinhaCredito, numeroConvenio = 0 }: { codigoLinhaCredito: number; numeroConvenio?: number },
  title = 'Compartilhe seus dados conosco e tenha mais chances de novos limites.',
): () => void {
  let isWanted = true;
  async function invite() {
    const shareData = await consultPermissionShareData({ codigoLinhaCredito, numeroConvenio }).catch(() => undefined);
    if (!isWanted || shareData?.indicadorPermissaoLinhaCredito !== 'S') return;
    const text = 'Com o Kov você tem mais agilidade e segurança sobre seus dados bancários.';
    if (await askInSheet({ id: 'shareData', title, text, yes: 'COMPARTILHAR', no: 'AGORA NÃO' })) {
      await navigateToOpenBank(shareData.codigoTipoFinalidade);
    }
  }
  void invite();
  return () => {
    isWanted = false;
  };
}
