import { Money } from '@/core/text';
import { sign } from '@/journeys/order/sign';
import { DisplayStep } from '../codes';
import {
  assinarSolicitacaoLiberacaoCredito,
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
  consultarSolicitacaoLiberacaoCredito,
} from '../operations';
import type { AllowedEvents, ReleaseRequest } from '../records';

const signedSteps: number[] = [DisplayStep.WITH_THE_BANK, DisplayStep.RELEASED];

/** Loads the request, and whether there is still something to sign. If the bank doesn't tell that, the request's step does. */
export async function findWithEvents(numeroSolicitacaoLiberacao: number) {
  const key = { numeroSolicitacaoLiberacao };
  const request = await consultarSolicitacaoLiberacaoCredito(key);
  if (request.acoesPermitidasEventos) return { ...request, acoesPermitidasEventos: request.acoesPermitidasEventos };
  const { codigoEtapaExibicaoIndicada: step } = await consultarEtapaExibicaoSolicitacaoLiberacaoCredito(key);
  const acoesPermitidasEventos: AllowedEvents = { permiteApenasConsultarSolicitacao: signedSteps.includes(step) };
  return { ...request, acoesPermitidasEventos };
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
    async lookUp() {
      const { acoesPermitidasEventos } = await findWithEvents(numeroSolicitacaoLiberacao);
      return acoesPermitidasEventos.permiteApenasConsultarSolicitacao ? { info: '' } : undefined;
    },
  });
  return done !== undefined;
}
