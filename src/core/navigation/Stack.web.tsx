import { createNavigatorFactory, StackRouter, useNavigationBuilder, useTheme } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Slide } from './Slide';
import { SLIDING_TIME, slides } from './slide-props';

interface Card {
  route: { key: string; params?: object };
  render(): ReactNode;
}

/** The card that was in front until a moment ago, and whether the way led back from it. */
interface Move {
  from: Card;
  isBack: boolean;
}

/** The cards of a stack, the last one in front. */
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
          <View
            key={card.route.key}
            aria-hidden={card !== front}
            style={[StyleSheet.absoluteFill, card !== front && (isFormer(card) ? styles.passing : styles.covered)]}
          >
            <Slide isIn={!isLeaving} duration={isMoving ? SLIDING_TIME : 0}>
              <View style={[styles.stack, { backgroundColor: background }]}>{card.render()}</View>
            </Slide>
          </View>
        );
      })}
    </View>
  );
}

function moveBetween(before: Card[], to: Card): Move | undefined {
  const from = before.at(-1) as Card;
  const isBack = before.some(({ route }) => route.key === to.route.key);
  // Under test nothing takes time to move, as with `Animated`.
  return slides((isBack ? from : to).route.params) && !Platform.isTesting ? { from, isBack } : undefined;
}

function Navigator(props: any) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(<Cards cards={state.routes.map(({ key }) => descriptors[key])} />);
}

/**
 * The phone's stack brings headers and gestures that a browser doesn't use, measures the page as it starts, and draws
 * itself anew in every frame of a move. This one has the same router, and lets the browser move the screens.
 */
export const Stack = createNavigatorFactory(Navigator)();

export const screenOptions = undefined;

const styles = StyleSheet.create({
  stack: { flex: 1, overflow: 'hidden' },
  passing: { pointerEvents: 'none' },
  covered: { display: 'none' },
});
