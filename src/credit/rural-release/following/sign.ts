import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { sign } from '@/journeys/order/sign';
import { assinarSolicitacaoLiberacaoCredito, consultarSolicitacaoLiberacaoCredito } from '../operations';
import type { ReleaseRequest } from '../records';
import { destinationsIn, enterprisesIn } from '../request/place';

export async function findRequest(numeroSolicitacaoLiberacao: number) {
  const request = await consultarSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao });
  const { acoesPermitidasEventos, solicitacaoLiberacao } = request;
  // Nobody signs without reading who gets the money.
  if (
    !acoesPermitidasEventos.permiteApenasConsultarSolicitacao &&
    destinationsIn(enterprisesIn(solicitacaoLiberacao)).length === 0
  )
    throw new KovError('O banco não informou quem recebe este crédito.');
  return request;
}

/** Releases the credit. Returns true once the bank has accepted the signature. */
export async function signRelease({ informacoesBasicas }: ReleaseRequest, concordanciaCet: boolean): Promise<boolean> {
  const { numeroSolicitacaoLiberacao, codigoChaveControleTransacao, valorSolicitacaoLiberacao } = informacoesBasicas;
  const done = await sign({
    title: { does: 'release', amount: Money.cents(valorSolicitacaoLiberacao) },
    text: 'O crédito vai para quem está nesta solicitação.',
    // The bank releases each request only once.
    repeatable: true,
    send: (password) =>
      assinarSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao, codigoChaveControleTransacao, concordanciaCet }, password),
    async lookUp() {
      const { acoesPermitidasEventos } = await findRequest(numeroSolicitacaoLiberacao);
      return acoesPermitidasEventos.permiteApenasConsultarSolicitacao ? { info: '' } : undefined;
    },
  });
  return done !== undefined;
}
