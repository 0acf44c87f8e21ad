import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  label: string;
  onPress?(): void;
  disabled?: boolean;
  /** "primary" is the screen's next step, "text" stands back behind all others. */
  kind?: 'primary' | 'transparent' | 'text';
}

/** A button that lies on the brand's surface itself. */
export function BrandButton({ label, onPress = () => {}, disabled, kind = 'transparent' }: Props) {
  const styles = useStyles(BrandButtonStyles);
  return (
    <PressArea
      debounceTime={500}
      disabled={disabled}
      onPress={onPress}
      underlayColor={styles.pressed[kind]}
      style={[styles.button, styles[kind], disabled && styles.disabled]}
    >
      <Label size={kind === 'text' ? 'small' : 'regular'} color={styles.label[kind]} style={kind !== 'text' && styles.heavy}>
        {label}
      </Label>
    </PressArea>
  );
}

const veil = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;

const BrandButtonStyles = createStyles((tokens) => ({
  button: { minHeight: 56, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 16 },
  primary: { backgroundColor: tokens.ColorBackgroundEmphasisDefault },
  transparent: { borderWidth: 1, borderColor: veil(0.5) },
  text: { minHeight: 44 },
  heavy: { fontWeight: '600' },
  disabled: { opacity: 0.6 },
  pressed: { primary: tokens.ColorBackgroundEmphasisSoft, transparent: veil(0.16), text: veil(0.16) },
  label: { primary: tokens.ColorTextDefault, transparent: tokens.ColorTextOnHighlight, text: tokens.ColorTextOnHighlight },
}));
