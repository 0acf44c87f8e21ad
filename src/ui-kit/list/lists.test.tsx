/*
 * Checks that an owner can keep the list's handle in state without causing a loop of renders.
 */
import { render } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { KovFlatList } from '.';

it('gives its owner the same ref object, however often the owner renders', () => {
  const handles = vi.fn();
  function Owner() {
    const [, setList] = useState<unknown>();
    return (
      <KovFlatList
        data={[{ key: 'a' }]}
        renderItem={({ item }) => <Text>{item.key}</Text>}
        onRef={(list) => {
          handles(list);
          // Storing the handle renders Owner again with a new onRef function. That must not lead
          // to a second call.
          setList(list);
        }}
      />
    );
  }
  render(<Owner />);
  expect(handles).toHaveBeenCalledTimes(1);
  expect(handles.mock.calls[0][0].scrollToIndex).toBeTypeOf('function');
});
