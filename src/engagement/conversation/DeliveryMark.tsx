/*
 * Turns the delivery mark of a message into an icon with a spoken label, and two of the marks also
 * into a visible word. Both take their wording from one table.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { KovColors } from '@/ui-kit/theme/KovColors';
import type { Mark } from './message';

/**
 * "received" and "read" share an icon and differ only in colour, so the label has to tell them
 * apart.
 */
const marks = {
  '': { icon: 'clock-later', color: 'Black', label: 'Enviando' },
  sent: { icon: 'check', color: 'Black', label: 'Enviada' },
  received: { icon: 'check-double', color: 'Black', label: 'Recebida' },
  read: { icon: 'check-double', color: 'KovBlue', label: 'Lida' },
  fail: { icon: 'close-solid', color: 'Red', label: 'Não enviada' },
} as const;

/**
 * A message without a mark gets the same clock as one that is still being sent.
 */
export function DeliveryMark({ mark = '' }: { mark?: Mark }) {
  const { icon, color, label } = marks[mark];
  return (
    <View accessible role="img" accessibilityLabel={label}>
      <Icon name={icon} size="small" color={KovColors[color]} />
    </View>
  );
}

/** The word shown before the time when only the mark's colour would tell the difference. */
export const markWord = (mark?: Mark) => (mark === 'read' || mark === 'fail' ? `${marks[mark].label} · ` : '');
