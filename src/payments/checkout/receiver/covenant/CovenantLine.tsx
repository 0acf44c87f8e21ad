import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { openPreferences, useCovenants } from './current';

/** Shows the current contract, with a link to its settings. */
export function CovenantLine({ navigation }: { navigation: Navigation }) {
  const { current } = useCovenants();
  return (
    <CardRows>
      {current && (
        <NavigationLine
          chevron
          label={current.nomeConvenio}
          description={`Convênio ${current.numeroConvenio}`}
          prefixIconProps={{ name: 'ui-settings' }}
          onPress={() => openPreferences(navigation, current)}
        />
      )}
    </CardRows>
  );
}
