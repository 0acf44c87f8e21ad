import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { type ChargeQuery, type CreatedCharge, getTransactionRequestDetailsV3, type PixChargeRecord } from './operations';

type ChargeId = ChargeQuery['codigoIdentificadorSolicitacao'];

/** The code of a charge, of which only the number is known. The bank also tells it to the person who has to pay. */
export async function findCodeOfCharge(id: ChargeId): Promise<string | undefined> {
  const answer = await getTransactionRequestDetailsV3({ codigoIdentificadorSolicitacao: id, pj: KovUser.isPJ() });
  return answer.consultarSolicitacaoPixOutputV3?.qrcode;
}

/** What the bank has answered when it created the charge. */
export async function createdIn({ codigoIdentificacaoSolicitacaoPagamento: id }: PixChargeRecord): Promise<CreatedCharge> {
  const answer = await getTransactionRequestDetailsV3({ codigoIdentificadorSolicitacao: id, pj: KovUser.isPJ() });
  const { qrcode, imagemQrcode } = answer.consultarSolicitacaoPixOutputV3 ?? {};
  return { idSolicitacao: id, qrcode, imagemQrcode };
}

/** Fails if the charge has no code. */
export async function codeOfCharge(id: ChargeId): Promise<string> {
  const code = await findCodeOfCharge(id);
  if (!code) throw new KovError('Não foi possível detalhar a cobrança, tente novamente mais tarde');
  return code;
}
