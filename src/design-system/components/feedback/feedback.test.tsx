/*
 * Checks the feedback components by what assistive technology gets from them: roles, names,
 * checked states and values. Each test renders a component from the folder's index and queries it
 * by role or label.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { Loader, ProgressBar, RATING_LABEL_OF_LIKE, Rating } from '.';

describe('Rating', () => {
  it('lets screen readers choose an option', () => {
    const onChange = vi.fn();
    // Keeps the rating in state and hands it back to `Rating`. The mock passes the chosen value to
    // `setValue`, so one click is both recorded and displayed.
    function Stars() {
      const [value, setValue] = useState(3);
      onChange.mockImplementation(setValue);
      return <Rating kind="star" ratingValue={value} onChange={onChange} />;
    }
    render(<Stars />);
    expect(screen.getByRole('radiogroup', { name: 'Nota 3 de 5 estrelas' })).toBeTruthy();
    expect(screen.getAllByRole('radio', { checked: true })).toEqual([screen.getByLabelText('3 estrelas')]);
    // `act` applies the state change before the next lines look for the new group name.
    act(() => screen.getByLabelText('1 estrela').click());
    expect(onChange).toHaveBeenCalledExactlyOnceWith(1);
    expect(screen.getByRole('radiogroup', { name: 'Nota 1 de 5 estrelas' })).toBeTruthy();
  });

  it('is a single element for screen readers if it only displays a value', () => {
    render(<Rating kind="star" ratingValue={4.5} suffixText="(12)" suffixAccessibilityLabel="12 avaliações" />);
    expect(screen.getByRole('img', { name: 'Nota 4,5 de 5 estrelas, 12 avaliações' })).toBeTruthy();
    expect(screen.queryByRole('radio')).toBeNull();
  });

  // Without `words` the good and bad pair is used. Only 1 is a thumb up, so 2 and 0 both read as
  // down.
  it.each([
    [undefined, 1, 'Nota Bom'],
    [RATING_LABEL_OF_LIKE.GOOD_OR_BAD, 2, 'Nota Ruim'],
    [RATING_LABEL_OF_LIKE.LIKED_OR_NOT_LIKE, 1, 'Nota Gosto'],
    [RATING_LABEL_OF_LIKE.LIKE_OR_UNLIKE, 1, 'Nota Gostei'],
    [RATING_LABEL_OF_LIKE.LIKE_OR_UNLIKE, 0, 'Nota Não gostei'],
  ])('reads thumbs with the words %s and the value %i as "%s"', (labelOfLike, value, label) => {
    render(<Rating kind="like" labelOfLike={labelOfLike} ratingValue={value} />);
    expect(screen.getByLabelText(label)).toBeTruthy();
  });
});

// Values outside 0 to 100 are expected at the nearer limit, and NaN at 0.
it.each([
  [72, '72'],
  [-5, '0'],
  [140, '100'],
  [Number.NaN, '0'],
])('ProgressBar shows %d as %s of 100', (value, now) => {
  render(<ProgressBar value={value} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(now);
});

it('a Loader reports once that its result was shown', () => {
  const heard = { onResultAnimationStarted: vi.fn(), onResultAnimationEnded: vi.fn() };
  const { rerender } = render(<Loader {...heard} />);
  // The result appears, goes away and appears again on the same mounted `Loader`. Each callback
  // must still have run just once.
  for (const result of ['success', undefined, 'success'] as const) rerender(<Loader {...heard} result={result} />);
  expect(heard.onResultAnimationStarted).toHaveBeenCalledTimes(1);
  expect(heard.onResultAnimationEnded).toHaveBeenCalledTimes(1);
});
