import { Badge } from '@/design-system/components/icon/Badge';

/** The number of unread messages. Nothing if there are none. */
export const UnreadBadge = ({ count }: { count: number }) =>
  count > 0 && <Badge accessibilityLabel={`${count} ${count === 1 ? 'nova' : 'novas'}`} label={count > 99 ? '99+' : count} />;
