import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { type ChargeQuery, getTransactionRequestDetailsV3 } from './operations';

/** The code of a charge, of which only the number is known. The bank also tells it to the person who has to pay. */
export async function codeOfCharge(id: ChargeQuery['codigoIdentificadorSolicitacao']): Promise<string> {
  const answer = await getTransactionRequestDetailsV3({ codigoIdentificadorSolicitacao: id, pj: KovUser.isPJ() });
  const code = answer.consultarSolicitacaoPixOutputV3?.qrcode;
  if (!code) throw new KovError('Não foi possível detalhar a cobrança, tente novamente mais tarde');
  return code;
}
