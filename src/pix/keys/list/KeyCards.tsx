/*
 * Turns ready-made sections of key records into cards of pressable rows. SectionCards gets the
 * sections together with the refresh, footer and empty settings, while this component only decides
 * how a record becomes a row. A row joins the key's kind with its status, and a press hands the
 * record to `openKey`, which passes on just its two codes.
 */
import type { ReactElement } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type CardSection, SectionCards } from '@/journeys/lists/SectionCards';
import type { WhenEmpty } from '@/journeys/pages/emptiness';
import { getKeyAccessibilityText, kindOf, showKeyInRow } from '../kinds';
import { openKey } from '../navigation';
import type { KeyRecord } from '../operations';
import { defineStatusKey } from '../status';

interface Props {
  sections: CardSection<KeyRecord>[];
  navigation: Navigation;
  empty?: WhenEmpty;
  footer?: ReactElement;
  onRefresh?(): Promise<unknown>;
}

/** Keys grouped by account, with their states. */
export function KeyCards({ navigation, ...list }: Props) {
  return (
    <SectionCards
      {...list}
      keyExtractor={(key) => `${key.codigoProprietarioConta} ${key.codigoSequencialContaTransacaoNegocio}`}
      renderRow={(key) => {
        const { label, iconName } = kindOf(key);
        // Only the group 'pending' swaps the kind's icon for the status icon. In the other groups
        // the status shows solely as `title` behind the dot.
        const { title, group, iconName: waiting } = defineStatusKey(key);
        return (
          <NavigationLine
            prefixIconProps={{ name: group === 'pending' ? waiting : iconName }}
            label={showKeyInRow(key)}
            description={`${label} • ${title}`}
            accessibilityLabel={getKeyAccessibilityText(key, title)}
            onPress={() => openKey(key, navigation)}
          />
        );
      }}
    />
  );
}
