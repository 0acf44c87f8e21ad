/*
 * Draws the server's `items` as the rows of one card, with optional content above them. Items
 * without content are removed first, and everything after that works with the remaining rows.
 * Their number decides whether the title or the text for an empty list appears.
 */
import type { ReactNode } from 'react';
import { CardListRow } from '@/design-system/components/card/CardListRow';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Message } from '@/journeys/pages/Message';
import type { Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import { ListFrame } from '../frame/ListFrame';
import { hasContent } from './list-item';
import { TemplateListItem } from './TemplateListItem';

interface Props {
  /** Contains `items`, and optionally `title` and `emptyText`. */
  listProps?: Params;
  above?: ReactNode;
}

/**
 * Filtering comes before counting, so that `index` and `count` of a `CardListRow` describe the
 * rows that are really drawn.
 */
export const rowsOf = (listProps?: Params) => recordsOf<Params>(listProps?.items).filter(hasContent);

/** A screen with a classic list, as a single card. */
export function TemplateItemList({ listProps, above }: Props) {
  const rows = rowsOf(listProps);
  const [title, emptyText] = [listProps?.title, listProps?.emptyText].map(asText);
  // The title needs at least one row, and `emptyText` needs none, so the two don't appear
  // together. If all items are filtered out, the message shows as it does for an empty list.
  return (
    <ListFrame
      isCard
      rows={rows}
      above={
        <>
          {above}
          {title && rows.length > 0 && <SectionHeading>{title}</SectionHeading>}
        </>
      }
      below={rows.length === 0 && emptyText && <Message iconName="ui-folder" title={emptyText} />}
      renderRow={(item, index) => (
        <CardListRow index={index} count={rows.length}>
          <TemplateListItem item={item} />
        </CardListRow>
      )}
    />
  );
}
