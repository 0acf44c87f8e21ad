/*
 * Tests the screen frame from the outside: which form its buttons submit, whether full-width
 * content keeps to the edges, and when pulling down reloads. The components are rendered for real,
 * and the results are read from callbacks and computed styles.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useContext } from 'react';
import { ScrollView } from 'react-native';
import { expect, it, vi } from 'vitest';
import { createForm } from '../../form';
import { Button } from '../press/Button';
import { RefreshControl, ScreenContainer, ScreenContext, ScreenWidthContainer } from '.';

it('lets a screen put its own form around the buttons in header and footer', () => {
  const form = createForm();
  const onSubmit = vi.fn();
  form.own(() => ({ onSubmit }));
  // A component of its own, because the context exists only below `ScreenContainer`.
  function Content() {
    const around = useContext(ScreenContext);
    return <Button label="Usar" onPress={() => around?.setFormContext(form)} />;
  }
  render(
    <ScreenContainer footer={<Button id="enviar" label="Enviar" debounceTime={0} onPressFormBehavior="submit" />}>
      <Content />
    </ScreenContainer>,
  );
  // This first press still goes to the form that the screen created itself, so `onSubmit` must not
  // hear of it. After "Usar" the same footer button submits the new form, which gives the single
  // call with the button's id as second argument.
  fireEvent.click(screen.getByText('Enviar'));
  fireEvent.click(screen.getByText('Usar'));
  fireEvent.click(screen.getByText('Enviar'));
  expect(onSubmit.mock.calls).toEqual([[{}, 'enviar', {}]]);
});

it('stays at the edges of the screen, whatever margins it gets', () => {
  render(<ScreenWidthContainer style={{ marginLeft: 16, marginHorizontal: 4, marginTop: 8 }} />);
  // Both side margins are removed from the style, while the one at the top is kept.
  const { marginLeft, marginRight, marginTop } = getComputedStyle(screen.getByTestId('SCREEN_WIDTH_CONTAINER_TEST_ID'));
  expect([marginLeft, marginRight, marginTop]).toEqual(['0px', '0px', '8px']);
});

it('reloads when the customer pulls down from the top, far enough', () => {
  const onRefresh = vi.fn();
  render(<ScrollView testID="lista" refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />} />);
  const list = screen.getByTestId('lista');
  function pull(distance: number, scrolled = 0) {
    // Set before the touch starts, because the position is read at that moment.
    list.scrollTop = scrolled;
    fireEvent.touchStart(list, { touches: [{ clientY: 100 }] });
    fireEvent.touchMove(list, { touches: [{ clientY: 100 + distance }] });
    fireEvent.touchEnd(list);
    return onRefresh.mock.calls.length;
  }
  // The counts add up over the three pulls. Moving 40 is too short, as it yields 20 of the 56
  // needed; the second starts 30 below the top; the third is far enough and at the top.
  expect([pull(40), pull(200, 30), pull(200)]).toEqual([0, 0, 1]);
});
