/*
 * Draws a bordered box that sends the customer to their saved beneficiaries. The whole box is one
 * button, and what a press does is left to the parent.
 */
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { useRotulos } from '../../frame/store';

/** Shown instead of the fields if the amount is so high that only saved beneficiaries are allowed. */
export function FromListNotice({ onPress }: { onPress(): void }) {
  const rotulos = useRotulos();
  const styles = useStyles(FromListNoticeStyles);
  // The second text is coloured as a link but can't be pressed by itself: the surrounding area has
  // the button role and handles the press.
  return (
    <PressArea accessibilityRole="button" onPress={onPress} style={styles.box}>
      <Label style={styles.text}>{rotulos.pleaseSelectABeneficiaryFromYourListMessage}</Label>
      <Caption color={styles.link} style={styles.text}>
        {rotulos.pleaseSelectABeneficiaryFromYourList}
      </Caption>
    </PressArea>
  );
}

/**
 * link is a plain colour token for the color property of Caption, so it can't be used in a style
 * list. text is shared by both lines to keep them centred alike.
 */
const FromListNoticeStyles = createStyles((tokens) => ({
  box: {
    alignItems: 'center',
    gap: tokens.SizeSpaceSmall,
    padding: 20,
    borderWidth: 1,
    borderColor: tokens.ColorBorderSelected,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  text: { textAlign: 'center' },
  link: tokens.ColorLinkDefault,
}));
