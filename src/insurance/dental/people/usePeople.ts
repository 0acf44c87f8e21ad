import { useAnswer } from '@/core/query';
import type { Quote } from '../../quote/quote';
import type { DentalDraft } from '../draft';
import { listBeneficiaryByProposal } from '../operations';
import { numberOf } from '../proposal/proposal';
import { splitBeneficiaryTypes } from './people';

const loadPeople = async (proposal: { numeroCotacao: number }) =>
  splitBeneficiaryTypes(await listBeneficiaryByProposal(proposal));

/** All persons in the proposal, as stored by the dental company. */
export const usePeople = (quote: Quote<DentalDraft>) => useAnswer(loadPeople, { numeroCotacao: numberOf(quote.draft) });
