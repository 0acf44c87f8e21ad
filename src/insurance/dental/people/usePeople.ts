import { answerAtHand, useAnswer } from '@/core/query';
import type { Quote } from '../../quote/quote';
import type { DentalDraft } from '../draft';
import { listBeneficiaryByProposal } from '../operations';
import { numberOf } from '../proposal/proposal';
import { splitBeneficiaryTypes } from './people';

const loadPeople = async (proposal: { numeroCotacao: number }) =>
  splitBeneficiaryTypes(await listBeneficiaryByProposal(proposal));

const proposalOf = ({ draft }: Quote<DentalDraft>) => ({ numeroCotacao: numberOf(draft) });

/** All persons in the proposal, as stored by the dental company. */
export const usePeople = (quote: Quote<DentalDraft>) => useAnswer(loadPeople, proposalOf(quote));

/** For the price and the next dependant's number: the screen may not know yet who has just been added. */
export const findPeople = (quote: Quote<DentalDraft>) => answerAtHand(loadPeople, proposalOf(quote));
