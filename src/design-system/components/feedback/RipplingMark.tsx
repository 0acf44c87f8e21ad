import { View } from 'react-native';
import { useTokens } from '../../theme';
import { BrandMark } from '../icon/BrandMark';
import { Moving } from './Moving';
import { course } from './round';

const ROUND = { duration: 1800, still: 0.4 };
/** The moments of a round at which a wave leaves the mark. */
const WAVES = [0, 0.25];

/** The bank's mark sends out waves while the customer waits. `size` is the side that the widest wave reaches. */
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
