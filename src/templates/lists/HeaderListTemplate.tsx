/*
 * Shows a classic list under a heading that belongs to the list, in addition to the screen's own
 * head.
 */
import type { TemplateProps } from '../description/configuration';
import { Heading } from '../frame/ScreenHead';
import { TemplateItemList } from './TemplateItemList';

/**
 * A hint alone doesn't bring up the heading.
 */
export const HeaderListTemplate = ({ params: { headerProps, listProps } }: TemplateProps) => (
  <TemplateItemList
    listProps={listProps}
    above={headerProps?.title || headerProps?.description ? <Heading item={headerProps} /> : null}
  />
);
