import { alertError } from '@/journeys/task/run';
import { closeInsuranceFlow } from '../../kit/exits';
import { writeToday } from '../../kit/texts';
import { DENTAL } from '../constants';
import type { DentalDraft } from '../draft';
import { getClientProposal, listBeneficiaryByProposal, listProposals, saveBeneficiary, saveProposal } from '../operations';
import { isClient, personOf, splitBeneficiaryTypes } from '../people/people';
import type { DentalPlan, ListedProposal, Quotation } from '../records';

const { COLD, ...PENDING } = DENTAL.CONTRACT_STATE;

const isCold = ({ codigoEstadoProposta }: Quotation) => codigoEstadoProposta === COLD;

/** For steps after choosing the plan. */
export function numberOf({ quotation }: DentalDraft): number {
  if (!quotation?.numeroCotacao) throw new TypeError('No proposal has been opened yet');
  return quotation.numeroCotacao;
}

/**
 * Call this before every change, because the proposal may have been signed elsewhere in the meantime. Then nothing can be changed any
 * more, so the customer is told and leaves the sale.
 */
export async function checkIsColdProposal(numeroCotacao: number): Promise<boolean> {
  if (isCold(await getClientProposal({ numeroCotacao }))) return true;
  alertError('A proposta atual já foi contratada.', { leave: closeInsuranceFlow });
  return false;
}

/** The answer to signing a proposal, in case it got lost. */
export async function findSigned(numeroCotacao: number) {
  const { codigoEstadoProposta } = await getClientProposal({ numeroCotacao });
  return codigoEstadoProposta && codigoEstadoProposta !== COLD ? { numeroCotacao } : undefined;
}

/** Proposals that have been signed or cancelled, but still need something to be done. */
export const filterPendingProposals = (proposals: ListedProposal[]) =>
  proposals.filter(({ codigoEstadoPropostaLista }) => Object.values(PENDING).includes(codigoEstadoPropostaLista));

/** The first proposal that the customer hasn't finished. Signed ones are skipped. */
async function findOpenQuotation(): Promise<Quotation> {
  for (const { numeroCotacaoLista: numeroCotacao } of await listProposals({ indicadorEmAberto: true })) {
    const quotation = await getClientProposal({ numeroCotacao });
    if (isCold(quotation)) return { ...quotation, numeroCotacao };
  }
  return {};
}

const termsOf = (plan: DentalPlan): Quotation => ({
  codigoItemComercializacaoCotacao: plan.codigoItemComercializacaoLista,
  codigoProdutoCotacao: plan.codigoProduto,
  codigoClassificacaoProduto: DENTAL.CLASSIFICATION_PRODUCT_CODE,
  codigoModalidadeCotacao: plan.codigoModalidade,
  codigoModalidadePagamentoCotacao: plan.codigoModalidadePagamento,
  codigoEstadoProposta: COLD,
  dataCotacao: writeToday(),
});

/** Creates a proposal for the plan, or continues an unfinished one, and adds the customer to it. */
export async function createProposal({
  plans: [plan] = [],
  client,
  isGift = false,
  wasGift,
}: DentalDraft): Promise<Partial<DentalDraft>> {
  if (!plan || !client) throw new TypeError('No plan has been chosen yet');
  const open = await findOpenQuotation();
  let quotation = { ...open, ...termsOf(plan) };
  await saveProposal(quotation);
  // The answer doesn't contain the number of a new proposal, so search for it.
  if (!quotation.numeroCotacao) quotation = { ...quotation, numeroCotacao: (await findOpenQuotation()).numeroCotacao };
  const numeroCotacao = numberOf({ quotation });

  // A new proposal has no people yet, and the company may refuse to list none.
  const people = splitBeneficiaryTypes(open.numeroCotacao ? await listBeneficiaryByProposal({ numeroCotacao }) : []);
  async function name(kind: 'holder' | 'responsible') {
    if (people[kind] || !client) return;
    people[kind] = personOf(client, kind, quotation);
    await saveBeneficiary({ numeroCotacao, ...people[kind] });
  }
  // If the plan was a gift before, replace the insured person. But keep anyone the customer has entered since.
  if (!isGift && wasGift !== false && !isClient(people.holder, client)) people.holder = undefined;
  if (!isGift) await name('holder');
  await name('responsible');
  return { quotation, people, wasGift: isGift };
}
