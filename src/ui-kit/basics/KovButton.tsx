import { Keyboard, View } from 'react-native';
import type { Box } from '@/design-system/box';
import type { FormCore, Values } from '@/design-system/form';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovText, type KovTextProps } from './KovText';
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
  id?: string;
  /** Without it the children are the caption. */
  title?: string;
  /** Gets the form's values when the button checks a form. */
  onPress?(values?: Values): void;
  textProps?: KovTextProps;
  debounceTime?: number;
  /** The `KovForm` that the button belongs to. */
  parent?: Pick<FormCore, 'submit'>;
}

const KovButtonStyles = createStyles((tokens) => {
  const onColour = { color: tokens.ColorTextOnHighlight };
  const inColour = { color: tokens.ColorTextHighlight };
  return {
    button: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 52,
      paddingHorizontal: 24,
      paddingVertical: 10,
      borderRadius: 16,
    },
    large: { minHeight: 56 },
    thin: { minHeight: 44, paddingHorizontal: 16 },
    pill: { alignSelf: 'center', borderRadius: tokens.SizeBorderRadiusPill },
    disabled: { backgroundColor: tokens.ColorBackgroundNeutralDisabled },
    // At the foot of a screen, from edge to edge.
    full: { paddingHorizontal: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceSmall },
    topBorder: { borderTopWidth: tokens.SizeBorderWidthRegular, borderColor: tokens.ColorBorderDefault },
    caption: { ...textStyle(16, '600'), textAlign: 'center' },
    disabledCaption: { color: tokens.ColorTextDisabled },
    kinds: {
      primary: { button: { backgroundColor: tokens.ColorButtonPrimaryDefault }, caption: onColour },
      secondary: { button: { backgroundColor: tokens.ColorBackgroundHighlightSoft }, caption: inColour },
      transparentSecondary: { button: {}, caption: inColour },
      error: { button: { backgroundColor: tokens.ColorTextCritical }, caption: onColour },
      light: { button: { backgroundColor: tokens.ColorBackgroundNeutralDefault }, caption: inColour },
    },
    pressed: {
      primary: tokens.ColorBackgroundHighlightDefault,
      secondary: tokens.ColorBackgroundPressed,
      transparentSecondary: tokens.ColorBackgroundPressed,
      error: '#8C281B',
      light: tokens.ColorBackgroundPressed,
    },
  };
});

const kinds: Kind[] = ['transparentSecondary', 'secondary', 'error', 'light', 'primary'];

export function KovButton(props: KovButtonProps) {
  const { id, title, onPress, parent, textProps, disabled, full, topBorder, children, style, ...rest } = props;
  const styles = useStyles(KovButtonStyles);
  const kind = kinds.find((each) => props[each]) ?? 'primary';

  function press() {
    if (props.dismissKeyboardOnPress) Keyboard.dismiss();
    if (!parent || !props.validateInputFieldsOnSubmit) return onPress?.();
    const values = parent.submit(id);
    if (!values) return false;
    if (props.dismissKeyboardOnSubmit) Keyboard.dismiss();
    return onPress?.(values);
  }

  const caption = title ?? children;
  const button = (
    <PressArea
      {...rest}
      debounceTime={props.debounceTime ?? DEBOUNCE_TIME}
      disabled={disabled}
      underlayColor={styles.pressed[kind]}
      onPress={press}
      style={[
        styles.button,
        styles.kinds[kind].button,
        props.large && styles.large,
        props.thin && styles.thin,
        props.pill && styles.pill,
        disabled && kind !== 'transparentSecondary' && styles.disabled,
        !full && style,
      ]}
    >
      {typeof caption === 'string' ? (
        <KovText
          {...textProps}
          style={[styles.caption, styles.kinds[kind].caption, disabled && styles.disabledCaption, textProps?.style]}
        >
          {caption}
        </KovText>
      ) : (
        caption
      )}
    </PressArea>
  );
  return full ? <View style={[styles.full, topBorder && styles.topBorder, style]}>{button}</View> : button;
}
