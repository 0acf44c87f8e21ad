/*
 * Shares a charge either as a link within a message or as a picture of its bank slip. Both ways
 * first fetch what is missing, stop if nothing came back, and then open the share dialog, whose
 * errors go to an alert.
 */
import { KovShare } from '@/core/files';
import { fetchAnswer } from '@/core/query';
import { needed } from '@/core/request';
import { KovUser } from '@/core/user';
import { alertError, run } from '@/journeys/task/run';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { shareUrlMessage } from '../../shared/share';
import { type ChargeParams, loadCharge } from './charges';
import { postBankslip } from './operations';

const SHARE_LINK_ERROR = 'Não foi possível compartilhar sua cobrança. Link indisponível no momento.';

/**
 * The link is absent once a charge can't be paid any more, and the error text is meant for that
 * case.
 */
async function findLink(charge: number): Promise<string> {
  const { urlSolicitacaoPagamento: link } = await fetchAnswer(loadCharge, charge);
  return needed(link, SHARE_LINK_ERROR);
}

/** If the link isn't known, it is requested again. */
export async function shareCharge({ numberReceivePayment, chargeDescription, chargeValue }: ChargeParams, known?: string) {
  // An empty known link counts as unknown too, because of || instead of ??.
  const link = known || (await run(() => findLink(numberReceivePayment)));
  if (!link) return;
  const message = shareUrlMessage(KovUser.currentClient?.nickname, chargeDescription, link, chargeValue);
  await KovShare.shareUrl({ message, title: KOV_PAY_TITLE }).catch(alertError);
}

export async function shareSlip(numeroSolicitacaoPagamento: number) {
  const slip = await run(() => postBankslip({ numeroSolicitacaoPagamento }));
  if (!slip) return;
  // Charge 42 is shared as "boleto_42.png".
  const file = { base64Content: slip.imagemBoleto, fileName: `boleto_${numeroSolicitacaoPagamento}.png`, mimetype: 'image/png' };
  await KovShare.shareBase64Image(file).catch(alertError);
}
