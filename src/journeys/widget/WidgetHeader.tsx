import type { Navigation } from '@/core/navigation';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type Entry, openEntry, useEntries } from '../entries';

interface Props {
  title: string;
  actions?: Entry[];
  navigation: Navigation;
}

export function WidgetHeader({ title, actions = [], navigation }: Props) {
  const [link] = useEntries(actions);
  return (
    <SectionHeading
      style={flush}
      suffix={
        link && (
          <LinkNavigation
            size="small"
            label={link.label}
            accessibilityContext={title}
            onPress={() => openEntry(link, navigation)}
            style={touch}
          />
        )
      }
    >
      {title}
    </SectionHeading>
  );
}

const flush = { marginTop: 0 };
// The card's own padding gives it the height to touch.
const touch = { marginVertical: -10, alignSelf: 'center' } as const;
