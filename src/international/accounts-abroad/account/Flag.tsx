/*
 * Draws an account as a round flag beside its branch name, with the number and currency below. It
 * reads nothing from the store, so callers pass in all the account's details.
 */
import { View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Glyph } from '@/design-system/icons/Glyph';
import { createStyles, useStyles } from '@/design-system/theme';
import { flags } from './flags';

interface Props {
  /**
   * A key of `flags`. Any code without a drawing there gets the `unknown` one.
   */
  countryCode: string;
  flagSize?: number;
  branchName: string;
  branchNumber: string;
  currency: string;
  /** For use on the bank's own colour. */
  light?: boolean;
}

/** The flag and name of an account. */
export function Flag({ countryCode, flagSize = 64, branchName, branchNumber, currency, light }: Props) {
  const styles = useStyles(FlagStyles);
  // Half the side as radius turns the square drawing into a circle, together with the hidden
  // overflow in `flag`.
  const round = { width: flagSize, height: flagSize, borderRadius: flagSize / 2 };
  return (
    <View style={styles.account}>
      <View style={[styles.flag, round]}>
        <Glyph glyph={flags[countryCode] ?? flags.unknown} size={flagSize} color="transparent" />
      </View>
      <View style={styles.texts}>
        <Label color={light ? styles.light : undefined}>{branchName}</Label>
        <Caption color={light ? styles.light : undefined}>{`${branchNumber} · ${currency}`}</Caption>
      </View>
    </View>
  );
}

/**
 * `light` is a bare colour, not a style, because it goes to the `color` of the texts.
 */
const FlagStyles = createStyles((tokens) => ({
  account: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  flag: { overflow: 'hidden', borderWidth: 1, borderColor: tokens.ColorBorderSoft },
  texts: { flexShrink: 1 },
  light: tokens.ColorTextOnHighlight,
}));
