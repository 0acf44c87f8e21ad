import { type ReactNode, useMemo, useRef, useState } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ViewProps } from 'react-native';
import { CONSTS } from '../../theme';

type Side = 'width' | 'height';

interface SizeParameters {
  /** For the outermost view. */
  container: ViewProps;
  /** For each view that should be as large as the largest one: `<View {...part('sim')}>`. */
  part(id: string): ViewProps;
}

interface MeasureSizesPropsType {
  children(parameters: SizeParameters): ReactNode;
  /** Which sides should be equal. By default both. */
  measureSizesUtil?: Side[];
}

const BOTH: Side[] = ['width', 'height'];

const outOfSight: ViewProps = {
  'aria-hidden': true,
  pointerEvents: 'none',
  style: {
    position: 'absolute',
    opacity: 0,
    top: -10 * CONSTS.WINDOW_HEIGHT,
    left: -10 * CONSTS.WINDOW_WIDTH,
    zIndex: -1,
  },
  ...({ inert: true } as object), // also out of reach for the keyboard in a browser
};

export function useMeasureSizesConfig({ measureSizesUtil = BOTH }: Pick<MeasureSizesPropsType, 'measureSizesUtil'>) {
  const sizes = useRef(new Map<string, LayoutRectangle>());
  const [largest, setLargest] = useState({ width: 0, height: 0 });

  const invisibleParameters = useMemo<SizeParameters>(() => {
    const measure = (id: string) => (event: LayoutChangeEvent) => {
      sizes.current.set(id, event.nativeEvent.layout);
      const all = [...sizes.current.values()];
      const width = Math.max(...all.map((size) => size.width));
      const height = Math.max(...all.map((size) => size.height));
      setLargest((known) => (known.width === width && known.height === height ? known : { width, height }));
    };
    return {
      container: outOfSight,
      part: (id) => ({ testID: `MEASURE_LARGER_SIZES_${id}`, onLayout: measure(id), style: { alignSelf: 'flex-start' } }),
    };
  }, []);
  const style = Object.fromEntries(measureSizesUtil.map((side) => [side === 'width' ? 'minWidth' : 'minHeight', largest[side]]));
  const visibleParameters: SizeParameters = { container: {}, part: () => ({ style }) };
  return { state: { invisibleParameters, visibleParameters } };
}

/** Draws its content twice: first invisibly, to measure the parts, then with all parts as large as the largest. */
export function MeasureSizes({ children, measureSizesUtil }: MeasureSizesPropsType) {
  const { state } = useMeasureSizesConfig({ measureSizesUtil });
  return (
    <>
      {children(state.invisibleParameters)}
      {children(state.visibleParameters)}
    </>
  );
}
