/*
 * Checks how line values are read, how a line sizes its image, and which lines a data list shows
 * and reports. The components are rendered into a DOM and examined by their text, label or
 * computed style. The log callback is shared by all tests here, so it is reset after each one.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { type LogEntry, setLogCallback } from '../../log';
import { getLineTypeData, getLineTypeStatus, NavigationDataList, NavigationLine } from '.';

afterEach(() => setLogCallback(() => {}));

describe("a line's value", () => {
  // A plain value has no status, so it counts as 'default', and so does an empty status. The 0
  // must come back as 0, not as missing. For null, typeof also gives 'object', so only the
  // optional chaining prevents an exception.
  it.each([
    [5, 5, 'default'],
    ['x', 'x', 'default'],
    [{ data: 'x' }, 'x', 'default'],
    [{ data: 'x', status: '' }, 'x', 'default'],
    [{ data: 0, status: 'negative' }, 0, 'negative'],
    [null, undefined, 'default'],
  ])('%o is %o, shown as %s', (value, data, status) => {
    expect(getLineTypeData(value as any)).toBe(data);
    expect(getLineTypeStatus(value as any)).toBe(status);
  });
});

it('draws an image without a given size as a square, not without a height', () => {
  const source = { base64: 'iVBORw0KGgo=' };
  render(<NavigationLine label="Serra Azul" prefixImageProps={{ source, accessibilityLabel: 'Logo' }} onPress={() => {}} />);
  const { width, height } = getComputedStyle(screen.getByLabelText('Logo'));
  expect(Number.parseInt(height, 10)).toBeGreaterThan(0);
  expect(height).toBe(width);
});

describe('NavigationDataList', () => {
  const lines = (...ids: string[]) => ids.map((id) => ({ id, label: `Linha ${id}` }));

  // An empty search result and null differ: [] means that nothing was found and shows no lines,
  // while null means no search and shows the default lines.
  it.each([
    ['what the search found', lines('b'), lines('a'), ['b']],
    ['nothing when the search found nothing', [], lines('a'), []],
    ['everything without a search', null, lines('a', 'b'), ['a', 'b']],
    ['nothing if there are no lines', undefined, undefined, []],
  ])('shows %s', (_, searchData, defaultSearchData, shown) => {
    render(<NavigationDataList onPressLine={() => {}} searchData={searchData} defaultSearchData={defaultSearchData} />);
    expect(screen.queryAllByText(/^Linha/).map(({ textContent }) => textContent)).toEqual(shown.map((id) => `Linha ${id}`));
  });

  // Line b is pressed because its id is unique. The two lines with id a must give exactly one log
  // entry, since toMatchObject also compares the array's length.
  it('reports which line was pressed, and warns if two lines have the same id', () => {
    const entries: LogEntry[] = [];
    setLogCallback((entry) => entries.push(entry));
    const onPressLine = vi.fn();
    const data = lines('a', 'b', 'a');
    render(<NavigationDataList onPressLine={onPressLine} searchData={data} />);
    act(() => screen.getByText('Linha b').click());
    expect(onPressLine).toHaveBeenCalledExactlyOnceWith(data[1]);
    expect(entries).toMatchObject([{ type: 'error', description: 'There is two items with same id a on "searchData".' }]);
  });
});
