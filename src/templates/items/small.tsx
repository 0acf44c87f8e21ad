// For several tables of item types.
import type { Option } from '@/design-system/components/choice/options';
import { Divider } from '@/design-system/components/line/Divider';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useBindAction } from '../actions/screen';
import type { Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import type { ItemProps } from './Items';

/**
 * Ids become texts, so 7 turns into "7" and a missing id into an empty text. Options without an id
 * therefore share the same one.
 */
export const optionsOf = (list?: Params[]): Option[] =>
  recordsOf(list).map(({ id, label, description, disabled }) => ({
    id: String(id ?? ''),
    label: asText(label) ?? '',
    description: asText(description),
    disabled,
  }));

/** A picture can be an address or a record that contains one. */
export function sourceOf(image: any) {
  // A plain text has no `uri`, so the value itself is used.
  const uri = asText(image?.uri ?? image);
  // Without an address the result is undefined, so that callers can test it and draw something
  // else, as `TemplateListItem` does with an icon.
  return uri ? { uri } : undefined;
}

export const TemplateSectionTitle = ({ item }: ItemProps) => <SectionHeading>{item.title}</SectionHeading>;

export const TemplateParagraph = ({ item }: ItemProps) => <Paragraph size={item.size}>{item.text ?? ''}</Paragraph>;

/**
 * `lineColor` comes after the spread, so that a null or undefined colour in the item doesn't
 * replace the default.
 */
export const TemplateDivider = ({ item }: ItemProps) => <Divider {...item} lineColor={item.lineColor ?? 'soft'} />;

/**
 * The hook runs in each render, whether or not the item has an action.
 */
export const TemplateSecondaryButton = ({ item }: ItemProps) => (
  <Button kind="secondary" label={item.label ?? ''} onPress={useBindAction()(item.action)} />
);

export const TemplateLinkNavigation = ({ item }: ItemProps) => (
  <LinkNavigation label={item.label ?? ''} onPress={useBindAction()(item.action)} />
);

/**
 * The keys are the values of an item's `type`. `TypedItem` looks the component up and gives it
 * just the item, so a new entry has to get everything else from contexts.
 */
export const smallTypes = {
  sectionTitle: TemplateSectionTitle,
  paragraph: TemplateParagraph,
  divider: TemplateDivider,
  secondaryButton: TemplateSecondaryButton,
  link: TemplateLinkNavigation,
};
