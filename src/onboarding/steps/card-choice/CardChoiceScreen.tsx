/*
 * Lets the applicant choose a card by what matters most to them. The interests load first and
 * become tabs; for the selected tab `Offers` loads the matching cards, and a press on one opens
 * CardOfferScreen with that card as a parameter. This screen stores no choice at the bank: it
 * completes its task only when the customer goes on without a card.
 */
import { useRef, useState } from 'react';
import { KovError } from '@/core/errors';
import { useAnswer, useAskedOnce } from '@/core/query';
import { isYes } from '@/core/text';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { comesWithCard } from '../../core/codes';
import { checkAndSendFireBaseEvent } from '../../core/events';
import { TaskScreen } from '../../core/TaskScreen';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { listInterests, listModalities, type Modality } from './operations';

async function requestInterests(codigoCliente?: number) {
  const interests = await listInterests({ codigoCliente });
  // An empty list is turned into an error, so the customer sees a failure and can't end up on a
  // page without tabs. The screen relies on this when it reads `tabs[0]`.
  if (interests.length === 0) throw new KovError('Não foi possível carregar os dados. Tente novamente mais tarde.');
  return interests;
}

export default function CardChoiceScreen(props: TaskProps) {
  const task = useTask(props);
  const query = useAskedOnce(() => requestInterests(task.client.mci));
  const [chosen, setChosen] = useState<string>();
  // Kept in a ref because it must survive renders without causing one. It lasts as long as the
  // screen, also while an offer lies on top of it.
  const tagsSent = useRef(new Set<string>()).current;

  function open(modality: Modality) {
    const tags = { cartao_sem_anuidade: modality.indicadorSemAnuidade, cartao_universitario: modality.indicadorUniversitario };
    for (const [tag, applies] of Object.entries(tags)) {
      // A tag is sent at most once per screen: opening two cards without an annuity sends
      // cartao_sem_anuidade only for the first.
      if (!isYes(applies) || tagsSent.has(tag)) continue;
      tagsSent.add(tag);
      checkAndSendFireBaseEvent(tag);
    }
    task.navigate('CardOfferScreen', { modality });
  }

  // The way on without a card is left out if the product comes with one, because the customer then
  // has to choose.
  return (
    <TaskScreen
      task={task}
      title="Escolha seu cartão."
      text="O que é mais importante para você?"
      footer={
        !comesWithCard(task.client.productCode) && (
          <Button label="Continuar sem cartão" kind="transparent" onPress={() => void task.complete()} />
        )
      }
    >
      <Loaded query={query}>
        {(interests) => {
          const tabs = interests.map(({ codigoInteresse, nomeInteresse }) => ({
            id: String(codigoInteresse),
            label: nomeInteresse,
          }));
          // The first tab counts until another is chosen. It is derived here and not stored, since
          // the interests aren't known at the first render. `onSelect` falls back to it too, so
          // pressing the selected tab again can't leave none selected.
          const shown = chosen ?? tabs[0].id;
          return (
            <>
              <SelectButtons stacked options={tabs} checkedIds={new Set([shown])} onSelect={([id]) => setChosen(id ?? shown)} />
              <Offers task={task} codigoInteresse={Number(shown)} onOpen={open} />
            </>
          );
        }}
      </Loaded>
    </TaskScreen>
  );
}

/** The offers for each interest load separately, and may fail separately. */
function Offers({
  task,
  codigoInteresse,
  onOpen,
}: {
  task: OpeningTask;
  codigoInteresse: number;
  onOpen(modality: Modality): void;
}) {
  // The interest is part of what is asked, so changing the tab asks for other offers. An answer
  // without a list counts as empty and shows the hint to look at the other tabs.
  const query = useAnswer(
    listModalities,
    { codigoCliente: task.client.mci, codigoInteresse },
    { select: ({ listaOfertaModalidade = [] }) => listaOfertaModalidade },
  );
  return (
    <LoadedRows
      query={query}
      isPart
      empty={{ iconName: 'credit-card', title: 'Nenhum cartão por aqui', text: 'Veja as outras opções acima.' }}
    >
      {(offer) => (
        <NavigationLine
          key={offer.codigoModalidade}
          label={offer.nomeModalidade}
          description={offer.textoModalidade}
          prefixIconProps={{ name: 'credit-card' }}
          onPress={() => onOpen(offer)}
        />
      )}
    </LoadedRows>
  );
}
