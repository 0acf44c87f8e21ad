/*
 * Connects the fields of a screen with its buttons through one form object, which is created once
 * and given to the fields by context and to each button as its parent. A button passes the valid
 * values to its callback. The password button stores them in `toSign` instead, which opens a
 * dialog, and the callback runs once the password has been entered.
 */
import { useEffect, useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { FormContext, type FormCore, FormScrollView, type Values } from '@/design-system/form';
import { KeyboardSpace } from '@/design-system/KeyboardSpace';
import type { FieldType } from '@/design-system/masks';
import type { Palette } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { type Held, useHandle } from '../held';
import { KovColors } from '../theme/KovColors';
import { useNewerLook, usePalette } from '../theme/usePalette';
import { type ClassicForm, type ClassicFormRules, createClassicForm } from './classic-form';
import { KovFormItem } from './KovFormItem';
import { KovModalInput } from './KovModalInput';
import { passwordLabel } from './password-label';
import { useFormSide } from './useFieldMargins';

export interface KovFormHandle extends Pick<FormCore, 'submit'> {
  selectNextItem(): void;
  selectPreviousItem(): void;
  /** Focuses the first field of this component type, by default the first text field. */
  selectFirstItem(component?: unknown): void;
}

export interface KovFormProps extends Box, Held<KovFormHandle>, ClassicFormRules {
  id?: string;
  formID?: string;
  /** A button is shown for each of these captions. */
  actionName?: string;
  onSubmit?(values: Values): void;
  actionNamePasswordButton?: string;
  /**
   * Receives the values of the fields together with the password, as `senhaConta`.
   */
  onPasswordButtonSubmit?(values: Values & { senhaConta: string }): void;
  passwordInputType?: FieldType;
  actionNameThirdButton?: string;
  onThirdButtonSubmit?(values: Values): void;
  topBorderThirdButton?: boolean;
  debounceTime?: number;
  dismissKeyboardOnSubmit?: boolean;
  keyboardOffset?: number;
  autoFocus?: boolean;
  is35Style?: boolean;
  backgroundColor?: string;
  secondary?: boolean;
  terciary?: boolean;
  overlay?: boolean;
  scrollViewProps?: ScrollViewProps;
}

/** Contains the fields of a classic screen, and up to three buttons that receive the values if all fields are valid. */
export function KovForm(props: KovFormProps) {
  const { autoFocus, passwordInputType, scrollViewProps, style, children } = props;
  const palette = usePalette();
  const latest = useRef(props);
  // The form object outlives each render, so it reads the rules from here and sees new properties.
  latest.current = props;
  // Created in the initializer so that it stays the same object. As a context value that never
  // changes, it also doesn't cause the fields to render again.
  const [form] = useState(() => createClassicForm(() => latest.current));
  // The values that wait for the password. The dialog is open whenever this is defined, even for a
  // form without values.
  const [toSign, setToSign] = useState<Values>();

  // The options are passed as a function, so `showAllErrors` is read when they are needed and not
  // when the effect runs.
  useEffect(
    () =>
      form.own(() => ({
        oneErrorAtATime: !latest.current.showAllErrors,
        // Only the names of the invalid fields are passed on, not their messages.
        onError: (errors) => form.refuse(Object.keys(errors)),
      })),
    [form],
  );
  // Runs only after the first render, so setting `autoFocus` later does nothing. The timer is
  // cleared in case the form disappears within the 200 ms, and a form without fields is tolerated.
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => form.fromTop()[0]?.focus?.(), 200);
    return () => clearTimeout(timer);
  }, []);
  useHandle(props, {
    submit: form.submit,
    selectNextItem: form.selectNextItem,
    selectPreviousItem: form.selectPreviousItem,
    selectFirstItem: (component: unknown = KovFormItem) => form.selectFirstItem(component),
  });

  // Built once for both layouts, with and without fields. The second button gets `setToSign`, so
  // pressing it doesn't yet call the form's callback.
  const foot = (
    <>
      <SubmitButton form={form} look={props} title={props.actionName} onPress={props.onSubmit} />
      <SubmitButton form={form} look={props} title={props.actionNamePasswordButton} onPress={setToSign} />
      <SubmitButton form={form} look={props} title={props.actionNameThirdButton} onPress={props.onThirdButtonSubmit} secondary />
      {props.actionNamePasswordButton && (
        <KovModalInput
          inputModalVisible={toSign !== undefined}
          inputLabel={passwordLabel(passwordInputType)}
          inputType={passwordInputType}
          onEnterButton={(senhaConta) => {
            // Closes the dialog before the callback runs. `toSign` still holds the values below,
            // because the new state only appears in the next render.
            setToSign(undefined);
            props.onPasswordButtonSubmit?.({ ...toSign, senhaConta });
          }}
          onDismissModal={() => setToSign(undefined)}
        />
      )}
    </>
  );
  // Without fields there is no container, so `style`, the background and the scroll properties
  // have no effect.
  if (!children) return foot;
  return (
    <FormContext value={form}>
      <KeyboardSpace
        {...a11y(props)}
        nativeID={props.id}
        keyboardVerticalOffset={props.keyboardOffset}
        style={[{ flex: 1, backgroundColor: backgroundOf(props, palette) }, style]}
      >
        <FormScrollView style={{ flex: 1 }} {...scrollViewProps}>
          {children}
        </FormScrollView>
        {foot}
      </KeyboardSpace>
    </FormContext>
  );
}

/**
 * The first match wins: an explicit colour, then `secondary`, `terciary` and `overlay`. A form
 * with both `secondary` and `overlay` gets the secondary background.
 */
function backgroundOf({ backgroundColor, secondary, terciary, overlay }: KovFormProps, palette: Palette) {
  if (backgroundColor) return backgroundColor;
  if (secondary) return palette.Secondary_Background;
  if (terciary) return KovColors.White;
  return overlay ? palette.passwordOverlay : palette.Default_Background;
}

interface SubmitButtonProps {
  form: ClassicForm;
  /**
   * The properties of the whole form, from which each button takes its look and its debounce time.
   */
  look: KovFormProps;
  title?: string;
  secondary?: boolean;
  onPress?(values: Values): void;
}

/** Validates the fields, and only calls `onPress` if all of them are valid. */
function SubmitButton({ form, look, title, secondary, onPress }: SubmitButtonProps) {
  const isNewer = useNewerLook(look.is35Style);
  const side = useFormSide(look.is35Style);
  // Has to come after the hooks, whose number must not change when a caption appears or
  // disappears.
  if (!title) return null;
  return (
    <KovButton
      full
      primary={!secondary}
      secondary={secondary}
      title={title}
      parent={form}
      validateInputFieldsOnSubmit
      dismissKeyboardOnSubmit={isNewer || look.dismissKeyboardOnSubmit}
      debounceTime={look.debounceTime}
      topBorder={look.topBorderThirdButton && Boolean(look.actionNameThirdButton)}
      onPress={(values = {}) => onPress?.(values)}
      style={{ paddingHorizontal: side }}
    />
  );
}
