import { createNavigatorFactory, StackRouter, useNavigationBuilder, useTheme } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useReach } from './reach';
import { Slide } from './Slide';
import { SLIDING_TIME, slides } from './slide-props';

interface Card {
  route: { key: string; params?: object };
  render(): ReactNode;
}

/** The screen that was in front before, and whether the customer went back from it. */
interface Move {
  from: Card;
  isBack: boolean;
}

/** Draws a stack's screens. The last one is in front. */
function Cards({ cards }: { cards: Card[] }) {
  const front = cards.at(-1) as Card;
  const drawn = useRef(cards);
  const [{ key, move }, setFront] = useState<{ key: string; move?: Move }>({ key: front.route.key });
  if (key !== front.route.key) setFront({ key: front.route.key, move: moveBetween(drawn.current, front) });
  useEffect(() => {
    drawn.current = cards;
  });
  useEffect(() => {
    if (!move) return;
    const timer = setTimeout(() => setFront({ key }), SLIDING_TIME);
    return () => clearTimeout(timer);
  }, [key, move]);

  const isFormer = (card: Card) => card.route.key === move?.from.route.key;
  const gone = move && !cards.some(isFormer) ? [move.from] : [];
  const { background } = useTheme().colors;
  return (
    <View style={styles.stack}>
      {(move?.isBack ? [...cards, ...gone] : [...cards.slice(0, -1), ...gone, front]).map((card) => {
        const isLeaving = move?.isBack === true && isFormer(card);
        const isMoving = isLeaving || (move !== undefined && card === front);
        return (
          <Place
            key={card.route.key}
            inFront={card === front}
            style={card !== front && (isFormer(card) ? styles.passing : styles.covered)}
          >
            <Slide isIn={!isLeaving} duration={isMoving ? SLIDING_TIME : 0}>
              <View style={[styles.stack, { backgroundColor: background }]}>{card.render()}</View>
            </Slide>
          </Place>
        );
      })}
    </View>
  );
}

const Place = ({ inFront, style, children }: { inFront: boolean; style: object | false; children: ReactNode }) => (
  <View {...useReach(inFront, true)} style={[StyleSheet.absoluteFill, style]}>
    {children}
  </View>
);

function moveBetween(before: Card[], to: Card): Move | undefined {
  const from = before.at(-1) as Card;
  const isBack = before.some(({ route }) => route.key === to.route.key);
  // Tests don't wait for animations, just as with `Animated`.
  return slides((isBack ? from : to).route.params) && !Platform.isTesting ? { from, isBack } : undefined;
}

function Navigator(props: any) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(<Cards cards={state.routes.map(({ key }) => descriptors[key])} />);
}

/**
 * The phone's stack is too heavy for a browser: it measures the page at the start, redraws every frame of an animation, and has
 * headers and gestures that we don't use. This one uses the same router and lets the browser animate.
 */
export const Stack = createNavigatorFactory(Navigator)();

export const screenOptions = undefined;

const styles = StyleSheet.create({
  stack: { flex: 1, overflow: 'hidden' },
  passing: { pointerEvents: 'none' },
  covered: { display: 'none' },
});
