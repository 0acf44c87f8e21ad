/*
 * Draws the tutorial's animated picture from plain data: useScenes lists the boxes of five scenes,
 * and Drawing turns each box into a view whose opacity and transform are interpolated from the
 * shared progress value. Nothing here starts an animation, so whoever moves progress sets the
 * pace, and moving it backwards takes the pieces apart again. The scenes must stay in step with
 * the stops in ./script.
 */
import type { ReactNode } from 'react';
import { Animated, View, type ViewStyle } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { useTokens } from '@/design-system/theme';
import { categoryLook } from '../categories/look';
import { INTRO, slides, stopOf } from './script';

/** The drawing is made for a square of this size, and scaled to the available space. */
const SIDE = 280;

interface Piece {
  /** Left, top, width, height. */
  box: [number, number, number, number];
  color: string;
  icon?: string;
  /** The starting position. Without it, the piece grows in its place. */
  from?: { x?: number; y?: number };
}

/**
 * Drawing pairs scenes with places by index: the first belongs to INTRO, the next four to slides 0
 * to 3. Within a scene, the order of the pieces decides when each one comes in and which lies on
 * top.
 */
function useScenes(): Piece[][] {
  const tokens = useTokens();
  const [main, accent, pale] = [tokens.ColorIconHighlight, tokens.ColorBackgroundEmphasisDefault, tokens.ColorBackgroundPressed];
  const colours = [main, '#2F62C4', '#6B46B8', '#B4530A'];
  const banks: Piece[] = [
    { box: [52, 144, 64, 64], color: colours[1], icon: 'bank', from: { x: -90, y: 60 } },
    { box: [164, 144, 64, 64], color: colours[2], icon: 'credit-card', from: { x: 90, y: 60 } },
    { box: [100, 56, 80, 80], color: main, icon: 'rel-kov-icon', from: { y: -90 } },
    { box: [128, 164, 24, 24], color: accent },
  ];
  // Three rows, 56 apart. The bars start 15 below the icon's top, which centres their height of 10
  // on its 40. In row 2, the icon is at top 176 and the pale bar is 76 - 28 = 48 wide.
  const statement = ['rel-kov-icon', 'bank', 'credit-card'].flatMap((icon, row): Piece[] => [
    { box: [52, 64 + 56 * row, 40, 40], color: colours[row], icon, from: { x: -40 } },
    { box: [102, 79 + 56 * row, 76 - 14 * row, 10], color: pale, from: { x: 40 } },
    { box: [192, 79 + 56 * row, 36, 10], color: row === 0 ? accent : main },
  ]);
  const agenda: Piece[] = [
    { box: [52, 56, 176, 36], color: main, icon: 'ui-calendar', from: { y: -30 } },
    ...Array.from(
      { length: 15 },
      (_, day): Piece => ({
        box: [52 + 37 * (day % 5), 110 + 40 * Math.floor(day / 5), 28, 28],
        color: day === 7 ? main : day % 4 === 1 ? accent : pale,
      }),
    ),
  ];
  // Subtracting the height from 180 makes all bars stand on one base line, 10 above the icons: the
  // bar of 120 starts at top 60, the one of 36 at 144.
  const spending = [120, 88, 60, 36].flatMap((height, place): Piece[] => [
    { box: [55 + 45 * place, 190, 36, 36], color: colours[place], icon: categoryLook(place + 1).iconName },
    { box: [61 + 45 * place, 180 - height, 24, height], color: colours[place], from: { y: 30 } },
  ]);
  // The pale tracks come first because the coloured bars lie on top of them. A bar of 132 on a
  // track of 176 shows a goal that is three quarters full.
  const goals: Piece[] = [
    ...[0, 1].map((row): Piece => ({ box: [52, 170 + 32 * row, 176, 16], color: pale })),
    { box: [52, 170, 132, 16], color: main, from: { x: -30 } },
    { box: [52, 202, 84, 16], color: accent, from: { x: -30 } },
    { box: [100, 60, 80, 80], color: main, icon: 'flag', from: { y: -40 } },
  ];
  return [banks, statement, agenda, spending, goals];
}

const boxOf = ([left, top, width, height]: Piece['box']): ViewStyle => ({ position: 'absolute', left, top, width, height });

/** The tutorial's animation. The pieces of each scene come together on one card, and fade when the next scene begins. */
export function Drawing({ progress, side }: { progress: Animated.Value; side: number }): ReactNode {
  const { ColorBackgroundHighlightSoft, ColorBackgroundNeutralDefault, ColorTextOnHighlight } = useTokens();
  // Without clamping, pieces would move on past their places once progress leaves their range.
  const between = (begin: number, end: number, ...outputRange: number[]) =>
    progress.interpolate({ inputRange: [begin, end], outputRange, extrapolate: 'clamp' });

  const scenes = useScenes().map((pieces, index) => {
    const place = INTRO + index;
    const stop = stopOf(place);
    // Waits until the previous scene has faded, which takes 0.04 after its stop. The scene of
    // slide 0 therefore runs from 0.1176 to 0.3.
    const begin = place === INTRO ? 0 : stopOf(place - 1) + 0.04;
    // Each piece moves for three steps and starts one step after the one before it. Dividing by
    // three more than the number of pieces leaves a step of rest before the stop: with 4 pieces,
    // the last one moves from 3/7 to 6/7 of the range.
    const step = (stop - begin) / (pieces.length + 3);
    return (
      <Animated.View key={stop} style={[boxOf([0, 0, SIDE, SIDE]), { opacity: between(stop, stop + 0.04, 1, 0) }]}>
        {pieces.map(({ box, color, icon, from }, turn) => {
          const coming = (start: number, end: number) => between(begin + turn * step, begin + (turn + 3) * step, start, end);
          const transform = from
            ? [{ translateX: coming(from.x ?? 0, 0) }, { translateY: coming(from.y ?? 0, 0) }]
            : [{ scale: coming(0.2, 1) }];
          const look = {
            borderRadius: Math.min(box[2], box[3], 32) / 2.4,
            backgroundColor: color,
            opacity: coming(0, 1),
            transform,
          };
          // The box can serve as key because no two pieces of a scene have the same four numbers.
          return (
            <Animated.View key={String(box)} style={[boxOf(box), centred, look]}>
              {icon && <Icon name={icon} size={box[3] > 60 ? 'large' : undefined} color={ColorTextOnHighlight} />}
            </Animated.View>
          );
        })}
      </Animated.View>
    );
  });

  // The last stretch, from the stop at 0.9 to 1, fades the whole picture including its background.
  const opacity = between(stopOf(slides.length - 1), 1, 1, 0);
  return (
    <View aria-hidden style={[centred, { height: side, overflow: 'hidden' }]}>
      <Animated.View style={{ width: SIDE, height: SIDE, flexShrink: 0, opacity, transform: [{ scale: side / SIDE }] }}>
        <View style={[boxOf([0, 0, SIDE, SIDE]), { borderRadius: SIDE / 2, backgroundColor: ColorBackgroundHighlightSoft }]} />
        <View style={[boxOf([36, 40, 208, 200]), { borderRadius: 28, backgroundColor: ColorBackgroundNeutralDefault }]} />
        {scenes}
      </Animated.View>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
