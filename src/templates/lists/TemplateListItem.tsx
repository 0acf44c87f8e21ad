// biome-ignore-all lint/suspicious/noArrayIndexKey: what the server describes has no identifier but its place
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Tag } from '@/design-system/components/tag/Tag';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovText } from '@/ui-kit/basics/KovText';
import { useBindAction } from '../actions/screen';
import type { Params } from '../description/configuration';
import { asText } from '../description/reading';
import { sourceOf } from '../items/small';
import { furtherLines } from './list-item';

/**
 * Width and height of the picture. Icons don't use it.
 */
const PICTURE = 40;

/** An icon for pictures that the server doesn't have. */
const placeholderIcon = (name?: string) => name && (name === 'gift-card-placeholder' ? 'rewards-gift' : 'image-page');

/** A row of a classic list: a picture and up to four lines, each with a text and a value. */
export function TemplateListItem({ item }: { item: Params }) {
  const { centralized, disabled, selectable, badge, accessibilityLabel } = item;
  const styles = useStyles(ListItemStyles);
  // An item without an action may have no handler. Whether there is one decides on the arrow, the
  // simple form and the kind of row below.
  const onPress = useBindAction()(item.action);
  const source = sourceOf(item.image);
  // The server's own icon wins. Otherwise 'gift-card-placeholder' gives 'rewards-gift', any other
  // placeholder 'image-page', and no placeholder no icon.
  const icon = asText(item.icon) ?? placeholderIcon(asText(item.placeholder));
  // An icon from the server is shown even in a centralized row. The default arrow needs a handler
  // and a row that isn't centralized.
  const rightIcon = asText(item.rightIcon) ?? (onPress && !centralized ? 'ui-chevron-small-right' : undefined);
  const [title, value] = [item.title, item.value].map(asText);

  // Lists what `SimpleLine` isn't given here. A new feature of the row has to be added, or it
  // would vanish from items with just a title and a value.
  const isPlain = !onPress && !source && !icon && !rightIcon && !centralized && !badge && !disabled;
  // `{ title: 'Agência', value: '0001' }` becomes a simple line. With a badge as well, it is drawn
  // as a full row.
  const isFact = title && value && isPlain && furtherLines(item).length === 0;
  if (isFact) return <SimpleLine label={title} value={value} accessibilityLabel={accessibilityLabel} />;

  // Without a handler the row is a plain view, so it doesn't react to touches.
  const Row = onPress ? PressArea : View;
  // `accessible` makes the row a single element for screen readers. A picture takes precedence
  // over an icon, and a centralized row shows neither on the left. Later styles win, so a
  // description raises the vertical padding from 12 to 14.
  return (
    <Row
      accessible
      accessibilityLabel={accessibilityLabel}
      {...(onPress && { onPress })}
      style={[styles.row, item.description && styles.tall, disabled && styles.disabled]}
    >
      {!centralized && source && <Image source={source} width={PICTURE} height={PICTURE} />}
      {!centralized && !source && icon && <Icon name={bankIcon(icon, 'ui-bullet')} color={styles.iconColor} />}
      <View style={styles.body}>
        <View style={[styles.line, centralized && styles.centred]}>
          {title && (
            <KovText medium style={styles.text}>
              {title}
            </KovText>
          )}
          {value && <KovText bold>{value}</KovText>}
          {/* Next to the title only, so that it doesn't take space from the other lines. */}
          {badge?.value ? <Tag light type="highlight" label={String(badge.value)} /> : null}
        </View>
        {furtherLines(item).map((line, index) => (
          <View key={index} style={[styles.line, selectable && styles.atLeft]}>
            <KovText small lightOpacity convertHtml style={styles.text}>
              {line.description}
            </KovText>
            {line.value && (
              <KovText small lightOpacity>
                {line.value}
              </KovText>
            )}
          </View>
        ))}
      </View>
      {rightIcon && <Icon name={bankIcon(rightIcon, 'ui-chevron-small-right')} color={styles.soft} />}
    </Row>
  );
}

/**
 * With a picture, a row is at least 40 + 2 × 12 = 64 high, or 68 with a description. `minHeight`
 * therefore matters for rows without one. `line` pushes text and value to opposite edges, and
 * `atLeft` and `centred` override that, so they must come after it in the style arrays.
 */
const ListItemStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 48, paddingVertical: 12 },
  tall: { paddingVertical: 14 },
  disabled: { opacity: 0.6 },
  body: { flex: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: tokens.SizeSpaceSemiregular },
  // A long text wraps instead of running past the edge.
  text: { flexShrink: 1 },
  centred: { justifyContent: 'center' },
  atLeft: { justifyContent: 'flex-start' },
  iconColor: tokens.ColorIconHighlight,
  soft: tokens.ColorIconSoft,
}));
