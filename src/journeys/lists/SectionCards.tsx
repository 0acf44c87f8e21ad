import type { ReactElement, Ref } from 'react';
import { type SectionList, View } from 'react-native';
import { CardListRow } from '@/design-system/components/card/CardListRow';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { KovSectionList } from '@/ui-kit/list/KovSectionList';
import { usePullDown } from '../pages/usePullDown';

export interface CardSection<T> {
  key: string;
  /** Absent: the card needs none. */
  title?: string;
  data: T[];
  /** What can be done with the section, beside its title. */
  action?: { label: string; accessibilityLabel?: string; onPress(): void };
}

interface Props<T> {
  sections: CardSection<T>[];
  keyExtractor(item: T): string;
  renderRow(item: T): ReactElement;
  /** In place of the plain heading with the section's title. */
  renderHeading?(section: CardSection<T>): ReactElement;
  /** The customer pulls the list down. */
  onRefresh?(): Promise<unknown>;
  /** The customer has scrolled near the last row. */
  onEndReached?(): void;
  /** Scrolls with the list. */
  header?: ReactElement;
  footer?: ReactElement | null;
  /** Said before each title. */
  titleHint?: string;
  ref?: Ref<SectionList<T, CardSection<T>>>;
}

/** Any number of records: each section is a title and a card. */
export function SectionCards<T>(props: Props<T>) {
  const { sections, keyExtractor, renderRow, onRefresh, header, footer, titleHint = '' } = props;
  const styles = useStyles(CardListStyles);
  const refreshControl = usePullDown(onRefresh);
  return (
    <KovSectionList<T, CardSection<T>>
      ref={props.ref}
      // A row that the phone hasn't measured yet isn't scrolled to.
      onScrollToIndexFailed={stay}
      sections={sections}
      keyExtractor={keyExtractor}
      stickySectionHeadersEnabled={false}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={1}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      refreshControl={refreshControl}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      renderSectionHeader={({ section, section: { title, action } }) =>
        props.renderHeading?.(section) ??
        (title || action ? (
          <SectionHeading
            accessibilityLabel={titleHint + (title ?? '')}
            style={styles.heading}
            suffix={action && <LinkNavigation {...action} size="small" style={besideHeading} />}
          >
            {title}
          </SectionHeading>
        ) : (
          <View style={styles.withoutHeading} />
        ))
      }
      renderItem={({ item, index, section }) => (
        <CardListRow index={index} count={section.data.length}>
          {renderRow(item)}
        </CardListRow>
      )}
    />
  );
}

const stay = () => {};

// Its touch area is higher than the heading.
const besideHeading = { alignSelf: 'center', marginVertical: -12 } as const;
