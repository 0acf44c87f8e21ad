/*
 * Shows the contract in use by name and number, and opens its preferences when pressed.
 * onSelectCovenant is passed on to them, so that the caller hears of a contract chosen there.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { openPreferences, type PreferenceParams } from './current';
import type { Covenant } from './operations';

interface Props extends Pick<PreferenceParams, 'onSelectCovenant'> {
  navigation: Navigation;
  /**
   * Without a contract the card has no line.
   */
  current?: Covenant;
}

/** Shows the current contract, with a link to its settings. */
export function CovenantLine({ navigation, current, onSelectCovenant }: Props) {
  return (
    <CardRows>
      {current && (
        <NavigationLine
          label={current.nomeConvenio}
          description={`Convênio ${current.numeroConvenio}`}
          prefixIconProps={{ name: 'ui-settings' }}
          onPress={() => openPreferences(navigation, current, onSelectCovenant)}
        />
      )}
    </CardRows>
  );
}
