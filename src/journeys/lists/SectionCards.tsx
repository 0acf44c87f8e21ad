import type { ReactElement, Ref } from 'react';
import { type SectionList, View } from 'react-native';
import { CardListRow } from '@/design-system/components/card/CardListRow';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { OwnMargins } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { KovSectionList } from '@/ui-kit/list/KovSectionList';
import { Emptiness, type WhenEmpty } from '../pages/emptiness';
import { usePullDown } from '../pages/usePullDown';

export interface CardSection<T> {
  key: string;
  /** Without it the card has no heading. */
  title?: string;
  data: T[];
  /** A button next to the section's title. */
  action?: { label: string; accessibilityLabel?: string; debounceTime?: number; onPress(): void };
}

interface Props<T> {
  /** Sections without rows aren't drawn. */
  sections: CardSection<T>[];
  /** Replaces the rows if there are none. */
  empty?: WhenEmpty;
  /** Identifies a row in its section. `index` is enough if rows can be equal. */
  keyExtractor(item: T, index: number): string;
  renderRow(item: T): ReactElement;
  /** Replaces the standard heading of a section. */
  renderHeading?(section: CardSection<T>): ReactElement;
  /** Called when the customer pulls down the list. */
  onRefresh?(): Promise<unknown>;
  /** Called when the customer scrolls near the end. */
  onEndReached?(): void;
  /** Header and footer scroll with the list. */
  header?: ReactElement;
  footer?: ReactElement | null;
  ref?: Ref<SectionList<T, CardSection<T>>>;
}

/** A long list of sections, each with a title and a card. */
export function SectionCards<T>(props: Props<T>) {
  const { sections, keyExtractor, renderRow, onRefresh, header, footer } = props;
  const styles = useStyles(CardListStyles);
  const refreshControl = usePullDown(onRefresh);
  return (
    <OwnMargins value={false}>
      <KovSectionList<T, CardSection<T>>
        ref={props.ref}
        // If the phone doesn't know the row's position yet, it doesn't scroll.
        onScrollToIndexFailed={stay}
        sections={sections.every(hasRows) ? sections : sections.filter(hasRows)}
        keyExtractor={keyExtractor}
        stickySectionHeadersEnabled={false}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={1}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        refreshControl={refreshControl}
        ListHeaderComponent={header}
        ListEmptyComponent={<Emptiness empty={props.empty} />}
        ListFooterComponent={footer}
        renderSectionHeader={({ section, section: { title, action } }) =>
          props.renderHeading?.(section) ??
          (title || action ? (
            <SectionHeading
              accessibilityLabel={title}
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
    </OwnMargins>
  );
}

const stay = () => {};
const hasRows = ({ data }: CardSection<any>) => data.length > 0;

// The touch area is higher than the heading, so the margin compensates for it.
const besideHeading = { alignSelf: 'center', marginVertical: -12 } as const;
