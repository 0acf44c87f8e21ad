import { type ReactNode, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Pagination } from '@/design-system/components/carousel/Pagination';
import { SnapList, type SnapListHandle } from '@/design-system/components/carousel/SnapList';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { Button } from '@/design-system/components/press/Button';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBack } from '../flow/useBack';

interface Props {
  navigation: Navigation;
  /** One without an illustration shows the bank's mark. */
  pages: { illustration?: string; text: string; description?: string }[];
  /** A page of one's own before the others, and the label of its button. */
  welcome?: { page: ReactNode; label: string };
  /** What the last page leads to. */
  end: { label: string; onPress(): void };
  /** Leaves without having seen it to the end. */
  onClose(): void;
}

/** Shows what something is good for, page by page. */
export function TutorialScreen({ navigation, welcome, pages: told, end, onClose }: Props) {
  const pages = welcome ? [welcome, ...told] : told;
  const styles = useStyles(TutorialScreenStyles);
  const { width } = useSafeFrame();
  const [scrollX] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);
  const list = useRef<SnapListHandle>(null);
  const turn = (to: number) => list.current?.snapToItem(to);
  const next = welcome && page === 0 ? { label: welcome.label } : ({ label: 'AVANÇAR', kind: 'secondary' } as const);
  useBack(navigation, () => (page > 0 ? turn(page - 1) : onClose()));

  return (
    <ScreenContainer
      withoutHorizontalPadding
      header={<NavbarHeader onClose={onClose} />}
      footer={
        page === pages.length - 1 ? (
          <Button key="end" {...end} width="auto" debounceTime={0} />
        ) : (
          <Button key="next" {...next} width="auto" debounceTime={0} onPress={() => turn(page + 1)} />
        )
      }
    >
      <SnapList
        ref={list}
        data={pages}
        itemWidth={width}
        scrollX={scrollX}
        onSnap={setPage}
        renderItem={({ item, index }) => (
          <View aria-hidden={index !== page} style={styles.page}>
            {'page' in item ? (
              item.page
            ) : (
              <>
                {item.illustration ? <Illustration illustration={item.illustration} size="small" /> : <BrandMark size={120} />}
                <Title style={styles.text}>{item.text}</Title>
                {item.description ? <Paragraph style={styles.text}>{item.description}</Paragraph> : null}
              </>
            )}
          </View>
        )}
      />
      <Pagination numberOfPages={pages.length} scrollX={scrollX} pageWidth={width} />
    </ScreenContainer>
  );
}

const TutorialScreenStyles = createStyles((tokens) => ({
  page: { flex: 1, alignItems: 'center', gap: tokens.SizeSpaceLarge, padding: tokens.SizeSpaceLarge },
  text: { textAlign: 'center' },
}));
