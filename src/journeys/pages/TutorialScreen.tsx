/*
 * Leads the customer through pages that stand side by side in a snapping list. The button and
 * going back only ask the list to scroll; the page number changes when the list reports where it
 * has snapped. That number then selects the button, the title that starts and the one page that
 * isn't hidden from accessibility. The list and the pagination share one animated scroll position.
 * On the last page the caller's own button takes over.
 */
import { useRef, useState } from 'react';
import { Animated, StatusBar, View } from 'react-native';
import { NAVBAR_HEIGHT, NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Pagination } from '@/design-system/components/carousel/Pagination';
import { SnapList, type SnapListHandle } from '@/design-system/components/carousel/SnapList';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBack } from '../flow/useBack';

interface Page {
  /** By default the page shows the bank's logo. */
  illustration?: string;
  text: string;
  description?: string;
  /** Label of the button for the next page. */
  label?: string;
}

interface Props {
  /**
   * With a single page the `end` button is there at once, because index 0 is already the last.
   */
  pages: Page[];
  /** Uses the brand colour for the whole screen. */
  onBrand?: boolean;
  /** The button on the last page. */
  end: { label: string; onPress(): void };
  /** Called if the customer closes the tutorial before its end. */
  onClose(): void;
  /** Called if the customer goes back from the first page. By default `onClose`. */
  onLeave?(): void;
}

/** Explains something page by page. */
export function TutorialScreen({ pages, onBrand, end, onClose, onLeave = onClose }: Props) {
  const styles = useStyles(TutorialScreenStyles);
  const { width } = useSafeFrame();
  // Created once and kept in the state: a new value at each render would lose the scroll position
  // that the list and the pagination share.
  const [scrollX] = useState(() => new Animated.Value(0));
  // Index of the page at rest. Only `onSnap` sets it, so it also follows when the list snaps
  // without the button.
  const [page, setPage] = useState(0);
  const list = useRef<SnapListHandle>(null);
  // Before the list is mounted there is no handle, and turning does nothing.
  const turn = (to: number) => list.current?.snapToItem(to);
  // From the third page, index 2, this turns to index 1; from index 0 it leaves the tutorial.
  useBack(() => (page > 0 ? turn(page - 1) : onLeave()));

  // Takes the place of the standard header on the brand colour and has the same height. The icon
  // has no text, so it needs the label.
  const closeOnBrand = (
    <View style={styles.bar}>
      <IconButton iconProps={{ name: 'ui-close', color: styles.white }} accessibilityLabel="Fechar" onPress={onClose} />
    </View>
  );
  // Drawn on every page but the last: with three pages it turns to index 1 and then to 2.
  const next = { label: pages[page]?.label ?? 'AVANÇAR', onPress: () => turn(page + 1) };

  // The different keys make React mount a new button on the last page instead of updating the old
  // one, so nothing kept inside "next" carries over to "end".
  return (
    <ScreenContainer
      withoutHorizontalPadding
      style={onBrand && styles.brand}
      header={onBrand ? closeOnBrand : <NavbarHeader onClose={onClose} />}
      footer={
        page === pages.length - 1 ? (
          <Button key="end" {...end} kind={onBrand ? 'secondary' : 'primary'} debounceTime={0} />
        ) : (
          <Button key="next" {...next} kind="secondary" debounceTime={0} />
        )
      }
    >
      {onBrand && <StatusBar barStyle="light-content" />}
      {onBrand && <View style={styles.room} />}
      <SnapList
        ref={list}
        data={pages}
        itemWidth={width}
        scrollX={scrollX}
        onSnap={setPage}
        renderItem={({ item, index }) => (
          <View aria-hidden={index !== page} style={[styles.page, onBrand && styles.centred]}>
            {onBrand && !item.illustration ? (
              <Announcement text={item.text} isShown={index === page} />
            ) : (
              <Explanation {...item} onBrand={onBrand} isShown={index === page} />
            )}
          </View>
        )}
      />
      <Pagination numberOfPages={pages.length} scrollX={scrollX} pageWidth={width} onBrand={onBrand} />
      {onBrand && <View style={styles.room} />}
    </ScreenContainer>
  );
}

type Shown = { isShown: boolean };

function Explanation({ illustration, text, description, onBrand, isShown }: Page & Pick<Props, 'onBrand'> & Shown) {
  const styles = useStyles(TutorialScreenStyles);
  // Shared by the title and the description. Without the brand colour it is undefined, which
  // leaves the choice to the components.
  const look = { style: styles.text, color: onBrand ? styles.white : undefined };
  return (
    <>
      {illustration ? <Illustration illustration={illustration} size="small" /> : <BrandMark size={120} />}
      <Title starts={isShown} {...look}>
        {text}
      </Title>
      {description ? <Paragraph {...look}>{description}</Paragraph> : null}
    </>
  );
}

/** The first or the last page, on the brand colour. */
function Announcement({ text, isShown }: { text: string } & Shown) {
  // In the label each line break or other white space becomes a plain space, so a title that is
  // broken into lines for display is one continuous sentence there.
  const styles = useStyles(TutorialScreenStyles);
  return (
    <View style={styles.announcement}>
      <BrandMark />
      <Title
        starts={isShown}
        size="display"
        color={styles.white}
        highlightColor="#E77477"
        accessibilityLabel={text.replace(/\s/g, ' ')}
      >
        {text}
      </Title>
    </View>
  );
}

/**
 * The two `room` views stretch equally, above the list and below the pagination. `white` is a
 * plain colour, passed as a prop and not as a style.
 */
const TutorialScreenStyles = createStyles((tokens) => ({
  brand: { backgroundColor: tokens.ColorBackgroundHighlightDefault },
  bar: { height: NAVBAR_HEIGHT, flexDirection: 'row', justifyContent: 'flex-end', padding: tokens.SizeSpaceRegular },
  page: { flex: 1, alignItems: 'center', gap: tokens.SizeSpaceLarge, padding: tokens.SizeSpaceLarge },
  room: { flex: 1 },
  centred: { justifyContent: 'center' },
  announcement: { alignSelf: 'stretch', gap: tokens.SizeSpaceLarge },
  text: { textAlign: 'center' },
  white: tokens.ColorTextOnHighlight,
}));
