import { useEffect, useRef } from 'react';
import { a11y, type Box } from '../../box';
import { FormContext, FormScrollView, useOwnForm, type Values } from '../../form';
import { createStyles, useStyles } from '../../theme';
import { Form as FormTexts } from '../../translations/shared';
import { Button } from '../press/Button';

export interface FormHandle {
  submit(pressedButtonId?: string): void;
}

export interface FormPropsType extends Box {
  id?: string;
  /** Receives a handle with which the screen can submit the form. */
  formRef?(handle: FormHandle): void;
  /** Called if all fields are valid, with their values by `name` or `id`. */
  onSubmit?(values: Values): void;
  /** Called with the error texts, by the same keys. */
  onError?(errors: Record<string, string>): void;
  withoutDefaultSubmitButton?: boolean;
  bounces?: boolean;
  contentContainerStyle?: Box['style'];
}

export const FormStyles = createStyles((tokens) => ({
  content: { gap: tokens.SizeSpaceSemiregular },
  button: { marginTop: tokens.SizeSpaceSemiregular },
}));
export type FormStylesType = ReturnType<typeof FormStyles>;

/** Collects all fields of the screen, even those outside of it. If a screen has several forms, the first one counts. */
export function Form(props: FormPropsType) {
  const { id, formRef, onSubmit, onError, withoutDefaultSubmitButton, bounces, contentContainerStyle, style, children } = props;
  const styles = useStyles(FormStyles);
  const form = useOwnForm({ onSubmit: (values) => onSubmit?.(values), onError });

  const giveHandle = useRef(formRef);
  useEffect(() => giveHandle.current?.({ submit: (pressedButtonId) => void form.submit(pressedButtonId) }), [form]);

  return (
    <FormContext value={form}>
      <FormScrollView
        {...a11y(props)}
        nativeID={id}
        bounces={bounces}
        style={style}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        {children}
        {!withoutDefaultSubmitButton && (
          <Button label={FormTexts.default.submit} onPressFormBehavior="submit" style={styles.button} />
        )}
      </FormScrollView>
    </FormContext>
  );
}
