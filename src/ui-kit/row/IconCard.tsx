/*
 * Draws a card with an icon or picture on the left, and texts and a button beside it. The texts
 * keep the order of the `texts` array; the role props `title`, `subtitle` and `description` decide
 * which look a position gets, not where it stands. `useNewerLook` chooses between two sets of icon
 * and button components. The two variants at the end fix the roles and leave the rest to
 * `IconCard`.
 */
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { sentenceCase } from '@/design-system/writing/sentenceCase';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovImage } from '../picture/KovImage';
import { useNewerLook } from '../theme/usePalette';

type TextPlace = 'first' | 'second' | 'third';

export interface IconCardProps extends Box {
  /** An icon's name, or a PNG picture as a data address. */
  name?: string;
  /** The button's text. */
  label?: string;
  /**
   * Drawn from top to bottom. Entries after the third are ignored.
   */
  texts?: string[];
  /** Which of the `texts` is used as the title, and so on. */
  title?: TextPlace;
  subtitle?: TextPlace;
  description?: TextPlace;
  onPress?(): void;
  debounceTime?: number;
  is35Style?: boolean;
}

const IconCardStyles = createStyles((tokens) => ({
  card: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceRegular,
    padding: 20,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  picture: { width: 32, height: 32 },
  texts: { flex: 1, gap: tokens.SizeSpaceXsmall },
  looks: {
    title: textStyle(16, '600'),
    subtitle: textStyle(14),
    description: { ...textStyle(14), color: tokens.ColorTextSoft },
  },
  press: { alignSelf: 'flex-start', marginTop: tokens.SizeSpaceSmall },
  button: { minHeight: 44, justifyContent: 'center' },
  label: { ...textStyle(14, '600'), color: tokens.ColorLinkDefault },
  iconColour: tokens.ColorIconHighlight,
}));

/**
 * The prefix decides between picture and icon. A data address of another type, such as JPEG, is
 * treated as an icon's name.
 */
const PNG = 'data:image/png;base64,';
const places: TextPlace[] = ['first', 'second', 'third'];

/** An icon, up to three texts and a button. */
export function IconCard(props: IconCardProps) {
  const {
    name = '',
    label,
    texts = [],
    title = 'first',
    subtitle = 'second',
    description = 'third',
    debounceTime,
    style,
  } = props;
  const styles = useStyles(IconCardStyles);
  // Selects the icon and the button together, so that a card doesn't mix the two looks. The older
  // button shows its label in sentence case but gives screen readers the upper-case text.
  const newerLook = useNewerLook(props.is35Style);
  // Turns the roles round, from role → place to place → role. If two roles name the same place,
  // the later key wins, so the title comes before the subtitle and the subtitle before the
  // description. With just `title="third"`, the third text is the title, the second the subtitle,
  // and the first has no look of its own.
  const looks = { [description]: 'description', [subtitle]: 'subtitle', [title]: 'title' } as Record<TextPlace, TextLook>;
  // Shared by both buttons. The wrapper keeps the press event from reaching the caller's
  // `onPress`, which may also be absent.
  const press = { debounceTime, onPress: () => props.onPress?.() };

  function drawIcon() {
    // `KovImage` takes the bare base64 text here, so the prefix is cut off first.
    if (name.includes(PNG)) return <KovImage source={{ base64: name.replace(PNG, '') }} style={styles.picture} />;
    return newerLook ? <Icon name={name} color={styles.iconColour} /> : <KovIcon name={name} customColor={styles.iconColour} />;
  }

  return (
    <View {...a11y(props)} style={[styles.card, style]}>
      {name !== '' && drawIcon()}
      <View style={styles.texts}>
        {places.map((place, index) => (
          <KovText key={place} style={styles.looks[looks[place]]}>
            {texts[index]}
          </KovText>
        ))}
        {label && newerLook && <Button {...press} size="small" label={label} style={styles.press} />}
        {label && !newerLook && (
          <KovTouchable {...press} accessibilityLabel={label.toUpperCase()} type="opacity" style={[styles.press, styles.button]}>
            <KovText style={styles.label}>{sentenceCase(label)}</KovText>
          </KovTouchable>
        )}
      </View>
    </View>
  );
}

type TextLook = 'title' | 'subtitle' | 'description';

/**
 * The roles come after the spread, so they replace any that the caller passes.
 */
export const IconCardTextsInOrder = (props: IconCardProps) => (
  <IconCard {...props} title="first" subtitle="second" description="third" />
);

/**
 * The first text stays on top but looks like the description, and the last one looks like the
 * title.
 */
export const IconCardTextsReversed = (props: IconCardProps) => (
  <IconCard {...props} title="third" subtitle="second" description="first" />
);
