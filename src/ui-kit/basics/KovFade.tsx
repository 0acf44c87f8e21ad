import { useContext, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { FormContext } from '@/design-system/form';
import { animate } from '@/design-system/motion';

/**
 * Hides its content without unmounting it, so that typed text isn't lost. Hidden content takes no space, can't be reached and
 * isn't part of the form.
 */
export function KovFade({ visible, style, children, ...props }: Box & { visible: boolean }) {
  const form = useContext(FormContext);
  const [opacity] = useState(() => new Animated.Value(visible ? 1 : 0));
  const [isDrawn, setIsDrawn] = useState(visible);
  const isVisible = useRef(visible);
  isVisible.current = visible;
  useEffect(() => animate(opacity, visible ? 1 : 0, () => setIsDrawn(isVisible.current)), [opacity, visible]);

  return (
    <Animated.View
      {...a11y(props)}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[style, { opacity }, !visible && !isDrawn && hidden]}
    >
      <FormContext value={visible ? form : null}>{children}</FormContext>
    </Animated.View>
  );
}

const hidden = { display: 'none' } as const;
