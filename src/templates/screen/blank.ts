/*
 * Collects what a template would draw and reports whether nothing remains. `contents` maps
 * template names to functions that return the drawable parts, and `isBlank` combines their number
 * with the header, the footer and the loading state.
 */
import { contentTypes } from '../content/ContentTemplate';
import { hasContent, shownGroups } from '../content/lines';
import { itemTypes } from '../content/VizItemListTemplate';
import type { Parameters, Params } from '../description/configuration';
import { asText, entryOf, isRecord, recordsOf } from '../description/reading';
import { controlTypes } from '../forms/controls';
import { fieldTypes } from '../forms/fields';
import { shouldShowFooter } from '../frame/footer-params';
import { knownItems } from '../items/Items';
import { rowsOf } from '../lists/TemplateItemList';

const textsOf = (record?: Params) => [record?.title, record?.description].filter(asText);
/**
 * A text for the empty list counts as content, so a list without rows isn't blank if it has one.
 */
const listOf = (listProps?: Params) => [...rowsOf(listProps), ...[listProps?.emptyText].filter(asText)];

/** What each template would show for these parameters. Templates that aren't listed always show something. */
const contents: Record<string, (params: Params) => unknown[]> = {
  IntroVIZ: textsOf,
  // A content line also needs content of its own; for other known types, the type is enough.
  ContentVIZ: ({ items, contentLinesProps }) => [
    ...knownItems(items, contentTypes).filter(({ type, line }) => type !== 'contentLine' || hasContent(line)),
    ...shownGroups(contentLinesProps),
  ],
  // The known types differ by template, so an item that counts for one may be left out for
  // another.
  ItemListVIZ: ({ items }) => knownItems(items, itemTypes),
  FormVIZ: ({ items }) => knownItems(items, fieldTypes),
  Form: ({ items }) => knownItems(items, controlTypes),
  GridList: ({ gridProps, listProps }) => [...recordsOf(gridProps?.items), ...listOf(listProps)],
  HeaderList: ({ headerProps, listProps }) => [...textsOf(headerProps), ...listOf(listProps)],
  ProductList: ({ products }) => recordsOf(products),
  DeliveryDetails: ({ products }) => recordsOf(products),
};

/** Whether the screen would be empty below its header, after leaving out everything unknown or faulty. */
export function isBlank({ name, templateParams, screenParams, footerParams }: Parameters): boolean {
  const params = isRecord(templateParams) ? templateParams : {};
  const hasHead = textsOf(screenParams).length > 0 || Boolean(screenParams?.inlineMessage?.message);
  const hasFooter = shouldShowFooter(footerParams) || shouldShowFooter(params.internalFooterVIZ);
  // For an unlisted template the call yields undefined, which isn't 0, so it is never blank.
  // `ItemListVIZ` without known items yields 0 and is blank unless there is a title, description,
  // message or footer, or `isLoading` is true.
  return entryOf(contents, name)?.(params).length === 0 && !hasHead && !hasFooter && params.isLoading !== true;
}
