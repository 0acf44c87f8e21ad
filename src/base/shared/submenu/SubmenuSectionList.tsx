import { type Navigation, type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { parsePublished } from '@/core/publisher';
import { journeyRecord, type TemplateJourney } from '@/core/records';
import { CardRows } from '@/journeys/pages/CardRows';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';

/** A menu entry from the bank's servers. It can contain further entries. */
export interface SubmenuItem {
  valor: string;
  descricao?: string;
  /** The icon's address. */
  urlIcone?: string;
  /** "ALERT" highlights the entry. */
  notificacao?: string;
  tipo?: 'render' | 'ostrel' | (string & {});
  /** An action of the native renderer, or a screen's name. */
  acao?: string;
  /** JSON with the parameters of a server-driven journey. */
  parametrosOstrel?: string;
  submenu?: SubmenuItem[];
}

export function targetOf({ tipo, acao = '', parametrosOstrel, submenu = [] }: SubmenuItem): NavigationRecord {
  if (tipo === 'render') return { type: NavigationTypes.RENDER, target: acao };
  if (tipo !== 'ostrel') return { type: NavigationTypes.SCREEN, target: acao, params: { submenu } };
  const { partnerName, serviceName, entryPoint, parameters } = parsePublished<TemplateJourney & { parameters?: object }>(
    parametrosOstrel,
    {},
  );
  return journeyRecord({ partnerName, serviceName, entryPoint, requestParams: parameters });
}

/** Entries that lead to sections, each with what the bank says about it. */
export const SubmenuSectionList = ({ items, navigation }: { items: SubmenuItem[]; navigation: Navigation }) => (
  <CardRows>
    {items.map((item) => {
      const { valor, descricao, urlIcone, notificacao } = item;
      const isAlert = notificacao === 'ALERT';
      return (
        <KovSimpleItem
          key={valor}
          title={valor}
          description={descricao}
          descriptionLineConfig={{ accessibilityLabel: isAlert ? `${descricao ?? ''}, notificação` : descricao }}
          icon={urlIcone}
          enabledChevron
          accessibilityHint={`Acessa a seção ${valor}`}
          accessibilityRole="button"
          actionIcon={isAlert ? 'interface-alert-circle' : undefined}
          actionIconType="danger"
          onPress={() => void open(targetOf(item), navigation)}
        />
      );
    })}
  </CardRows>
);
