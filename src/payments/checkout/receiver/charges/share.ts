import { KovShare } from '@/core/files';
import { fetchAnswer, optional } from '@/core/query';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { tellFailure } from '../../shared/failure';
import { shareUrlMessage } from '../../shared/share';
import { tellProblem } from '../shared/tellProblem';
import { type ChargeParams, loadCharge } from './charges';
import { postBankslip } from './operations';

const SHARE_LINK_ERROR = 'Não foi possível compartilhar sua cobrança. Link indisponível no momento.';

/** If the link isn't known, it is requested again. */
export async function shareCharge({ numberReceivePayment, chargeDescription, chargeValue }: ChargeParams, known?: string) {
  const link = known || (await run(() => optional(fetchAnswer(loadCharge, numberReceivePayment))))?.urlSolicitacaoPagamento;
  if (!link) return tellProblem(SHARE_LINK_ERROR);
  const message = shareUrlMessage(KovUser.currentClient?.nickname, chargeDescription, link, chargeValue);
  await KovShare.shareUrl({ message, title: KOV_PAY_TITLE }).catch(tellFailure);
}

export async function shareSlip(numeroSolicitacaoPagamento: number) {
  const slip = await run(() => postBankslip({ numeroSolicitacaoPagamento }), tellFailure);
  if (!slip) return;
  const file = { base64Content: slip.imagemBoleto, fileName: `boleto_${numeroSolicitacaoPagamento}.png`, mimetype: 'image/png' };
  await KovShare.shareBase64Image(file).catch(tellFailure);
}
