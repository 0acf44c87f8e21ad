import { withDots } from '@/core/date';
import { customerText } from '@/core/errors';
import { orFailure } from '@/core/query';
import { isYes } from '@/core/text';
import type { Journey } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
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

/** If the bank's offer doesn't tell what is included, only this phone knows. Otherwise the bank does, as another phone may have changed it. */
const keeping = (offered: PledgeOrLifeInsurance, known?: PledgeOrLifeInsurance): PledgeOrLifeInsurance =>
  known?.isUntold && !offered.responseInclude ? { ...offered, responseInclude: known.responseInclude, isUntold: true } : offered;
const keepingQuotes = (offered: AgriculturalItems, known?: AgriculturalItems): AgriculturalItems => ({
  ...offered,
  listaSeguro: offered.listaSeguro?.map((insurance) => {
    const isSame = (each: Insurance) => each.codigoProdutoSeguridade === insurance.codigoProdutoSeguridade;
    const same = known?.listaSeguro?.find(isSame);
    return same?.isUntold && !insurance.cotacao ? { ...insurance, cotacao: same.cotacao, isUntold: true } : insurance;
  }),
});

const isOffered = (insurance: Partial<PledgeOrLifeInsurance>): insurance is PledgeOrLifeInsurance =>
  insurance.codigoProdutoSeguridade !== undefined;

const ofGoods = (offered: Partial<PledgeOrLifeInsurance> = {}, { pledge }: Pick<ProposalDraft, 'pledge'>) =>
  isOffered(offered) ? keeping(offered, pledge) : undefined;

/** This step is never skipped, because the insurance is optional. It says why if nothing is offered. */
export async function openInsurances({ draft, goTo }: Flow): Promise<void> {
  const answer = await run(() => orFailure(requestItemsInsurancePledge(subjectOf(draft))));
  if (!answer) return;
  const { data: pledge, failure } = answer;
  if (failure) goTo('InsuranceInitScene', { whyNoPledge: customerText(failure) });
  else goTo('InsuranceInitScene', { pledge: ofGoods(pledge, draft), whyNoPledge: undefined });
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

/** The insurance that the proposal has at the bank. For the steps that were skipped there is none. */
export async function loadIncluded(draft: ProposalDraft) {
  const subject = subjectOf(draft);
  const [{ data: pledge, failure }, agricultural, life] = await Promise.all([
    orFailure(requestItemsInsurancePledge(subject)),
    draft.agricultural && requestItemsInsuranceAgricultural(subject),
    draft.life && requestItemsInsuranceLife(subject),
  ]);
  const single = [ofGoods(pledge, draft), life && keeping(life, draft.life)];
  const ofCrop = (agricultural && keepingQuotes(agricultural, draft.agricultural).listaSeguro) ?? [];
  const insurances: Insurance[] = [
    ...single.flatMap((insurance) => (insurance?.responseInclude ? [insurance] : [])),
    ...ofCrop.filter(({ cotacao }) => cotacao),
  ];
  return { insurances, lacksPledge: failure !== undefined };
}
