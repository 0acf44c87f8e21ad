import { Text, View } from 'react-native';
import { hasLetter } from '@/core/text';
import { a11y, type Box } from '../../box';
import type { Img } from '../../pictures';
import { createStyles, textStyle, useStyles, verifyRestrictedWords } from '../../theme';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Icon } from './Icon';
import { Image } from './Image';

export interface AvatarPropsType extends Box {
  source?: Img;
  /** One or two letters. By default they come from the label. */
  acronym?: string;
  /** "person" shows a symbol if there is neither photo nor letters. "bank" and "brand" are square. */
  kind?: 'person' | 'bank' | 'brand' | (string & {});
  /** The customer's own face. Those of others are softer. */
  isOwn?: boolean;
  size?: 'small' | 'regular' | 'large' | (string & {});
  label?: string;
  caption?: string;
  description?: string;
  rightView?: React.ReactNode;
  /** Drawn in the box, after photo or letters. */
  children?: React.ReactNode;
}

/** Enough for every name that the bank knows. But contacts of the phone may have names of any length. */
const LABEL_NUMBER_OF_LINES = 6;

export const avatarSides: Record<string, number> = { small: 32, regular: 44, large: 64 };

export const AvatarStyles = createStyles((tokens) => ({
  container: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: tokens.ColorBackgroundEmphasisDefault,
  },
  other: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  otherColor: tokens.ColorIconHighlight,
  acronym: { fontWeight: '600', color: tokens.ColorTextDefault },
  texts: { flex: 1 },
  iconColor: tokens.ColorTextDefault,
}));
export type AvatarStylesType = ReturnType<typeof AvatarStyles>;

/** The initials of the first and the last name. Names in the phone's contacts may also contain emojis and brackets. */
export function initials(name?: string | null) {
  const first = name?.split(/\s+/).flatMap((word) => [...word].find((sign) => hasLetter(sign) || /\d/.test(sign)) ?? []) ?? [];
  const letters = [first[0], first.slice(1).at(-1)].join('').toUpperCase();
  return verifyRestrictedWords(letters) ? letters.charAt(0) : letters;
}

export function Avatar(props: AvatarPropsType) {
  const { source, kind = 'person', isOwn, size = 'regular', label, caption, description, rightView, style, children } = props;
  const styles = useStyles(AvatarStyles);
  const side = avatarSides[size] ?? avatarSides.regular;
  const acronym = props.acronym ?? initials(label);
  const isOther = kind === 'person' && !isOwn;
  return (
    <View {...a11y({ testID: 'AVATAR_CONTAINER_TEST_ID', ...props })} style={[styles.container, style]}>
      <View
        aria-hidden
        testID="AVATAR_BOX_TEST_ID"
        style={[
          styles.box,
          isOther && styles.other,
          { width: side, height: side, borderRadius: kind === 'person' ? side / 2 : side / 4 },
        ]}
      >
        {source ? (
          <Image testID="AVATAR_IMAGE_COMPONENT_TEST_ID" source={source} width={side} height={side} />
        ) : acronym ? (
          <Text
            testID="AVATAR_ACRONYM_TEST_ID"
            style={[textStyle(Math.max(12, side * 0.36)), styles.acronym, isOther && { color: styles.otherColor }]}
          >
            {acronym}
          </Text>
        ) : (
          kind === 'person' && (
            <Icon
              name="user"
              size={size === 'large' ? 'large' : 'regular'}
              color={isOther ? styles.otherColor : styles.iconColor}
            />
          )
        )}
        {children}
      </View>
      {Boolean(label) && (
        <View testID="AVATAR_LABEL_CONTAINER_TEST_ID" style={styles.texts}>
          <Label
            testID="AVATAR_LABEL_COMPONENT_TEST_ID"
            size={size === 'small' ? 'small' : 'regular'}
            numberOfLines={LABEL_NUMBER_OF_LINES}
          >
            {label}
          </Label>
          {Boolean(caption) && (
            <Caption testID="AVATAR_CAPTION_COMPONENT_TEST_ID" soft>
              {caption}
            </Caption>
          )}
          {Boolean(description) && (
            <Caption testID="AVATAR_DESCRIPTION_CONTAINER_TEST_ID" soft>
              {description}
            </Caption>
          )}
        </View>
      )}
      {rightView && <View testID="AVATAR_RIGHT_VIEW_TEST_ID">{rightView}</View>}
    </View>
  );
}
