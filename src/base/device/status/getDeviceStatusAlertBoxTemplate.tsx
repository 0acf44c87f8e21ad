/*
 * Builds a pressable banner that states the daily limit and leads to the device status, or gives
 * undefined if the user isn't quarantined. React draws undefined as nothing, so a caller can place
 * the result in its tree without a check.
 */
import { isUserQuarantined } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovText } from '@/ui-kit/basics/KovText';
import { KovTouchable } from '@/ui-kit/basics/KovTouchable';
import { KovColors } from '@/ui-kit/theme/KovColors';

/** A notice about lower limits after a recent release, for screens that move money. */
export function getDeviceStatusAlertBoxTemplate(navigation: Navigation) {
  if (!isUserQuarantined()) return undefined;
  const { callToAction } = KovColors.CurrentTheme;
  return (
    <KovTouchable
      testID="kovtouchable_alertbox"
      onPress={() => navigation.navigate('DeviceStatus')}
      style={[styles.box, { backgroundColor: callToAction }]}
    >
      <KovText smallText style={styles.text}>
        Período de carência. Transações financeiras limitadas a R$ 1.000,00 por dia. Saiba mais.
      </KovText>
      <KovIcon terciary name="chevron-up" size={27} color={KovColors.White} />
    </KovTouchable>
  );
}

/**
 * Without `as const`, 'row' and 'center' would widen to string, which the style types refuse.
 */
const styles = {
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  text: { flex: 1, color: KovColors.White },
} as const;
