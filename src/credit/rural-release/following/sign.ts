import { Money } from '@/core/text';
import { sign } from '@/journeys/order/sign';
import { DisplayStep } from '../codes';
import { assinarSolicitacaoLiberacaoCredito, consultarEtapaExibicaoSolicitacaoLiberacaoCredito } from '../operations';
import type { ReleaseRequest } from '../records';

const signedSteps: number[] = [DisplayStep.WITH_THE_BANK, DisplayStep.RELEASED];

export async function isSigned(numeroSolicitacaoLiberacao: number): Promise<boolean> {
  const { codigoEtapaExibicaoIndicada } = await consultarEtapaExibicaoSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao });
  return signedSteps.includes(codigoEtapaExibicaoIndicada);
}

/** Releases the credit. Returns true once the bank has accepted the signature. */
export async function signRelease({ informacoesBasicas }: ReleaseRequest, concordanciaCet: boolean): Promise<boolean> {
  const { numeroSolicitacaoLiberacao, codigoChaveControleTransacao, valorSolicitacaoLiberacao } = informacoesBasicas;
  const done = await sign({
    title: { does: 'release', amount: Money.cents(valorSolicitacaoLiberacao) },
    text: 'O crédito vai para quem está nesta solicitação.',
    id: () => `rural release ${codigoChaveControleTransacao}`,
    send: (password) =>
      assinarSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao, codigoChaveControleTransacao, concordanciaCet }, password),
    lookUp: async () => ((await isSigned(numeroSolicitacaoLiberacao)) ? { info: '' } : undefined),
  });
  return done !== undefined;
}
