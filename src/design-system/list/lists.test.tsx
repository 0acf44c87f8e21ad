/*
 * Renders both lists and compares the text that ends up in the document. Rows are labelled with
 * their id, so the text shows which ones are drawn and in what order. Rerendering with other data
 * checks that a mounted list adapts to its new length.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { FlatList, SectionList } from '.';

/**
 * Ids restart at 0 on each call, so both sections in the last test contain id 0 and their keys
 * must also differ by section.
 */
const rows = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
const drawRow = vi.fn(({ item }) => <Text>Linha {item.id}</Text>);

describe('FlatList', () => {
  it('draws the first of very many rows, and fewer if a search finds fewer', () => {
    const { rerender } = render(<FlatList data={rows(10_000)} renderItem={drawRow} />);
    expect(screen.getByText('Linha 0')).toBeTruthy();
    expect(screen.getAllByText(/Linha/).length).toBeLessThan(30);

    rerender(<FlatList data={rows(2)} renderItem={drawRow} />);
    expect(screen.getAllByText(/Linha/)).toHaveLength(2);
    rerender(<FlatList data={[]} renderItem={drawRow} ListEmptyComponent={<Text>Nada encontrado</Text>} />);
    expect(screen.getByText('Nada encontrado')).toBeTruthy();
  });

  it('requests more rows only once per length', () => {
    const onEndReached = vi.fn();
    const draw = (count: number) => <FlatList data={rows(count)} renderItem={drawRow} onEndReached={onEndReached} />;
    const { rerender } = render(draw(5));
    rerender(draw(5));
    expect(onEndReached).toHaveBeenCalledTimes(1);
    rerender(draw(10));
    expect(onEndReached).toHaveBeenCalledTimes(2);
    // Ten rows of the assumed size 64 take 640, less than a screen, but 500 take 32,000, so the
    // end is still far away.
    rerender(draw(500));
    expect(onEndReached).toHaveBeenCalledTimes(2);
  });

  it('arranges rows in columns, with separators between the lines', () => {
    render(<FlatList data={rows(5)} numColumns={2} renderItem={drawRow} ItemSeparatorComponent={() => <Text>—</Text>} />);
    // Five rows in two columns make three lines, hence two separators.
    expect(document.body.textContent).toBe('Linha 0Linha 1—Linha 2Linha 3—Linha 4');
  });

  it('is read from top to bottom, even if the first row is at the bottom', () => {
    render(<FlatList inverted data={rows(2)} renderItem={drawRow} ListFooterComponent={<Text>Anteriores</Text>} />);
    // Text content follows element order, so the footer comes first and row 0 last.
    expect(document.body.textContent).toBe('AnterioresLinha 1Linha 0');
  });
});

it('SectionList draws each section under its header, which can have its own look', () => {
  render(
    <SectionList
      sections={[
        { title: 'Hoje', data: rows(2) },
        { title: 'Ontem', data: rows(1), renderItem: () => <Text>Outra</Text> },
      ]}
      renderItem={drawRow}
      renderSectionHeader={({ section }) => <Text>{section.title}</Text>}
      ItemSeparatorComponent={() => <Text>—</Text>}
    />,
  );
  // No separator follows a section's last item, so none stands before "Ontem".
  expect(document.body.textContent).toBe('HojeLinha 0—Linha 1OntemOutra');
});
