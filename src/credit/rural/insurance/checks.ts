import { withDots } from '@/core/date';
import { isYes } from '@/core/text';
import type { Journey } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { orNone } from '@/journeys/task/orNone';
import { run } from '@/journeys/task/run';
import type { ProposalDraft } from '../proposal/flow';
import {
  type AgriculturalItems,
  type Insurance,
  itemOf,
  type PledgeOrLifeInsurance,
  requestItemsInsuranceAgricultural,
  requestItemsInsuranceLife,
  requestItemsInsurancePledge,
} from './operations';

type Flow = Pick<Journey<ProposalDraft>, 'draft' | 'goTo'>;

const SOLD_IN_THE_APPLICATION = 1;

export const subjectOf = ({ numeroProposta }: Pick<ProposalDraft, 'numeroProposta'>) =>
  itemOf({
    numeroPropostaCredito: numeroProposta,
    codigoOrigemVendaCredito: SOLD_IN_THE_APPLICATION,
    dataReferencia: withDots(bankDay()),
  });

// Each of these functions loads the data that the next step shows.

/** Only the answer to an inclusion is sure to tell that the insurance is part of the proposal, so it's kept until it's removed. */
const keeping = (offered: PledgeOrLifeInsurance, known?: PledgeOrLifeInsurance): PledgeOrLifeInsurance => ({
  ...offered,
  responseInclude: offered.responseInclude ?? known?.responseInclude,
});
const keepingQuotes = (offered: AgriculturalItems, known?: AgriculturalItems): AgriculturalItems => ({
  ...offered,
  listaSeguro: offered.listaSeguro?.map((insurance) => {
    const isSame = (each: Insurance) => each.codigoProdutoSeguridade === insurance.codigoProdutoSeguridade;
    return { ...insurance, cotacao: insurance.cotacao ?? known?.listaSeguro?.find(isSame)?.cotacao };
  }),
});

const isOffered = (insurance: Partial<PledgeOrLifeInsurance>): insurance is PledgeOrLifeInsurance =>
  insurance.codigoProdutoSeguridade !== undefined;

/** This step is never skipped. It says so if there is nothing to insure, for which the bank may refuse the question. */
export async function openInsurances({ draft, goTo }: Flow): Promise<void> {
  const pledge = await run(() => orNone(requestItemsInsurancePledge(subjectOf(draft)), () => ({})));
  if (pledge) goTo('InsuranceInitScene', { pledge: isOffered(pledge) ? keeping(pledge, draft.pledge) : undefined });
}

/** Skips this step if the crop or the animals can't be insured. */
export async function getInsuranceAgricultural(flow: Flow): Promise<void> {
  const agricultural = await run(() => requestItemsInsuranceAgricultural(subjectOf(flow.draft)));
  if (!agricultural) return;
  if (isYes(agricultural.indicadorEmpreendimentoSeguravel))
    flow.goTo('InsuranceAgriculturalScene', { agricultural: keepingQuotes(agricultural, flow.draft.agricultural) });
  else await getInsuranceLife(flow);
}

export async function getInsuranceLife({ draft, goTo }: Flow): Promise<void> {
  const life = await run(() => requestItemsInsuranceLife(subjectOf(draft)));
  if (!life) return;
  if (isYes(life.indicadorEmpreendimentoSeguravel)) goTo('InsuranceLifeScene', { life: keeping(life, draft.life) });
  else goTo('InsuranceFinishScene');
}
