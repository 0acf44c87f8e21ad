/*
 * Tells the customer that the limit has changed and lists the limits now in force for the card and
 * its additional cards. The confirmation itself is fixed text that waits for nothing, and the
 * amounts are loaded inside it.
 */
import { inReais, writeMoney } from '@/core/text';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { type Card, nameCard, useCard } from '../store';
import { nameAdditional, useAdditionalLimits, useLimits } from './limits';
import type { LimitScreenProps } from './WithLimits';

/** Confirms the change, even if the new limits can't be loaded. */
export default function CustomLimitFeedback({ navigation, route }: LimitScreenProps) {
  // Until the card is found, the confirmation stands without amounts.
  const card = useCard(route.params);
  return (
    <ResultScreen
      title="Limite alterado"
      text="Já vale para as próximas compras."
      next={{ label: 'Ver meus limites' }}
      onClose={() => navigation.goBack()}
    >
      {card && <NewLimits card={card} />}
    </ResultScreen>
  );
}

function NewLimits({ card }: { card: Card }) {
  // A failure here takes the place of all rows, whereas a failure of the additional limits just
  // leaves their rows out.
  const { data, error, refetch } = useLimits(card);
  const additional = useAdditionalLimits(card);
  return (
    // Limits loaded before the change are outdated, so they aren't shown.
    <Loaded query={{ data: error ? undefined : data, error, refetch }} what="os novos limites">
      {({ present }) => (
        <Details
          details={[
            ...fact(nameCard(card), writeMoney(present)),
            ...((additional.error ? undefined : additional.data) ?? []).flatMap((item) =>
              fact(nameAdditional(item), inReais(item.valorLimite)),
            ),
          ]}
        />
      )}
    </Loaded>
  );
}
