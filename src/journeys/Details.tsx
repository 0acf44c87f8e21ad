import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';

export interface Detail {
  label: string;
  value: string;
}

/** A longer value stands below its label. */
const LONGEST_BESIDE = 22;

/** A card that says what something consists of. Without details there is none. */
export function Details({ details }: { details: Detail[] }) {
  if (details.length === 0) return null;
  return (
    <Card>
      {details.map(({ label, value }, index) => (
        <View key={label}>
          {index > 0 && <Divider />}
          {value.length > LONGEST_BESIDE ? (
            <SimpleLine label={label} description={value} />
          ) : (
            <SimpleLine label={label} value={value} />
          )}
        </View>
      ))}
    </Card>
  );
}
