import { DateUtil } from '@/core/date';
import type { useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { formatDateToBD, SHOWN_DAY } from '../../shared/format';
import type { ProposalDraft } from '../proposal/flow';
import { itemOf, requestItemsInsuranceAgricultural, requestItemsInsuranceLife, requestItemsInsurancePledge } from './operations';

type Flow = Pick<ReturnType<typeof useFlow<ProposalDraft>>, 'draft' | 'goTo'>;

const SOLD_IN_THE_APPLICATION = 1;

export const subjectOf = ({ numeroProposta }: Pick<ProposalDraft, 'numeroProposta'>) =>
  itemOf({
    numeroPropostaCredito: numeroProposta,
    codigoOrigemVendaCredito: SOLD_IN_THE_APPLICATION,
    dataReferencia: formatDateToBD(DateUtil.format(new Date(), SHOWN_DAY)),
  });

// Each check hands the next step what that is going to show.

/** The rural pledge insurance is offered to every proposal. */
export async function openInsurances({ draft, goTo }: Flow): Promise<void> {
  const pledge = await run(() => requestItemsInsurancePledge(subjectOf(draft)));
  if (pledge) goTo('InsuranceInitScene', { pledge });
}

/** Passes over what the crop or herd can't be insured for. */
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
