/*
 * Turns route params into a LimitPlace and calls children with it once both the card and its
 * limits are there. The work is split over two components because useLimits needs a card and a
 * hook can't be called conditionally.
 */
import type { ReactNode } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { type Card, type CardParams, useCard, WithCard } from '../store';
import type { LimitPlace } from './actions';
import { useLimits } from './limits';

export type LimitScreenProps = ScreenProps<CardParams>;

interface Props extends LimitScreenProps {
  title: string;
  /** Renders the whole screen, with header and footer. */
  children(place: LimitPlace): ReactNode;
}

/** Shows a loading state until the card's limits are there. */
export function WithLimits(props: Props) {
  const card = useCard(props.route.params);
  if (card) return <OfCard {...props} card={card} />;
  return (
    <ScreenContainer header={props.title}>
      <WithCard params={props.route.params}>{() => null}</WithCard>
    </ScreenContainer>
  );
}

function OfCard({ card, title, navigation, children }: Props & { card: Card }) {
  const query = useLimits(card);
  // Data is checked before anything else, so the screen stays up during a reload that keeps the
  // earlier data.
  if (query.data) return children({ card, limits: query.data, navigation });
  return <LoadingScreen query={query} title={title} />;
}
