import { useCallback, useRef } from 'react';
import { Keyboard, View } from 'react-native';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { KovContainer } from '../basics/KovContainer';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovSearchBar } from '../form/KovSearchBar';
import { KovNavigationHeader } from '../header/KovNavigationHeader';
import { KovSectionList } from '../list/KovSectionList';
import type { ListOption, ShownSection } from './option-sections';
import type { OptionSearchHandle } from './useOptionSearch';

interface Props {
  title?: string;
  placeholder?: string;
  sections: ShownSection[];
  search: OptionSearchHandle;
  /** The value of the chosen option. */
  chosen?: string;
  showIcon?: boolean;
  onSelect(option: ListOption): void;
  onClose(): void;
}

const OptionSearchStyles = createStyles((tokens) => ({
  search: { marginHorizontal: 16, marginBottom: tokens.SizeSpaceSmall },
  section: { paddingHorizontal: 20, paddingTop: 25, paddingBottom: 15, backgroundColor: tokens.ColorBackgroundDefault },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: tokens.SizeSpaceSemiregular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  text: { flex: 1 },
  separator: { paddingLeft: 20, backgroundColor: tokens.ColorBackgroundNeutralDefault },
  besideIcons: { paddingLeft: 64 },
  line: { height: tokens.SizeBorderWidthRegular, backgroundColor: tokens.ColorBorderDefault },
  nothing: { alignItems: 'center', gap: tokens.SizeSpaceRegular, padding: tokens.SizeSpaceXlarge },
  centred: { textAlign: 'center' },
}));

/** The screen on which one option out of many is searched for. */
export function OptionSearch(props: Props) {
  const { title, placeholder, sections, search, chosen, showIcon, onSelect, onClose } = props;
  const styles = useStyles(OptionSearchStyles);
  const bar = useRef<{ searchTextChanged(text: string): void }>(null);

  const Separator = useCallback(
    () => (
      <View style={[styles.separator, showIcon && styles.besideIcons]}>
        <View style={styles.line} />
      </View>
    ),
    [styles, showIcon],
  );

  return (
    <KovContainer>
      <KovNavigationHeader title={title} navigation={{ goBack: onClose }} />
      <KovSearchBar ref={bar} placeholder={placeholder} performSearch={search.performSearch} style={styles.search} />
      <KovSectionList
        // What is found is a new list: it begins at its top, with the few rows that fit on the screen.
        key={search.state.searchText}
        sections={sections}
        keyExtractor={({ key }: ListOption) => String(key)}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={Keyboard.dismiss}
        stickySectionHeadersEnabled={false}
        initialNumToRender={16}
        windowSize={5}
        renderSectionHeader={({ section }) =>
          section.title ? (
            <View style={styles.section}>
              <KovText smallTitle accessibilityRole="header">
                {section.title}
              </KovText>
            </View>
          ) : null
        }
        renderItem={({ item }) => (
          <PressArea
            accessibilityState={{ selected: item.valor === chosen }}
            onPress={() => onSelect(item)}
            style={styles.option}
          >
            {showIcon && <Avatar kind="bank" size="small" acronym={item.texto.charAt(0)} />}
            <KovText style={styles.text}>{item.texto}</KovText>
            {item.valor === chosen && <KovIcon name="check" />}
          </PressArea>
        )}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <View style={styles.nothing}>
            <KovText style={styles.centred}>
              {search.state.searchText ? `Nada encontrado para "${search.state.searchText}"` : 'Ainda não há opções aqui'}
            </KovText>
            {search.state.searchText !== '' && (
              <KovButton
                transparentSecondary
                thin
                title="Limpar busca"
                debounceTime={0}
                onPress={() => bar.current?.searchTextChanged('')}
              />
            )}
          </View>
        }
        ListFooterComponent={<View>{search.state.listFooterComponent}</View>}
      />
    </KovContainer>
  );
}
