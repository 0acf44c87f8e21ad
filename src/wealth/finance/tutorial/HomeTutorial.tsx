/*
 * Shows the tutorial as an intro followed by slides to swipe, with the drawing above the texts and
 * buttons that come and go below. usePlayer holds the state: place is the current page, isAtRest
 * tells that the drawing has arrived there, and isEnding that it is closing. The intro's button
 * sets place directly and so brings in the list; from then on, buttons and back move the list,
 * which reports its slide through onSnap. Drawing, texts and buttons all follow from that state.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { Pagination } from '@/design-system/components/carousel/Pagination';
import { SnapList, type SnapListHandle } from '@/design-system/components/carousel/SnapList';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { animate } from '@/design-system/motion';
import { createStyles, useStyles } from '@/design-system/theme';
import { useBack } from '@/journeys/flow/useBack';
import type { FinanceProps } from '../shared/leave';
import { Coming } from './Coming';
import { Drawing } from './Drawing';
import { DURATIONS, INTRO, intro, PROPORTION_OF_HEIGHT, slides } from './script';
import { usePlayer } from './usePlayer';

const { buttonAppear, buttonDisappear, buttonFall, buttonRise, finishButtonRise } = DURATIONS;
/** The height needed for texts and buttons. */
const RESERVED = 370;

/** Introduces new customers to the finance manager's first screen. */
export default function HomeTutorial({ navigation }: FinanceProps) {
  const styles = useStyles(HomeTutorialStyles);
  const { width } = useSafeFrame();
  const { height } = useWindowDimensions();
  const { progress, place, goTo, isAtRest, isEnding, end } = usePlayer(navigation);
  const [scrollX] = useState(() => new Animated.Value(0));
  const list = useRef<SnapListHandle>(null);
  // Only moves the list, which isn't mounted during the intro. The place changes when the list
  // calls onSnap, so it mustn't be set here as well.
  const turn = (to: number) => list.current?.snapToItem(to);
  // On slide 0 and on the intro, back ends the tutorial, which also marks it as shown. Going back
  // never leads to the intro.
  useBack(() => (place > 0 ? turn(place - 1) : end()));

  const isLast = place === slides.length - 1;
  // isAtRest turns false as soon as the ending starts, so this also makes the finish button fall
  // when it is pressed. The link to skip needs its own check of isEnding, or it would reappear at
  // that moment.
  const canFinish = isLast && isAtRest;
  // The tightest of the three limits wins, but the drawing never gets smaller than 120. For 390 by
  // 844, that is the smallest of 342, 548.6 and 474, so 342. At a height of 480, the last limit
  // gives 110, which is raised to 120.
  const side = Math.max(120, Math.min(width - 48, height * PROPORTION_OF_HEIGHT, height - RESERVED));
  const button = { rises: true, style: styles.button };

  // The button to advance doesn't wait for the drawing to come to rest and sets its debounce time
  // to 0, so that the customer can page on quickly. The finish button falls more slowly when the
  // customer swipes back than at the end, in the same time as the other button needs to rise.
  return (
    <ScreenContainer
      withoutHorizontalPadding
      header={
        <View style={styles.bar}>
          <Coming isShown={!canFinish && !isEnding} durations={[buttonAppear, buttonDisappear]}>
            <LinkNavigation label="Pular" onPress={end} />
          </Coming>
        </View>
      }
      footer={
        <View style={styles.buttons}>
          <Coming {...button} isShown={place === INTRO && isAtRest} durations={[buttonRise, buttonFall]}>
            <Button label="Começar" onPress={() => goTo(0)} />
          </Coming>
          <Coming {...button} isShown={place > INTRO && !isLast && !isEnding} durations={[buttonRise, buttonFall]}>
            <Button label="Avançar" kind="secondary" debounceTime={0} onPress={() => turn(place + 1)} />
          </Coming>
          <Coming {...button} isShown={canFinish} durations={[finishButtonRise, isEnding ? buttonFall : buttonRise]}>
            <Button label="Ver minhas finanças" onPress={end} />
          </Coming>
        </View>
      }
    >
      <View style={styles.stage}>
        <View>
          <Drawing progress={progress} side={side} />
          {place === 0 && <SwipeHand />}
        </View>
        <View style={styles.words}>
          {place === INTRO ? (
            <Words {...intro} />
          ) : (
            <>
              <SnapList
                ref={list}
                data={slides}
                itemWidth={width}
                scrollX={scrollX}
                onSnap={goTo}
                renderItem={({ item, index }) => <Words {...item} isAside={index !== place} />}
              />
              <Pagination numberOfPages={slides.length} scrollX={scrollX} pageWidth={width} />
            </>
          )}
        </View>
      </View>
    </ScreenContainer>
  );
}

/**
 * A slide beside the current one is hidden from screen readers, since its text would otherwise be
 * read along with the current one. The intro leaves isAside out and counts as current.
 */
function Words({ title, text, isAside }: { title: string; text: string; isAside?: boolean }) {
  const styles = useStyles(HomeTutorialStyles);
  return (
    <View aria-hidden={isAside} style={styles.slide}>
      <Title starts={!isAside} style={styles.centred}>
        {title}
      </Title>
      <Paragraph style={styles.centred}>{text}</Paragraph>
    </View>
  );
}

/** Shows once that the slides can be swiped. */
function SwipeHand() {
  const styles = useStyles(HomeTutorialStyles);
  const [swipe] = useState(() => new Animated.Value(0));
  // Lasts 6000, twice the time the drawing takes from the intro to slide 0. As the hand is
  // invisible for the first half, it appears only when the drawing has arrived.
  useEffect(() => animate(swipe, 1, undefined, 2 * DURATIONS.toFirstScreen), [swipe]);
  // Needs exactly five numbers, one for each point. The hand fades in on the right between 0.5 and
  // 0.6, moves from 80 to -80 until 0.95, and fades out there.
  const along = (...outputRange: number[]) => swipe.interpolate({ inputRange: [0, 0.5, 0.6, 0.95, 1], outputRange });
  return (
    <Animated.View
      aria-hidden
      style={[styles.hand, { opacity: along(0, 0, 1, 1, 0), transform: [{ translateX: along(80, 80, 80, -80, -80) }] }]}
    >
      <Icon name="touch-gesture" size="large" />
    </Animated.View>
  );
}

/**
 * The buttons are positioned absolutely so that one can rise while another falls in the same
 * place. The footer therefore needs a fixed height, and its overflow hides a button that has been
 * moved down.
 */
const HomeTutorialStyles = createStyles((tokens) => ({
  bar: { height: 48, flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: tokens.SizeSpaceLarge, paddingTop: 4 },
  stage: { flexGrow: 1, justifyContent: 'center', gap: tokens.SizeSpaceRegular },
  words: { minHeight: 180 },
  slide: { gap: tokens.SizeSpaceSmall, paddingHorizontal: tokens.SizeSpaceLarge, paddingBottom: tokens.SizeSpaceSmall },
  centred: { textAlign: 'center' },
  hand: { position: 'absolute', bottom: -12, alignSelf: 'center', pointerEvents: 'none' },
  buttons: { height: 56, overflow: 'hidden' },
  button: { position: 'absolute', left: 0, right: 0 },
}));
