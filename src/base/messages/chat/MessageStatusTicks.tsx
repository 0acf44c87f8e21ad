import { KovIcon } from '@/ui-kit/basics/KovIcon';
import { KovColors } from '@/ui-kit/theme/KovColors';

interface ChatMessage {
  /** 0 is on its way, 1 sent, 2 received, 3 read. */
  status?: number;
  user: { _id: string | number };
}

const CUSTOMER = 1;
const icons = ['clock-2', 'check', 'check-double'];

/** How far a message of the customer's own has come. */
export function MessageStatusTicks({ status, user }: ChatMessage) {
  if (status === undefined || user._id !== CUSTOMER) return null;
  const isUnderWay = status < icons.length;
  return (
    <KovIcon
      name={isUnderWay ? icons[status] : 'check-double'}
      size={16}
      customColor={isUnderWay ? '#808080' : KovColors.KovBlue}
      style={{ marginRight: 6 }}
    />
  );
}
