/*
 * Lets a returning applicant pick up an unfinished request. Depending on hasSeveral, it loads
 * either a card for each request or one card for the current request. Choosing a card updates the
 * stored client if the card brings another request, and then completes the task. Without cards,
 * the applicant sees that the product is unavailable.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { useAskedOnce } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { useIsNarrow } from '@/design-system/narrow';
import { createStyles, useStyles } from '@/design-system/theme';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { KovClientManager } from '../core/client';
import { Heading } from '../core/Heading';
import { cancelRequest } from '../core/leave';
import { TaskScreen } from '../core/TaskScreen';
import { getFirstWord } from '../core/texts';
import { type TaskProps, useTask } from '../core/useTask';
import { multipleFlow, type ProductCard, singleFlow } from './load';
import { OnboardingProductCard } from './OnboardingProductCard';

/** Welcomes applicants who return to one or more unfinished requests. */
export default function ProductResumeScreen(props: TaskProps<{ hasSeveral?: boolean }>) {
  const task = useTask(props);
  const { navigation, client, jobCode, params } = task;
  // Keeps the protocol of the first render. A card without its own client uses it as its key,
  // which therefore stays the same even if client.protocol changes later.
  const [protocol] = useState(client.protocol);
  const load = () => (params.hasSeveral ? multipleFlow(client) : singleFlow(client, jobCode, params.jobList));
  const query = useAskedOnce(load);
  // multipleFlow returns this failure as part of its data instead of throwing it, so the query
  // itself counts as successful and the error needs its own alert.
  useErrorAlert(query.data?.failure);

  function goOn(card: ProductCard) {
    // The chosen request has to be stored before the task completes. A card from singleFlow has no
    // client, because the current request is already the right one.
    if (card.client) KovClientManager.update(card.client);
    void task.complete();
  }

  const giveUp = <Button label="Cancelar pedido" kind="transparent" onPress={() => cancelRequest(navigation)} />;
  // The cancel button appears only for a single request, and only once its data is there.
  // TaskScreen gets the task with empty params, while load still reads the real ones.
  return (
    <TaskScreen task={{ ...task, params: {} }} asksToLeave={false} footer={query.data && !params.hasSeveral && giveUp}>
      <Loaded
        query={query}
        alert={{ title: 'Opa...', leave: navigation.goBack }}
        listIn={({ cards }) => cards}
        empty={({ unavailable }) => (
          <Heading
            title="Produto indisponível no momento"
            text={unavailable && `${unavailable} não está mais em oferta. Cancele este pedido para escolher outro produto.`}
          />
        )}
      >
        {({ cards }) => (
          <>
            <Heading title={<Greeting name={getFirstWord(client.name)} />} />
            {cards.map((card) => (
              <OnboardingProductCard key={card.client?.protocol ?? protocol} {...card} onSelect={() => goOn(card)} />
            ))}
          </>
        )}
      </Loaded>
    </TaskScreen>
  );
}

function Greeting({ name }: { name: string }) {
  const styles = useStyles(GreetingStyles);
  const isNarrow = useIsNarrow();
  // With a name, the text continues the sentence after it, hence the leading comma. On narrow
  // screens each run of whitespace becomes one space, so " \n" doesn't leave a double gap.
  const text = name ? ', falta pouco \npara concluir seu pedido' : 'Falta pouco para\nconcluir seu pedido';
  return (
    <>
      {name && <Text style={styles.name}>{name}</Text>}
      {isNarrow ? text.replace(/\s+/g, ' ') : text}
    </>
  );
}

const GreetingStyles = createStyles((tokens) => ({ name: { color: tokens.ColorTextHighlight } }));
