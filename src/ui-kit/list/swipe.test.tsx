/*
 * Checks which hidden row actions can be reached as rows open and close, by arrow keys and by the
 * button for screen readers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { AccessibilityUtil } from '@/core/device';
import { KovSwipeListView } from '.';

it("opens one row at a time, and what is behind a closed row can't be reached", () => {
  render(
    <KovSwipeListView
      data={[{ key: 'a' }, { key: 'b' }]}
      rightOpenValue={-100}
      disableRightSwipe
      renderItem={({ item }) => <Text>{`linha ${item.key}`}</Text>}
      renderHiddenItem={({ item }, rows) => <Text onPress={() => rows[item.key].closeRow()}>{`excluir ${item.key}`}</Text>}
    />,
  );
  // A closed row has its hidden part inside an inert element, so a key counts as reachable when no
  // ancestor is inert.
  const reachable = () => ['a', 'b'].filter((key) => !screen.getByText(`excluir ${key}`).closest('[inert]'));
  // Arrow keys take the place of the swipe gesture: left opens the side behind rightOpenValue.
  const swipe = (key: string, to: 'ArrowLeft' | 'ArrowRight') =>
    act(() => void fireEvent.keyDown(screen.getByText(`linha ${key}`), { key: to }));

  expect(reachable()).toEqual([]);
  swipe('a', 'ArrowRight');
  // The right swipe is disabled, so this key leaves the row closed.
  expect(reachable()).toEqual([]);
  swipe('a', 'ArrowLeft');
  expect(reachable()).toEqual(['a']);
  swipe('b', 'ArrowLeft');
  // Opening b has also closed a.
  expect(reachable()).toEqual(['b']);
  // The hidden item closes its own row through the map of rows, which is indexed by item key.
  act(() => screen.getByText('excluir b').click());
  expect(reachable()).toEqual([]);
});

it('has a button that opens the row for screen readers, which keep all swipes for themselves', () => {
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  render(
    <KovSwipeListView
      data={[{ key: 'a' }, { key: 'b' }]}
      rightOpenValue={-100}
      disableRightSwipe
      disableLeftSwipe={({ key }) => key === 'b'}
      renderItem={({ item }) => <Text>{`linha ${item.key}`}</Text>}
      renderHiddenItem={({ item }) => <Text>{`excluir ${item.key}`}</Text>}
    />,
  );
  // getByLabelText throws if it finds two matches. So this also proves that row b, with both
  // directions disabled, has no such button.
  act(() => screen.getByLabelText('Mostrar opções').click());
  expect(screen.getByText('excluir a').closest('[inert]')).toBeNull();
  // Throws if the label is missing, so it checks that the button now offers to close the row.
  screen.getByLabelText('Fechar opções');
});
