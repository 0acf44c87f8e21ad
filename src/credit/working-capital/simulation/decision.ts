import { KovError } from '@/core/errors';
import { Money } from '@/core/text';
import { contractingRequest, type Draft } from '../draft';
import {
  getClientActiveAutorization,
  getPreTerm,
  type Permission,
  requestContractingExternalCannel,
  validateContractingPermission,
} from '../operations';

const DEFAULT_ERROR = 'Não foi possível seguir com a contratação. Tente de novo mais tarde ou fale com sua agência.';
const AT_THE_BRANCH = 'Esta contratação precisa ser concluída na sua agência.';

/** Messages by `codigoProximoProcedimento`. The journey only continues in the app if the code is `FORMALISE`. */
const FORMALISE = 2;
const REQUEST_CONTRACTING_ERRORS: Record<number, string | undefined> = {
  1: 'A proposta foi para análise. Sua agência avisa quando houver resposta.',
  3: 'A proposta não foi aprovada nestas condições. Simule outro valor ou prazo.',
  4: 'O cadastro da empresa precisa ser atualizado antes de contratar. Fale com sua agência.',
  5: 'O limite de crédito da empresa precisa ser renovado. Fale com sua agência.',
  6: AT_THE_BRANCH,
  7: AT_THE_BRANCH,
  8: 'As garantias escolhidas não bastam para esta proposta. Escolha outras e simule de novo.',
  9: 'A empresa já tem uma proposta em andamento. Conclua ou cancele essa proposta primeiro.',
};

function reOfferIn(permission: Permission): NonNullable<Draft['reOffer']> {
  const { valorDisponivelContratacao = 0, numeroSimulacaoGarantiaNovo = 0, listaOcorrencia: [first] = [] } = permission;
  if (valorDisponivelContratacao > 0 && numeroSimulacaoGarantiaNovo > 0)
    return { amount: Money.cents(valorDisponivelContratacao), guaranteeSequencialNumber: numeroSimulacaoGarantiaNovo };
  throw new KovError([first?.textoOcorrencia, first?.textoSugestaoProcedimento].filter(Boolean).join('\n') || DEFAULT_ERROR);
}

/** Asks the bank for its decision. Returns a proposal or a lower offer, or fails with a message for the customer. */
export async function decide(draft: Draft, simulateCode: number): Promise<Partial<Draft>> {
  const permission = await validateContractingPermission({ numeroSimulacaoCredito: simulateCode });
  if (permission.indicadorContratacaoPermitido === 'N') return { reOffer: reOfferIn(permission) };

  const decision = await requestContractingExternalCannel(contractingRequest(draft, simulateCode));
  if (decision.codigoProximoProcedimento !== FORMALISE)
    throw new KovError(REQUEST_CONTRACTING_ERRORS[decision.codigoProximoProcedimento] ?? DEFAULT_ERROR);

  const { indicadorAutorizado } = await getClientActiveAutorization();
  const termString = indicadorAutorizado?.toUpperCase() === 'S' ? undefined : (await getPreTerm()).textoPreTermo;
  return { proposalNumber: decision.numeroPropostaAnalisado, termString };
}
