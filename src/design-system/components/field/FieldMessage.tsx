import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLiveRegion } from '../../accessibility';

interface Props {
  /** Why the value was refused. Screen readers say it at once, but not a hint. */
  refusal?: string;
  /** The refusal or the hint, as it's shown. */
  children: ReactNode;
}

/** The line below a field. Its live region is always there, since many screen readers ignore one that appears together with its text. */
export function FieldMessage({ refusal, children }: Props) {
  const region = useLiveRegion(refusal);
  return (
    <>
      {!refusal && children}
      <View {...region}>{refusal ? children : null}</View>
    </>
  );
}
