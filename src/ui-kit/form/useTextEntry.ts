/*
 * Keeps the text and the error of a classic text field in one mutable object, which is changed in
 * place and then drawn again. Typing, pasting and calls from a screen pass through `write`, which
 * applies the field's rules, reports the new text and validates it once it has its full length.
 * The form and the screen get functions that work on the same object, so both read the text that
 * was written last, even before the next drawing.
 */
import { useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import type { TextInput } from 'react-native';
import { Form } from '@/design-system/translations/shared';
import { useHandle } from '../held';
import { useNewerLook } from '../theme/usePalette';
import type { CheckResult, EntryKind, EntryState, TextEntryProps, TextFieldHandle } from './text-entry';
import { requiredError, textRules } from './text-rules';
import { useClassicField } from './useClassicField';

/** State of a classic text field: its text, its error, and the functions that screens can call. */
export function useTextEntry(props: TextEntryProps, { component, masksValue }: EntryKind) {
  const { label, placeholderText, inputShowingError } = props;
  const value = props.value ?? ''; // servers send null for an empty text
  const rules = textRules(props);
  const isNewer = useNewerLook(props.is35style);
  const input = useRef<TextInput>(null);
  const withoutEnd = useRef<string>(undefined); // a pasted text that lost its end stays invalid until the customer changes it
  const [, draw] = useReducer((count: number) => count + 1, 0);
  // A screen may read the field right after writing to it. So the state is changed directly, and the component redrawn
  // afterwards.
  const held = useRef<EntryState>(null);
  // A masked value passes through the rules first, so the first drawing already shows the mask.
  // `onChangeText` isn't called for it.
  held.current ??= { value: masksValue ? rules.write(value, '') : value, exibeMsgErro: false };
  const state = held.current;

  function setState(change: Partial<EntryState>) {
    Object.assign(state, change);
    draw();
  }

  function show(result: CheckResult = true) {
    setState({ exibeMsgErro: result !== true, msgErro: typeof result === 'string' ? result : undefined });
  }

  const isValid = () =>
    state.value === withoutEnd.current ? Form.default.tooLong(state.value) : rules.error(state.value) || true;

  const isPaste = (text: string) => text.length > state.value.length + 1;

  function write(text: string, isTyped = false) {
    const written = rules.write(text, state.value, isTyped);
    // Has to come before `setState`, because `isPaste` compares with the old text. With "12" in
    // the field, "123" counts as typing (3 is not more than 3), but "1234" as a paste.
    if (isTyped && isPaste(text) && rules.isTooLong(text)) withoutEnd.current = written;
    else if (written !== state.value) withoutEnd.current = undefined;
    if (written === state.value) return;
    setState({ value: written });
    props.onChangeText?.(written);
    if (written.length !== rules.fullLength) return;
    const result = isValid();
    if (result !== true) show(result);
    else if (props.onMaxLengthReached) {
      if (!masksValue) show();
      props.onMaxLengthReached(label);
    }
  }

  const focus = () => input.current?.focus();
  const form = useClassicField(props.formID, {
    component,
    focus,
    element: () => input.current as any,
    getValue: () => state.value,
    validate() {
      const result = isValid();
      show(result);
      return result === true ? '' : result;
    },
    hideError: () => state.exibeMsgErro && show(),
    pasting: { capacity: rules.capacity, raw: rules.raw, write },
  });

  const handle: TextFieldHandle = {
    focus,
    isValid,
    isValidItem(hasValue = true) {
      if (hasValue && !placeholderText) {
        show(isValid());
        return isValid();
      }
      show(requiredError({ ...props, required: true }));
      return false;
    },
    changeColorBorder: show,
    clearValue() {
      write('');
      show();
    },
    updateMasked: (text) => write(text, true),
    _onChangeText: (text) => write(text, true),
    getRawValue: rules.raw,
    getRawMaxLength: rules.capacity,
    state,
    setState,
  };
  useHandle(props, handle);

  useLayoutEffect(() => {
    // A new value without a mask is taken as it is, without telling the screen. A masked one goes
    // through `write`, so `onChangeText` is called if the mask changes the text.
    if (!masksValue && value !== state.value) setState({ value });
    else if (masksValue && value) write(value);
  }, [value]);
  useEffect(() => {
    const anotherSpeaks = inputShowingError && inputShowingError !== label;
    if (anotherSpeaks && !placeholderText && state.exibeMsgErro) show();
  }, [inputShowingError, label]);

  return {
    input,
    state,
    enter: form.entered,
    goOn: form.goOn,

    /** Returns the text to display. */
    type(text: string) {
      // Clear the old error before writing: `write` may show a new one when the text reaches its
      // full length.
      if (isNewer && state.exibeMsgErro) show();
      const isPasted = isPaste(text);
      if (isPasted) props.onPaste?.(text);
      // Outside of a form `paste` returns false, and the whole text is written into this field.
      if (!isPasted || !form.paste(text)) write(text, true);
      return state.value;
    },

    leave() {
      // Outside of a form this is true, so the field validates itself. The error is shown before
      // `onBlur`, whose handle then already has the new state.
      const mayShow = form.left();
      if (mayShow && !props.validateOnSubmitOnly) show(isValid());
      props.onBlur?.(handle);
      props.onEditionEnded?.();
    },
  };
}
