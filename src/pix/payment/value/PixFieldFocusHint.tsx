import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { PixTimedNotice, type TimedNoticeHandle } from '../../shared/PixTimedNotice';

interface Props {
  hint: string;
  /** Draws the field, which has to call `onFocus`. */
  children(onFocus: () => void): ReactNode;
}

/** Briefly shows a hint whenever the customer focuses the field. */
export function PixFieldFocusHint({ hint, children }: Props) {
  const notice = useRef<TimedNoticeHandle>(null);
  const [height, setHeight] = useState(0);
  return (
    <View style={{ zIndex: 1 }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {children(() => notice.current?.show())}
      <PixTimedNotice ref={notice} height={height}>
        {hint}
      </PixTimedNotice>
    </View>
  );
}
