import { createStyles, useStyles } from '../../theme';
import { FieldInput, type TextFieldBaseProps } from './FieldInput';

export type TextAreaFieldPropsType = TextFieldBaseProps;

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
}));
export type TextAreaFieldStylesType = ReturnType<typeof TextAreaFieldStyles>;

/** For longer texts. The height is fixed, and a long text scrolls inside. */
export function TextAreaField({ maxLength = 500, size = 'regular', ...props }: TextAreaFieldPropsType) {
  const styles = useStyles(TextAreaFieldStyles);
  return (
    <FieldInput
      {...props}
      maxLength={maxLength}
      inputProps={{
        multiline: true,
        style: [styles.input, styles[size] ?? styles.regular, Boolean(props.label) && styles.belowLabel],
      }}
    />
  );
}
