import { ScrollView, type ScrollViewProps } from 'react-native';
import { type Held, useElementRef } from '../held';

/** Takes a first touch on a button also while the keyboard is open. A browser's keyboard can scroll it. */
export function KovScrollView({ onRef, ref, ...props }: ScrollViewProps & Held<ScrollView>) {
  return <ScrollView ref={useElementRef({ onRef, ref })} focusable keyboardShouldPersistTaps="handled" {...props} />;
}
