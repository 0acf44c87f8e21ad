/*
 * Renders a card with up to two rows that lead away from the key list. The first starts the
 * registration flow with the portability type instead of the default one. The second hands the
 * `excluded` records to their screen as route data, so that screen receives the list as it was at
 * the press.
 */
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useTokens } from '@/design-system/theme';
import { CardRows } from '@/journeys/pages/CardRows';
import { APPLICATION_FLUX_TYPE, KEY_SCREENS } from '../constants';
import type { KeyRecord } from '../operations';
import { goToRegistrationFlux } from '../ownKeys';

/** Below the list: transferring keys from other institutions, and deleted keys. */
export function OtherWays({ excluded, navigation }: { excluded: KeyRecord[]; navigation: Navigation }) {
  // With no deleted keys the comparison yields false, which React skips; a bare `length` would
  // leave a 0 among the children.
  return (
    <View style={{ marginTop: useTokens().SizeSpaceSemiregular }}>
      <CardRows>
        <NavigationLine
          prefixIconProps={{ name: 'hotel-luggage' }}
          label="Trazer chave para o Kov"
          description="Portabilidade de outra instituição"
          onPress={() => goToRegistrationFlux(navigation, APPLICATION_FLUX_TYPE.PORTABILITY)}
        />
        {excluded.length > 0 && (
          <NavigationLine
            prefixIconProps={{ name: 'ui-folder' }}
            label="Chaves excluídas"
            description="Não recebem mais Pix no Kov"
            onPress={() => navigation.navigate(KEY_SCREENS.DICT_EXCLUDED_KEYS, { data: excluded })}
          />
        )}
      </CardRows>
    </View>
  );
}
