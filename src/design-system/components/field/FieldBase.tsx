import { type ReactNode, useState } from 'react';
import { PixelRatio, type StyleProp, Text, type TextStyle, View } from 'react-native';
import type { Box } from '../../box';
import { PressArea, type PressAreaProps } from '../../press/PressArea';
import { createStyles, textStyle, useStyles } from '../../theme';
import { keepFiguresWhole } from '../../writing/keepFiguresWhole';
import { InputTextStyles } from '../text/InputText';
import { FieldMessage } from './FieldMessage';

export interface FieldFrameProps extends Omit<Box, 'children'> {
  id?: string;
  /** The value's key when the form is submitted. By default the `id`. */
  name?: string;
  label?: string;
  hint?: string;
  size?: 'regular' | 'large';
  disabled?: boolean;
  required?: boolean;
  /** What customers read if they go on without an answer. It's also checked if the field has no name. */
  missing?: string;
  /** A text replaces the hint. `true` only marks the field. */
  error?: boolean | string;
  /** If false, errors only appear after a submit, not when the customer leaves the field. */
  inlineValidation?: boolean;
  /** Runs after the field's own checks. If it returns a text, that is shown as the error. */
  customValidation?(value: any): string | undefined;
}

export interface FieldBasePropsType extends FieldFrameProps {
  children?: ReactNode;
  filled?: boolean;
  focused?: boolean;
  /** Makes the whole box touchable, for fields that open their options in a sheet. */
  fieldBaseTouchableProps?: PressAreaProps;
  /** Content at the start and at the end of the box. */
  prefix?: ReactNode;
  suffix?: ReactNode;
  borderless?: boolean;
  /** Test id of the part with label and content. */
  insideTestID?: string;
  errorStyle?: StyleProp<TextStyle>;
}

/** A field shows one line below it: the error or, if there is none, the hint. */
export const messageOf = ({ error, hint }: Pick<FieldFrameProps, 'error' | 'hint'>) =>
  typeof error === 'string' && error ? error : hint;

const LABEL_HEIGHT = 17;
/** Shorter labels always fit into one line, unless the customer has enlarged all texts. */
const LETTERS_IN_A_LINE = 24;
const mayNeedSpace = (label: string) => label.length > LETTERS_IN_A_LINE || PixelRatio.getFontScale() > 1;

export const FieldBaseStyles = createStyles((tokens) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  large: { minHeight: 66 },
  focused: { borderColor: tokens.ColorBorderSelected, boxShadow: `0 0 0 3px ${tokens.ColorBackgroundHighlightSoft}` },
  invalid: { borderColor: tokens.ColorTextCritical },
  disabled: { borderColor: tokens.ColorBorderDisabled, backgroundColor: tokens.ColorBackgroundNeutralDisabled },
  borderless: { borderColor: 'transparent' },
  inside: { flex: 1, alignSelf: 'stretch' },
  prefix: { marginLeft: 16 },
  suffix: { marginRight: 16 },
  /** A view around the text, because on Android a text can't let touches through to the field below it. */
  labelPlace: { position: 'absolute', zIndex: 1, top: 8, left: 16, right: 16, pointerEvents: 'none' },
  label: { ...textStyle(12), color: tokens.ColorTextSoft },
  message: { ...textStyle(12), marginTop: tokens.SizeSpaceXsmall, marginHorizontal: 16, color: tokens.ColorTextSoft },
  error: { color: tokens.ColorTextCritical },

  /** For the content of the box. It fills the box, but leaves room for the label. */
  content: { flexGrow: 1, flexShrink: 1, minWidth: 0, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  belowLabel: { paddingTop: 26, paddingBottom: 8 },
  withUnit: { flexGrow: 1, flexDirection: 'row' },
  unit: { justifyContent: 'center', marginHorizontal: 16, paddingVertical: 12 },
  afterUnit: { marginLeft: -10, paddingLeft: 0 },
  text: InputTextStyles(tokens).text,
  disabledText: { color: tokens.ColorTextSoft }, // customers still want to read what a disabled field contains
}));
export type FieldBaseStylesType = ReturnType<typeof FieldBaseStyles>;

/** Wraps every field: label, box, and one line for error or hint. */
export function FieldBase(props: FieldBasePropsType) {
  const { label, size, disabled, error, focused, fieldBaseTouchableProps, prefix, suffix, style, children } = props;
  const styles = useStyles(FieldBaseStyles);
  const [furtherLines, setFurtherLines] = useState(0);
  const message = messageOf(props);
  return (
    <View testID={props.testID} style={style}>
      <PressArea
        {...fieldBaseTouchableProps}
        disabled={disabled}
        style={[
          styles.box,
          size === 'large' && styles.large,
          props.borderless && styles.borderless,
          focused && styles.focused,
          Boolean(error) && styles.invalid,
          disabled && styles.disabled,
        ]}
      >
        {prefix && <View style={styles.prefix}>{prefix}</View>}
        <View testID={props.insideTestID} style={[styles.inside, furtherLines > 0 && { paddingTop: furtherLines }]}>
          {label && (
            <View
              onLayout={
                mayNeedSpace(label)
                  ? ({ nativeEvent }) => setFurtherLines(Math.max(0, nativeEvent.layout.height - LABEL_HEIGHT))
                  : undefined
              }
              style={styles.labelPlace}
            >
              {/* The label comes first and ends with a blank, so that label and content are read aloud as two words. */}
              <Text aria-hidden style={[styles.label, disabled && styles.disabledText]}>{`${label} `}</Text>
            </View>
          )}
          {children}
        </View>
        {suffix && <View style={styles.suffix}>{suffix}</View>}
      </PressArea>
      <FieldMessage refusal={error ? message : undefined}>
        {message ? (
          <Text style={[styles.message, Boolean(error) && [styles.error, props.errorStyle]]}>{keepFiguresWhole(message)}</Text>
        ) : null}
      </FieldMessage>
    </View>
  );
}
