import type { LinkNavigationPropsType } from '@/design-system/components/press/LinkNavigation';
import { TimelineItem } from '@/design-system/components/timeline/TimelineItem';

export interface KovTimelineRowProps {
  title: string;
  auxiliaryText1?: string;
  auxiliaryText2?: string;
  id?: string;
  link?: LinkNavigationPropsType;
}

/** One event of a timeline, from a server's texts. Without a title nothing is drawn. */
export function KovTimelineRow({ title, auxiliaryText1 = '', auxiliaryText2 = '', id, link }: KovTimelineRowProps) {
  if (!title) return null;
  return (
    <TimelineItem
      id={id ?? title + auxiliaryText1 + auxiliaryText2}
      label={title}
      info={auxiliaryText1}
      paragraph={auxiliaryText2}
      linkNavigationProps={link}
    />
  );
}
