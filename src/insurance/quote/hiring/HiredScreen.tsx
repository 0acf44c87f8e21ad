import type { ReactNode } from 'react';
import { useAnswer } from '@/core/query';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToCentral } from '../../kit/exits';
import { getPolicyCard } from '../../policies/operations';

interface Props {
  title: string;
  text?: string;
  proposalId?: number;
  price?: string;
  /** The tab of the insurance centre with the new policy. */
  tab: string;
  children?: ReactNode;
}

/** The result of a sale, for products without a screen of their own for the proposal. */
export function HiredScreen({ title, text, proposalId, price, tab, children }: Props) {
  const validity = useValidity(proposalId);
  return (
    <ResultScreen
      title={title}
      amount={price}
      text={text}
      details={[...fact('Proposta', proposalId?.toString()), ...validity]}
      next={{ label: 'Ver meus seguros' }}
      onClose={() => backToCentral(tab)}
    >
      {children}
    </ResultScreen>
  );
}

/** When a new policy begins and ends. It may continue another one, and then begins later. Empty while the insurer doesn't say. */
export function useValidity(id?: number) {
  const { data } = useAnswer(getPolicyCard, id === undefined ? null : { id });
  return fact('Vigência', data?.infos.find(({ title }) => title === 'Vigência')?.description);
}
