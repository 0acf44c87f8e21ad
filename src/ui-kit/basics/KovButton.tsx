/*
 * Translates the boolean switches of the classic button into the kind, size and styles that
 * `ButtonBase` understands. It also ties a press to a form: the form is submitted first, and the
 * caller's handler runs only if that yields values.
 */
import { Keyboard, View } from 'react-native';
import type { Box } from '@/design-system/box';
import { ButtonBase, type ButtonKind } from '@/design-system/components/press/ButtonBase';
import type { FormCore, Values } from '@/design-system/form';
import { createStyles, useStyles } from '@/design-system/theme';
import type { KovTextProps } from './KovText';
import { DEBOUNCE_TIME } from './KovTouchable';

type Kind = 'primary' | 'secondary' | 'transparentSecondary' | 'error' | 'light';

type Switches = Record<
  | Kind
  | 'full'
  | 'large'
  | 'thin'
  | 'pill'
  | 'topBorder'
  | 'disabled'
  | 'dismissKeyboardOnPress'
  | 'dismissKeyboardOnSubmit'
  | 'validateInputFieldsOnSubmit',
  boolean
>;

export interface KovButtonProps extends Box, Partial<Switches> {
  /**
   * Handed to the form's `submit` when the button validates.
   */
  id?: string;
  /** By default the children are the caption. */
  title?: string;
  /** If the button belongs to a form, it receives the form's values. */
  onPress?(values?: Values): void;
  textProps?: Pick<KovTextProps, 'style' | 'testID'>;
  /**
   * Zero is respected and turns the delay off, while leaving it out gives `DEBOUNCE_TIME`.
   */
  debounceTime?: number;
  /** The button's `KovForm`. */
  parent?: Pick<FormCore, 'submit'>;
}

const KovButtonStyles = createStyles((tokens) => ({
  pill: { alignSelf: 'center', borderRadius: tokens.SizeBorderRadiusPill },
  // At the bottom of a screen, in full width.
  full: { paddingHorizontal: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceSemiregular },
  topBorder: { borderTopWidth: tokens.SizeBorderWidthRegular, borderColor: tokens.ColorBorderDefault },
}));

/** If several of these properties are set, the first one in this list wins. */
const kinds: [Kind, ButtonKind][] = [
  ['transparentSecondary', 'transparent'],
  ['secondary', 'secondary'],
  ['error', 'critical'],
  ['light', 'light'],
];

export function KovButton(props: KovButtonProps) {
  // `rest` still holds switches such as `thin`, which is why the derived props are placed after
  // its spread below.
  const { id, title, onPress, parent, textProps, full, topBorder, children, style, ...rest } = props;
  const styles = useStyles(KovButtonStyles);
  // `primary` isn't in the list because it is the fallback, so `primary secondary` together give a
  // secondary button.
  const kind = kinds.find(([name]) => props[name])?.[1] ?? 'primary';

  // Without a parent form, or without `validateInputFieldsOnSubmit`, the handler is called with no
  // values. Otherwise a failed submission returns false and skips the handler, and
  // `dismissKeyboardOnSubmit` has no effect, so the customer can go on typing.
  // `dismissKeyboardOnPress` acts before all this, whatever the outcome.
  function press() {
    if (props.dismissKeyboardOnPress) Keyboard.dismiss();
    if (!parent || !props.validateInputFieldsOnSubmit) return onPress?.();
    const values = parent.submit(id);
    if (!values) return false;
    if (props.dismissKeyboardOnSubmit) Keyboard.dismiss();
    return onPress?.(values);
  }

  const button = (
    <ButtonBase
      {...rest}
      label={title ?? children}
      kind={kind}
      size={props.thin ? 'small' : props.large ? 'large' : 'regular'}
      debounceTime={props.debounceTime ?? DEBOUNCE_TIME}
      onPress={press}
      labelProps={textProps}
      style={[props.pill && styles.pill, !full && style]}
    />
  );
  // In full width the caller's `style` belongs to the wrapper. That is why it is withheld from the
  // button above, where it would otherwise apply twice.
  return full ? <View style={[styles.full, topBorder && styles.topBorder, style]}>{button}</View> : button;
}
