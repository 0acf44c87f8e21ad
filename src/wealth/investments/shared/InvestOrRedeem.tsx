import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';

/** The footer of a product's screen. Leave out `onRedeem` if the customer has nothing to redeem. */
export const InvestOrRedeem = ({ onInvest, onRedeem }: { onInvest(): void; onRedeem?(): void }) => (
  <View style={styles.row}>
    {onRedeem && (
      <View style={styles.half}>
        <Button label="Resgatar" kind="secondary" onPress={() => onRedeem()} />
      </View>
    )}
    <View style={styles.half}>
      <Button label="Investir" onPress={() => onInvest()} />
    </View>
  </View>
);

const styles = { row: { flexDirection: 'row', gap: 8 }, half: { flex: 1 } } as const;
