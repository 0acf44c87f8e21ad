/*
 * Adapts the classic back end to renewable energy. A hiring summary stands beside the general
 * summary and texts, which may fail without stopping the loan. Preparing builds the contract body
 * and returns the function that sends it once the password is known.
 */
import { withDots } from '@/core/date';
import { FeatureFlag } from '@/core/features';
import { optional } from '@/core/query';
import { classic, contractBody, inclusionOf } from '../contracting/back-end/classic';
import { includeProposal } from '../contracting/back-end/operations';
import type { BackEnd } from '../contracting/back-end/port';
import { type Draft, proposalOf } from '../contracting/draft';
import { getSummary } from '../contracts/operations';
import { hire, RenewableEnergyConstants } from './operations';

function getHiringSummary(draft: Draft) {
  const { numeroConvenio, valorSolicitado, quantidadeParcela = 0, diaVencimento } = proposalOf(draft);
  return getSummary({
    numeroConvenio,
    valorSolicitado,
    quantidadeParcela,
    diaVencimento,
    dataPrimeiroParcela: withDots(draft.firstDue),
  });
}

const backEnd: BackEnd = {
  ...classic,
  smsParams: undefined,
  /** Without what the bank tells about all other loans, the chosen term and the hiring summary tell the costs. */
  async summary(draft) {
    const figures = await optional(classic.summary(draft));
    // The answer isn't used, but a failure here still stops the summary step.
    if (!figures) await getHiringSummary(draft);
    return figures ?? {};
  },
  async texts(draft) {
    // Only the general texts may fail; without the hiring summary this step fails too.
    const [{ listaTextoComprovante = [] }, texts] = await Promise.all([getHiringSummary(draft), optional(classic.texts(draft))]);
    // An empty entry separates the paragraphs.
    const listaTextoResumo = listaTextoComprovante.flatMap(({ textoComprovante }) => [{ textoComprovante }, {}]);
    // The general texts are spread last, so they win where both have a field, and undefined adds
    // nothing.
    return { textoTituloResumo: 'Resumo da contratação', listaTextoResumo, ...texts };
  },
  async prepare(draft) {
    // The constants come last and win over the same fields in the body.
    const body = { ...(await contractBody(draft)), ...RenewableEnergyConstants };
    // Read while preparing, so the returned function keeps to one operation however often it is
    // called.
    const isUnified = FeatureFlag.isFeatureEnabledRuleException('CDC_ENERGIAS_EFETIVAR_CONTRATACAO');
    return (password) => (isUnified ? includeProposal(inclusionOf(body, true), password) : hire(body, password));
  },
};

export const renewable = { backEnd, resultScreen: 'RenewableEnergySuccess' } as const;
