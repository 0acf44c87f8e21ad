// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { CardRows } from '@/journeys/pages/CardRows';
import { useBindAction } from '../actions/screen';
import type { Action, Params } from '../description/configuration';
import { asText, recordsOf } from '../description/reading';
import type { ItemProps } from '../items/Items';
import { sourceOf } from '../items/small';

const PICTURE = { width: 48, height: 48 };

/**
 * Each further line may be a text or a record with `text`. The description "A" with the lines `{
 * text: "B" }`, "C" and "" gives "A", "B" and "C", because whatever `asText` can't read is
 * dropped.
 */
const furtherTexts = ({ description, auxiliarLines }: Params) =>
  [description, ...[auxiliarLines].flat().map((line) => line?.text ?? line)].map(asText).filter(Boolean);

/**
 * Used by `joinLines` to skip lines. An icon, an image or `rightFeatures` alone doesn't count as
 * content.
 */
export const hasContent = (line?: Params) => Boolean(line && (line.label || line.value || furtherTexts(line).length > 0));

/** A row of a card. It can be pressed if it has an action. */
export function ContentLine({ line, action = line.action }: { line: Params; action?: Action }) {
  // The default for `action` applies if the caller passes undefined, so a line's own action is the
  // fallback.
  const onPress = useBindAction()(action);
  const source = sourceOf(line.image);
  // `rightFeatures.text` is used if `value` is missing, but not if it's an empty text. Further
  // texts are put below each other, and without any the description is undefined rather than an
  // empty text.
  const body = {
    label: asText(line.label),
    value: asText(line.value ?? line.rightFeatures?.text),
    description: furtherTexts(line).join('\n') || undefined,
    prefixIconProps: line.icon ? { name: bankIcon(line.icon, 'ui-bullet') } : undefined,
    prefixImageProps: source && { source, ...PICTURE },
  };
  // Both kinds of lines get the same content. Whether `bind` returned a function decides if the
  // line can be pressed.
  return onPress ? <NavigationLine {...body} onPress={onPress} /> : <SimpleLine {...body} />;
}

/** Lines without a label aren't shown, and neither are groups without any lines. */
export const shownGroups = (groups?: Params[]) =>
  recordsOf(groups)
    .map(({ title, items }) => ({ title: asText(title), lines: recordsOf<Params>(items).filter(({ label }) => label) }))
    .filter(({ lines }) => lines.length > 0);

/**
 * Draws one card per group. The indexes count the groups that `shownGroups` has kept, not those
 * the server sent, and without any groups the result is an empty list.
 */
export const ContentLines = ({ groups }: { groups?: Params[] }) =>
  shownGroups(groups).map(({ title, lines }, group) => (
    <CardRows key={group} title={title}>
      {lines.map((line, index) => (
        <ContentLine key={index} line={line} />
      ))}
    </CardRows>
  ));

/**
 * The order here is the order on the screen, whatever the order of the server's flags. `flag` is
 * the member to look up in the description.
 */
const devices = [
  { flag: 'mobile', name: 'ui-mobile', accessibilityLabel: 'telefone' },
  { flag: 'tablet', name: 'ui-tablet', accessibilityLabel: 'tablet' },
  { flag: 'desktop', name: 'ui-desktop', accessibilityLabel: 'computador' },
  { flag: 'smartwatch', name: 'ui-smart-watch', accessibilityLabel: 'smart watch' },
];

/** Icons of the devices on which something works. */
export function DeviceIcons({ item }: ItemProps) {
  // Reads the first record of the list as a table of flags: `{ desktop: true, mobile: true }`
  // shows the phone and then the computer. The default gives an empty row if the list is missing
  // or has no records.
  const [flags = {}] = recordsOf<Params>(item.devices);
  return (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      {devices
        .filter(({ flag }) => flags[flag])
        .map(({ name, accessibilityLabel }) => (
          <View key={name} accessible role="img" accessibilityLabel={accessibilityLabel}>
            <Icon name={name} />
          </View>
        ))}
    </View>
  );
}
