import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { sign } from '@/journeys/order/sign';
import { DisplayStep } from '../codes';
import {
  assinarSolicitacaoLiberacaoCredito,
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
  consultarSolicitacaoLiberacaoCredito,
} from '../operations';
import type { AllowedEvents, ReleaseRequest } from '../records';
import { destinationsIn, enterprisesIn } from '../request/place';

const signedSteps: number[] = [DisplayStep.WITH_THE_BANK, DisplayStep.RELEASED];

/** Loads the request, and whether there is still something to sign. If the bank doesn't tell that, the request's step does. */
export async function findWithEvents(numeroSolicitacaoLiberacao: number) {
  const key = { numeroSolicitacaoLiberacao };
  const { solicitacaoLiberacao: found, ...request } = await consultarSolicitacaoLiberacaoCredito(key);
  const acoesPermitidasEventos = request.acoesPermitidasEventos ?? (await eventsOf(key));
  const enterprises = enterprisesIn(found);
  // Nobody signs without reading who gets the money.
  if (!acoesPermitidasEventos.permiteApenasConsultarSolicitacao && destinationsIn(enterprises).length === 0)
    throw new KovError('O banco não informou quem recebe este crédito.');
  const existeCet = found.existeCet ?? enterprises.some((each) => each.percentualCustoEfetivoTotalAnual !== undefined);
  const informacoesBasicas = { ...found.informacoesBasicas, ...key };
  return { ...request, solicitacaoLiberacao: { ...found, informacoesBasicas, existeCet }, acoesPermitidasEventos };
}

async function eventsOf(key: { numeroSolicitacaoLiberacao: number }): Promise<AllowedEvents> {
  const { codigoEtapaExibicaoIndicada: step } = await consultarEtapaExibicaoSolicitacaoLiberacaoCredito(key);
  return { permiteApenasConsultarSolicitacao: signedSteps.includes(step) };
}

/** Releases the credit. Returns true once the bank has accepted the signature. */
export async function signRelease({ informacoesBasicas }: ReleaseRequest, concordanciaCet: boolean): Promise<boolean> {
  const { numeroSolicitacaoLiberacao, codigoChaveControleTransacao, valorSolicitacaoLiberacao } = informacoesBasicas;
  const done = await sign({
    title: { does: 'release', amount: Money.cents(valorSolicitacaoLiberacao) },
    text: 'O crédito vai para quem está nesta solicitação.',
    id: () => `rural release ${numeroSolicitacaoLiberacao} ${codigoChaveControleTransacao}`,
    send: (password) =>
      assinarSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao, codigoChaveControleTransacao, concordanciaCet }, password),
    async lookUp() {
      const { acoesPermitidasEventos } = await findWithEvents(numeroSolicitacaoLiberacao);
      return acoesPermitidasEventos.permiteApenasConsultarSolicitacao ? { info: '' } : undefined;
    },
  });
  return done !== undefined;
}
