/*
 * Shows the terms of adhesion as tabs, one for each document that termsOf chooses for the
 * notification type in the route.
 */
import type { ScreenProps } from '@/core/navigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { termsOf } from './terms';

export default function CorvaneTerms({ route }: ScreenProps<{ codigoTipoNotificacao?: number }>) {
  // The type may be missing from the route. termsOf then takes 0 and returns two tabs; with type
  // 5, for example, it returns three.
  const tabs = termsOf(route.params.codigoTipoNotificacao).map(({ tab, title, text }) => ({
    title: tab,
    content: (
      <TabPage>
        <Title size="small">{title}</Title>
        <Paragraph>{text}</Paragraph>
      </TabPage>
    ),
  }));
  return (
    <ListScreen header="Termos">
      <Tabs tabs={tabs} />
    </ListScreen>
  );
}
