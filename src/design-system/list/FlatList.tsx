/*
 * Wraps the platform's own list with withStillRows.
 */
import type { ReactElement, Ref } from 'react';
import { type FlatListProps, FlatList as PlatformList } from 'react-native';
import { withStillRows } from './withStillRows';

/**
 * The cast makes the component generic, so that renderItem knows the type of the items in `data`.
 */
export const FlatList = withStillRows(PlatformList) as <T>(
  props: FlatListProps<T> & { ref?: Ref<PlatformList<T>> },
) => ReactElement;
