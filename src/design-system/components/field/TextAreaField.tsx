import { keyboards } from '../../masks';
import { createStyles, useStyles } from '../../theme';
import { FieldInput, type FieldInputProps, type TextFieldBaseProps } from './FieldInput';

export interface TextAreaFieldPropsType extends TextFieldBaseProps, Pick<FieldInputProps, 'format'> {
  /** For a number that is too long for one line, such as that of a bill. `format` separates its blocks. */
  isNumber?: boolean;
}

const LABEL_HEIGHT = 18;

export const TextAreaFieldStyles = createStyles((tokens) => ({
  input: {
    flexGrow: 0,
    flexShrink: 0,
    flexBasis: 'auto',
    paddingTop: tokens.SizeSpaceSmall,
    paddingBottom: tokens.SizeSpaceSmall,
    textAlignVertical: 'top',
  },
  belowLabel: { marginTop: LABEL_HEIGHT, paddingTop: tokens.SizeSpaceSmall },
  regular: { height: 72 },
  large: { height: 88 },
  // Small enough for two blocks of a bill's number per line on a small phone.
  number: { fontSize: 15 },
}));
export type TextAreaFieldStylesType = ReturnType<typeof TextAreaFieldStyles>;

/** For longer texts. The height is fixed, and a long text scrolls inside. */
export function TextAreaField({ maxLength = 500, size = 'regular', isNumber, ...props }: TextAreaFieldPropsType) {
  const styles = useStyles(TextAreaFieldStyles);
  return (
    <FieldInput
      {...props}
      maxLength={maxLength}
      inputProps={{
        ...(isNumber && keyboards.digits),
        multiline: true,
        style: [
          styles.input,
          styles[size] ?? styles.regular,
          Boolean(props.label) && styles.belowLabel,
          isNumber && styles.number,
        ],
      }}
    />
  );
}
