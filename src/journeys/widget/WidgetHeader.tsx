import type { Navigation } from '@/core/navigation';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useTokens } from '@/design-system/theme';
import { type Entry, openEntry, useEntries } from '../entries';

interface Props {
  title: string;
  description?: string;
  actions?: Entry[];
  navigation: Navigation;
}

export function WidgetHeader({ title, description, actions = [], navigation }: Props) {
  const { ColorTextSoft } = useTokens();
  const [link] = useEntries(actions);
  return (
    <>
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
      {description ? (
        <Caption color={ColorTextSoft} style={near}>
          {description}
        </Caption>
      ) : null}
    </>
  );
}

const flush = { marginTop: 0 };
const near = { marginTop: -8 };
// The card's padding already makes the touch area high enough.
const touch = { marginVertical: -10, alignSelf: 'center' } as const;
