import { countOf } from '@/core/text';
import { Badge } from '@/design-system/components/icon/Badge';

/** The number of unread messages. Nothing if there are none. */
export const UnreadBadge = ({ count }: { count: number }) =>
  count > 0 && <Badge accessibilityLabel={countOf(count, 'nova')} label={count > 99 ? '99+' : count} />;
