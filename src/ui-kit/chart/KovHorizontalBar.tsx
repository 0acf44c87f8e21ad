import { Children, isValidElement, type ReactElement } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { useTokens } from '@/design-system/theme';
import { percent } from './share';

export interface KovBarProps {
  color: string;
  /** 0 to 100. */
  percentage: number;
}

/** One part of a `KovHorizontalBar`, which positions it. */
export const KovBar = ({ color, percentage }: KovBarProps) => (
  <View style={{ width: `${percent(percentage)}%`, backgroundColor: color }} />
);

export interface KovHorizontalBarProps extends Box {
  /** The bar's length, from 0 to 100. */
  progress?: number;
  barHeight?: number;
  bgColor?: string;
  borderRadius?: number;
}

/** If the parts add up to at most 100, they are drawn side by side. Otherwise they overlap, with the shorter ones in front. */
export function KovHorizontalBar(props: KovHorizontalBarProps) {
  const { progress = 100, barHeight = 8, bgColor, borderRadius = barHeight / 2, children, style } = props;
  const { ColorBackgroundPressed } = useTokens();
  const bars = Children.toArray(children).filter((bar): bar is ReactElement<KovBarProps> => isValidElement(bar));
  const lengths = bars.map((bar) => percent(bar.props.percentage));
  const sideBySide = lengths.reduce((sum, length) => sum + length, 0) <= 100.01; // a little more than 100, because thirds don't add up exactly
  return (
    <View {...a11y(props)} style={style}>
      <View
        style={{
          width: `${percent(progress)}%`,
          height: barHeight,
          borderRadius,
          overflow: 'hidden',
          flexDirection: sideBySide ? 'row' : 'column',
          backgroundColor: bgColor ?? ColorBackgroundPressed,
        }}
      >
        {bars.map((bar, index) =>
          sideBySide ? (
            bar
          ) : (
            <View key={bar.key} style={[layer, { flexDirection: 'row', zIndex: Math.round(100 - lengths[index]) }]}>
              {bar}
            </View>
          ),
        )}
      </View>
    </View>
  );
}

const layer = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
