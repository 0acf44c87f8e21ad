/*
 * Draws a plain `View` whose background, borders and padding are chosen with boolean props. The
 * names of the styles double as the names of these props, and `variantStyles` picks the styles
 * that belong to the props it's given.
 */
import { View, type ViewProps } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Held, useElementRef } from '../held';
import { variantStyles } from '../variants';

/**
 * The shared `line` and `white` objects are spread into several entries, so a change to either
 * affects all of those.
 */
const KovViewStyles = createStyles((tokens) => {
  const line = { borderColor: tokens.ColorBorderDefault };
  const white = { backgroundColor: tokens.ColorBackgroundNeutralDefault };
  return {
    primary: { backgroundColor: tokens.ColorBackgroundDefault },
    secondary: white,
    light: white,
    cell: { ...white, paddingHorizontal: 16, paddingVertical: 12 },
    widgetCell: { ...white, borderRadius: tokens.SizeBorderRadiusLarge, padding: 20 },
    widgetButton: { ...white, borderRadius: 16, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    lightUnselected: { backgroundColor: tokens.ColorBackgroundNeutralDisabled },
    overlay: { backgroundColor: tokens.ColorSpecificBackdrop },
    loadOverlay: { backgroundColor: tokens.ColorSpecificBrandFocus },
    popup: { ...white, borderRadius: 24 },
    padder: { padding: 16 },
    bottomBorder: { ...line, borderBottomWidth: 1 },
    secondaryBottomBorder: { ...line, borderBottomWidth: 1 },
    secondaryRightBorder: { ...line, borderRightWidth: 1 },
    lastItemBottomBorder: { borderBottomWidth: 0 },
  };
});

/**
 * Each style above is accepted as a prop without further typing. Renaming one breaks the screens
 * that pass it.
 */
type Variant = keyof ReturnType<typeof KovViewStyles>;

/** Views used to need a `formID`, and many screens still pass one. */
export type KovViewProps = Box & { [V in Variant]?: boolean } & { formID?: string } & Held<View> &
  Omit<ViewProps, keyof Box | 'accessibilityRole' | 'role'>;

export function KovView(props: KovViewProps) {
  // The order of the props on the view matters: what `a11y` returns replaces the raw props of the
  // same name, and the caller's `style` comes after the variants, so it can override them.
  const styles = useStyles(KovViewStyles);
  const ref = useElementRef<View>(props);
  return <View {...(props as ViewProps)} {...a11y(props)} ref={ref} style={[variantStyles(styles, props), props.style]} />;
}
