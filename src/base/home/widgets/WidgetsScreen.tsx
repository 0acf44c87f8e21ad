/*
 * Lists the widgets that the customer can arrange, keeps the edits in memory and stores them on
 * saving. The current arrangement and the offered widgets are merged into `items`, which the list
 * replaces as a whole on each change. On saving, `arrangedBy` turns them back into an arrangement,
 * and `arrange` stores it and updates what the home shows.
 */
import { useMemo, useState } from 'react';
import { useFavourites } from '@/base/quick-access/favourites';
import { ArrangeHeader } from '@/base/shared/arrange/ArrangeHeader';
import { ArrangeList } from '@/base/shared/arrange/ArrangeList';
import type { Arranged } from '@/base/shared/arrange/arrange';
import { type ScreenProps, screenRecord } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { type Entry, EntryList } from '@/journeys/entries';
import { run } from '@/journeys/task/run';
import { arrangedBy, choicesFor } from './choices';
import { loadOffered } from './list';
import { arrange, useArrangement } from './useArrangement';

const favouritesEntry: Entry = {
  id: 'favourites',
  label: 'Favoritos',
  description: 'Os atalhos abaixo do saldo',
  iconName: 'ui-rating',
  target: screenRecord('QuickAccessScreen'),
};

/** Lets the customer choose and sort the widgets of the home. */
export default function WidgetsScreen({ navigation }: ScreenProps) {
  const arrangement = useArrangement();
  const { favourites } = useFavourites();
  const { data: offered } = useAnswer(loadOffered);
  // Until the offer has arrived, only widgets from the home are listed.
  const atFirst = useMemo(() => choicesFor(arrangement, offered ?? []), [arrangement, offered]);
  // Undefined until the first edit. From then on the edits win, even if a late answer changes
  // `atFirst`.
  const [changed, setItems] = useState<Arranged[]>();
  const items = changed ?? atFirst;
  const save = () =>
    run(async () => {
      // `arrangedBy` also needs the old arrangement, to keep widgets that aren't in `items`, such
      // as the balance. If storing fails, the screen stays open with the edits.
      if (await arrange(arrangedBy(items, arrangement))) navigation.goBack();
    });
  return (
    <ScreenContainer
      header={<ArrangeHeader title="Personalizar início" isChanged={Boolean(changed)} navigation={navigation} />}
      footer={<Button label="Salvar" onPress={save} />}
    >
      <EntryList entries={favourites.length ? [favouritesEntry] : []} navigation={navigation} />
      <Paragraph>Escolha o que você quer ver no início, na ordem que preferir.</Paragraph>
      <ArrangeList
        empty={offered && { title: 'Nenhum card para escolher agora' }}
        items={items}
        onChange={setItems}
        moreTitle="Mais cards"
      />
    </ScreenContainer>
  );
}
