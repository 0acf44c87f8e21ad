import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Title } from '@/design-system/components/text/Title';
import { type Entry, openEntry, useEntries } from '../entries';

interface Props {
  title: string;
  actions?: Entry[];
  navigation: Navigation;
}

export function WidgetHeader({ title, actions = [], navigation }: Props) {
  const [link] = useEntries(actions);
  return (
    <View style={row}>
      <Title size="small" preventOverflow>
        {title}
      </Title>
      {link && (
        <LinkNavigation
          size="small"
          label={link.label}
          accessibilityContext={title}
          onPress={() => openEntry(link, navigation)}
          style={touch}
        />
      )}
    </View>
  );
}

const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 } as const;
// The card's own padding gives it the height to touch.
const touch = { marginVertical: -10, alignSelf: 'center' } as const;
