import type { Journey } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { formatDateToBD, inDays } from '../../shared/format';
import type { ProposalDraft } from '../proposal/flow';
import {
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
    dataReferencia: formatDateToBD(inDays(0)),
  });

// Each of these functions loads the data that the next step shows.

const isOffered = (insurance: Partial<PledgeOrLifeInsurance>): insurance is PledgeOrLifeInsurance =>
  insurance.codigoProdutoSeguridade !== undefined;

/** This step is never skipped. It says so if there is nothing to insure. */
export async function openInsurances({ draft, goTo }: Flow): Promise<void> {
  const pledge = await run(() => requestItemsInsurancePledge(subjectOf(draft)));
  if (pledge) goTo('InsuranceInitScene', { pledge: isOffered(pledge) ? pledge : undefined });
}

/** Skips this step if the crop or the animals can't be insured. */
export async function getInsuranceAgricultural(flow: Flow): Promise<void> {
  const agricultural = await run(() => requestItemsInsuranceAgricultural(subjectOf(flow.draft)));
  if (!agricultural) return;
  if (agricultural.indicadorEmpreendimentoSeguravel === 'S') flow.goTo('InsuranceAgriculturalScene', { agricultural });
  else await getInsuranceLife(flow);
}

export async function getInsuranceLife({ draft, goTo }: Flow): Promise<void> {
  const life = await run(() => requestItemsInsuranceLife(subjectOf(draft)));
  if (!life) return;
  if (life.indicadorEmpreendimentoSeguravel === 'S') goTo('InsuranceLifeScene', { life });
  else goTo('InsuranceFinishScene');
}
