import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { scopedStore } from '@/core/state';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { halvesSeen } from '@/journeys/widget';

const seen = scopedStore('session', () => ({ halves: 2 }));

export function look(event: NativeSyntheticEvent<NativeScrollEvent>) {
  const halves = halvesSeen(event);
  if (halves > seen.getState().halves) seen.setState({ halves });
}

export function useSeenUntil(): number {
  const { height } = useSafeFrame();
  return (seen().halves * height) / 2;
}
