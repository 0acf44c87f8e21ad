/*
 * Draws the heading of a widget from an optional title, description and link. `useEntries` turns
 * the actions into entries, and the first of them becomes the link. With a title, the link sits
 * beside it and the description goes below; without one, the description and the link share a row.
 */
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type Entry, openEntry, useEntries } from '../entries';

interface Props {
  title?: string;
  description?: string;
  actions?: Entry[];
  navigation: Navigation;
}

/** Draws nothing if there is nothing to say. */
export function WidgetHeader({ title, description, actions = [], navigation }: Props) {
  // Further entries are ignored. If the list is empty, `link` is undefined, and so is `more`.
  const [link] = useEntries(actions);
  const more = link && (
    <LinkNavigation
      size="small"
      label={link.label}
      accessibilityContext={title ?? description}
      onPress={() => openEntry(link, navigation)}
      style={touch}
    />
  );
  // An empty title counts as none, so no blank heading is drawn.
  if (!title) {
    if (!description && !more) return null;
    // The flexible view stays even without a description, because it pushes the link to the end of
    // the row.
    return (
      <View style={untitled}>
        <View style={wide}>{description ? <Caption soft>{description}</Caption> : null}</View>
        {more}
      </View>
    );
  }
  return (
    <>
      <SectionHeading style={flush} suffix={more}>
        {title}
      </SectionHeading>
      {description ? (
        <Caption soft style={near}>
          {description}
        </Caption>
      ) : null}
    </>
  );
}

const untitled = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;
const wide = { flex: 1 };
const flush = { marginTop: 0 };
const near = { marginTop: -8 };
// The card's padding already makes the touch area high enough.
const touch = { marginVertical: -10, alignSelf: 'center' } as const;
