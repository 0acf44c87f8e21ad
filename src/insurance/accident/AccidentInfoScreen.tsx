/*
 * Loads the explanations for the policy whose `proposalId` is in the route, and shows each one as
 * a card. `Loaded` takes the list out of the answer through `listIn`; if there's nothing to show,
 * the customer is offered a way to talk to the insurer.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Loaded } from '@/journeys/pages/Loaded';
import { talkToInsurer } from '../kit/talkToInsurer';
import { fetchAccidentInfo } from './operations';

/** The insurer's explanations about a policy. */
export default function AccidentInfoScreen({ route }: ScreenProps<{ proposalId: number }>) {
  const { proposalId } = route.params;
  // Texts that the insurer left out are already empty strings here, so the cards can join `lead`
  // and `title` into a key without checks.
  const query = useAnswer(fetchAccidentInfo, { proposalId });
  return (
    <ScreenContainer header="Como usar o seguro">
      <Loaded
        query={query}
        listIn={({ items }) => items}
        empty={{ title: 'A seguradora ainda não explicou este seguro', action: talkToInsurer }}
      >
        {(_, items) =>
          items.map(({ lead, title, description }) => (
            <Card key={lead + title}>
              <Caption>{lead}</Caption>
              <Title size="xSmall">{title}</Title>
              <Paragraph>{description}</Paragraph>
            </Card>
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
