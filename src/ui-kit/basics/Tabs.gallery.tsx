/*
 * Shows the button group, the tab row and the tab view in the gallery, with few and with many
 * tabs. Only the tab view samples keep their selection here.
 */
import { useState } from 'react';
import { Sample } from '@/design-system/gallery';
import { KovButtonGroup } from './KovButtonGroup';
import { KovTabView } from './KovTabView';
import { KovText } from './KovText';
import { TabRow } from './TabRow';

/**
 * The title is also the key, so the titles have to differ.
 */
const routes = ['Hoje', 'Próximos lançamentos', 'Agendados', 'Cancelados'].map((title) => ({ key: title, title }));

/**
 * Plays the owner of the tab view. Without `setIndex`, a press or a swipe would leave the same
 * scene visible. A `count` of 2 keeps the first two routes.
 */
function Tabs({ count }: { count: number }) {
  const [index, setIndex] = useState(0);
  return (
    <KovTabView
      navigationState={{ index, routes: routes.slice(0, count) }}
      onIndexChange={setIndex}
      renderScene={({ route }) => <KovText style={{ padding: 16 }}>{`Lançamentos: ${route.title}`}</KovText>}
    />
  );
}

/**
 * The pills have a fixed `chosen` and empty handlers, so pressing them doesn't move the selection.
 */
export default () => (
  <>
    <Sample title="KovButtonGroup">
      <KovButtonGroup header="Período" items={['7 dias', '15 dias', '30 dias', '60 dias', '90 dias']} />
    </Sample>
    <Sample title="KovButtonGroup tabbed">
      <KovButtonGroup buttonStyle={KovButtonGroup.STYLES.TABBED} items={[{ name: 'Recebidas' }, { name: 'Enviadas' }]} />
    </Sample>
    <Sample title="TabRow">
      <TabRow
        look="pills"
        chosen={0}
        tabs={[
          { label: 'Lançamentos', badge: '2', onPress() {} },
          { label: 'Futuros', onPress() {} },
        ]}
      />
    </Sample>
    <Sample title="KovTabView">
      <Tabs count={2} />
    </Sample>
    <Sample title="KovTabView, mais abas do que cabem">
      <Tabs count={4} />
    </Sample>
  </>
);
