import { View } from 'react-native';
import { useTokens } from '../../theme';
import { BrandMark } from '../icon/BrandMark';
import { Moving } from './Moving';
import { course } from './round';

const ROUND = { duration: 1800, still: 0.4 };
/** When each wave starts, within one round of the animation (0 to 1). */
const WAVES = [0, 0.25];

/** Animation for waiting times: waves spread from the bank's mark. `size` is the width of the largest wave. */
export function RipplingMark({ size }: { size: number }) {
  const { ColorBackgroundEmphasisDefault: backgroundColor } = useTokens();
  const wave = { position: 'absolute', width: size, height: size, borderRadius: size * 0.28, backgroundColor } as const;
  return (
    <View aria-hidden style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      {WAVES.map((start) => {
        const life = [start, start + 0.75];
        return (
          <Moving
            key={start}
            {...ROUND}
            opacity={course(life, [0.5, 0])}
            transform={{ scale: course(life, [0.5, 1]) }}
            style={wave}
          />
        );
      })}
      <Moving {...ROUND} transform={{ scale: course([0, 0.15, 0.5], [1, 1.08, 1]) }}>
        <BrandMark size={size * 0.55} />
      </Moving>
    </View>
  );
}
