/*
 * Draws the full-screen search of an option list: a header, a search bar and the sections that
 * match. It keeps no state: the text and footer come from `search.state`, and the rows from
 * `sections`. Typing goes out through `search.performSearch`, a tap on a row through `onSelect`,
 * and the results come back as new props from the owner.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { CardListRow } from '@/design-system/components/card/CardListRow';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { KovContainer } from '../basics/KovContainer';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovSearchBar } from '../form/KovSearchBar';
import { KovNavigationHeader } from '../header/KovNavigationHeader';
import { KovSectionList } from '../list/KovSectionList';
import { KovBankLogo } from '../picture/KovBankLogo';
import { isSameOption, type ListOption, type ShownSection } from './option-sections';
import type { OptionSearchHandle } from './useOptionSearch';

interface Props {
  title?: string;
  placeholder?: string;
  /**
   * Already filtered for the current text. A section without a title gets a spacer in place of its
   * heading.
   */
  sections: ShownSection[];
  search: OptionSearchHandle;
  /**
   * Its row shows the check mark and is announced as selected.
   */
  chosen?: ListOption | null;
  /** For banks, whose `valor` is their code. */
  showIcon?: boolean;
  /**
   * Choosing doesn't close the screen from here, so the receiver has to do that itself, as
   * `select` in `KovOptionList` does.
   */
  onSelect(option: ListOption): void;
  /**
   * Runs when the user goes back in the header without choosing.
   */
  onClose(): void;
}

/**
 * `text` takes up the remaining width, so a long name wraps beside the check mark, and `minHeight`
 * lets the row grow with it.
 */
const OptionSearchStyles = createStyles((tokens) => ({
  search: { marginHorizontal: 16, marginTop: tokens.SizeSpaceRegular },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 48,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  text: { flex: 1 },
  nothing: { alignItems: 'center', gap: tokens.SizeSpaceRegular, padding: tokens.SizeSpaceXlarge },
  centred: { textAlign: 'center' },
}));

/** The screen for searching through many options. */
export function OptionSearch(props: Props) {
  const { title, placeholder, sections, search, chosen, showIcon, onSelect, onClose } = props;
  const styles = useStyles(OptionSearchStyles);
  const list = useStyles(CardListStyles);
  // The button in the empty list clears the text through the search bar, so that the bar takes
  // part in the change rather than being bypassed.
  const bar = useRef<{ searchTextChanged(text: string): void }>(null);

  // The search bar has to stay outside of the list. Going from "a" to "ab" changes the list's key
  // and mounts it anew, which would also reset a bar inside it while the user types. An empty
  // result has two messages: with a text, it names that text and offers to clear it, and without
  // one, it says that there are no options yet. Taps on rows are handled while the keyboard is
  // open instead of merely closing it.
  return (
    <KovContainer>
      <KovNavigationHeader title={title} navigation={{ goBack: onClose }} />
      <KovSearchBar ref={bar} placeholder={placeholder} performSearch={search.performSearch} style={styles.search} />
      <KovSectionList
        // A new key for every search, so that the results start at the top.
        key={search.state.searchText}
        sections={sections}
        keyExtractor={({ key }: ListOption) => String(key)}
        keyboardShouldPersistTaps="handled"
        stickySectionHeadersEnabled={false}
        initialNumToRender={16}
        windowSize={5}
        contentContainerStyle={list.content}
        renderSectionHeader={({ section }) =>
          section.title ? (
            <SectionHeading style={list.heading}>{section.title}</SectionHeading>
          ) : (
            <View style={list.withoutHeading} />
          )
        }
        renderItem={({ item, index, section }) => (
          <CardListRow index={index} count={section.data.length}>
            <PressArea
              accessibilityState={{ selected: isSameOption(item, chosen) }}
              onPress={() => onSelect(item)}
              style={styles.option}
            >
              {showIcon && (
                // The text next to it already names the bank.
                <View aria-hidden>
                  <KovBankLogo code={item.valor} size="small">
                    <Avatar kind="bank" size="small" acronym={item.texto.charAt(0)} />
                  </KovBankLogo>
                </View>
              )}
              <KovText medium style={styles.text}>
                {item.texto}
              </KovText>
              {isSameOption(item, chosen) && <KovIcon name="check" />}
            </PressArea>
          </CardListRow>
        )}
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
