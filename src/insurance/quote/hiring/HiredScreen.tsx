import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToCentral } from '../../kit/exits';

interface Props {
  navigation: Navigation;
  /** The title of the bar, where the screen has one. */
  heading?: string;
  title: string;
  text?: string;
  proposalId?: number;
  /** Of the central, where the new policy stands. */
  tab: string;
  children?: ReactNode;
}

/** The end of a sale, for products that have no more to say about a proposal. */
export function HiredScreen({ navigation, heading, title, text, proposalId, tab, children }: Props) {
  const goToCentral = () => backToCentral(tab);
  return (
    <ResultScreen
      navigation={navigation}
      heading={heading}
      title={title}
      text={text}
      details={fact('Proposta', proposalId?.toString())}
      next={{ label: 'Ver meus seguros', onPress: goToCentral }}
      onClose={goToCentral}
    >
      {children}
    </ResultScreen>
  );
}
