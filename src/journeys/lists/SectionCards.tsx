import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { Divider } from '@/design-system/components/line/Divider';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovSectionList } from '@/ui-kit/list/KovSectionList';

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
  /** The customer pulls the list down. */
  onRefresh?(): Promise<unknown>;
  /** Scrolls with the list. */
  header?: ReactElement;
  footer?: ReactElement | null;
  /** Said before each title. */
  titleHint?: string;
}

/** Any number of records: each section is a title and a card. */
export function SectionCards<T>(props: Props<T>) {
  const { sections, keyExtractor, renderRow, onRefresh, header, footer, titleHint = '' } = props;
  const styles = useStyles(SectionCardsStyles);
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = (fetch: () => Promise<unknown>) => {
    setRefreshing(true);
    void fetch().finally(() => setRefreshing(false));
  };
  return (
    <KovSectionList<T, CardSection<T>>
      sections={sections}
      keyExtractor={keyExtractor}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={() => refresh(onRefresh)} title="Carregando..." />
      }
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      renderSectionHeader={({ section: { title, action } }) => (
        <View style={title ? styles.header : styles.untitled}>
          {title && (
            <Label size="small" accessibilityRole="header" accessibilityLabel={titleHint + title} color={styles.soft}>
              {title}
            </Label>
          )}
          {action && <LinkNavigation {...action} size="small" style={styles.action} />}
        </View>
      )}
      renderItem={({ item, index, section }) => (
        <View style={[styles.row, index === 0 && styles.first, index === section.data.length - 1 && styles.last]}>
          {index > 0 && <Divider />}
          {renderRow(item)}
        </View>
      )}
    />
  );
}

const SectionCardsStyles = createStyles((tokens) => ({
  content: { flexGrow: 1, padding: tokens.SizeSpaceRegular, paddingTop: 0 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  untitled: { height: tokens.SizeSpaceRegular },
  action: { alignSelf: 'center' },
  row: { paddingHorizontal: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  first: {
    paddingTop: tokens.SizeSpaceSmall,
    borderTopLeftRadius: tokens.SizeBorderRadiusLarge,
    borderTopRightRadius: tokens.SizeBorderRadiusLarge,
  },
  last: {
    paddingBottom: tokens.SizeSpaceSmall,
    borderBottomLeftRadius: tokens.SizeBorderRadiusLarge,
    borderBottomRightRadius: tokens.SizeBorderRadiusLarge,
  },
  soft: tokens.ColorTextSoft,
}));
