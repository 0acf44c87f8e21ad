import { View } from 'react-native';
import { Avatar } from '@/design-system/components/icon/Avatar';
import type { Img } from '@/design-system/pictures';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovImage } from '../picture/KovImage';

export interface LeftCellProps {
  image?: Img | '';
  /** Shown in a circle. */
  letter?: string;
  /** An icon's name, or a picture's address. */
  icon?: string;
  iconColor?: string;
  iconStyle?: 'small' | 'medium';
  /** False draws nothing. True keeps the space even if it is empty, so that the texts of all rows are aligned. */
  leftCell?: boolean;
  /** A line between this and the texts. */
  verticalLine?: boolean;
}

const LeftCellStyles = createStyles((tokens) => ({
  cell: { width: 44, marginRight: tokens.SizeSpaceSemiregular, alignItems: 'center' },
  bare: { marginRight: tokens.SizeSpaceSemiregular },
  picture: { width: 44, height: 44, borderRadius: 14 },
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  line: { alignSelf: 'stretch', width: 1, marginRight: 12, backgroundColor: tokens.ColorBorderDefault },
}));

const iconSizes = { small: 18, medium: 24 };

/** The start of a row: a picture, a letter or an icon, whichever is given first. */
export function LeftCell({
  image,
  letter,
  icon,
  iconColor,
  iconStyle,
  leftCell,
  verticalLine,
  isRecord,
}: LeftCellProps & { isRecord?: boolean }) {
  const styles = useStyles(LeftCellStyles);
  const picture = image || (icon?.startsWith('https:') && { uri: icon });
  if (leftCell === false || !(leftCell || picture || letter || icon)) return null;
  // Plain icons have no background, as in the newer kit. Only records, such as payments, show them in a square.
  if (icon && !(picture || letter || leftCell || verticalLine || isRecord)) {
    return <KovIcon name={icon} size={iconStyle && iconSizes[iconStyle]} customColor={iconColor} style={styles.bare} />;
  }
  return (
    <>
      <View style={styles.cell}>
        {picture ? (
          <KovImage source={picture} style={styles.picture} />
        ) : letter ? (
          <Avatar acronym={letter} />
        ) : icon ? (
          <View style={styles.icon}>
            <KovIcon name={icon} size={iconStyle ? iconSizes[iconStyle] : 22} customColor={iconColor} />
          </View>
        ) : null}
      </View>
      {verticalLine && <View style={styles.line} />}
    </>
  );
}
