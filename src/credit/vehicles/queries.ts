import { useAnswer } from '@/core/query';
import { getListProposals } from './operations';

export const useProposals = () => useAnswer(getListProposals, undefined, { select: ({ list = [] }) => list });
