/*
 * Draws a sheet with one or two text fields inside SheetFrame and hands their contents to the
 * caller. The fields hold their own text; the sheet reads it through refs only when the primary
 * button is pressed. Confirming validates first, then reads the texts, clears a secret one and
 * finally calls the caller or closes the sheet.
 */
import { useRef, useState } from 'react';
import type { FieldType } from '@/design-system/masks';
import { KovText } from '../basics/KovText';
import { KovInput } from '../form/KovInput';
import { isSecret } from '../form/keyboardFor';
import type { TextFieldHandle } from '../form/text-entry';
import { inputHints } from './input-hints';
import { SheetFrame } from './SheetFrame';
import type { SheetBody } from './sheet-body';

export interface InputBody extends SheetBody {
  /** Called with the text of the first and the second field. */
  onPressOk?(text: string, secondText?: string): void;
  label?: string;
  value?: string;
  placeholder?: string;
  /**
   * Applies to the first field only and falls back to 'no-mask', which the second field always
   * uses.
   */
  type?: FieldType;
  maxLength?: number;
  /** An empty field can't be confirmed. */
  required?: boolean;
  onChangeText?(text: string): void;
  /**
   * Shares `required` with the first field, but not `maxLength` or `onChangeText`.
   */
  secondInput?: { value?: string; placeholder?: string; label?: string };
}

/** Asks for one or two short texts. */
export function KovInputSheet({ testID, ...body }: InputBody) {
  const { description, secondInput, required, onPressOk, dismissBottomSheet } = body;
  const first = useRef<TextFieldHandle>(null);
  const second = useRef<TextFieldHandle>(null);
  // Only null and undefined fall through, so an empty title is kept and SheetFrame then leaves the
  // button out.
  const primaryButtonTitle = body.primaryButtonTitle ?? body.buttonTitle ?? 'CONFIRMAR';
  const hints = inputHints({ ...body, primaryButtonTitle });
  // The fields keep the hints of the first render, whereas the buttons get those of the current
  // one.
  const [fieldHints] = useState(hints);

  function confirm() {
    // Without `secondInput` the second ref is null and drops out, which leaves `secondText`
    // undefined below.
    const fields = [first.current, second.current].filter((field) => field !== null);
    // Only a strict `true` passes. Checking stops at the first field that fails, and the caller
    // isn't told anything.
    if (fields.some((field) => field.isValidItem() !== true)) return false;
    // Read before `clearValue`, so that clearing can't change what `onPressOk` receives.
    const [text = '', secondText] = fields.map((field) => field.state.value);
    if (isSecret(body.type)) first.current?.clearValue(); // passwords must not stay in the field
    // With `onPressOk` the sheet isn't closed here: the callback has to do that itself.
    return onPressOk ? onPressOk(text, secondText) : dismissBottomSheet?.();
  }

  return (
    <SheetFrame
      body={body}
      primary={{ title: primaryButtonTitle, accessibilityHint: hints.primary, onPress: confirm }}
      secondary={{
        title: body.secondaryButtonTitle,
        accessibilityHint: hints.secondary,
        // A given action replaces closing and gets none of the texts.
        onPress: () => (body.secondaryButtonOnPress ?? dismissBottomSheet)?.(),
      }}
    >
      <KovText lightOpacity convertHtmlLinks style={{ marginBottom: 16 }}>
        {description}
      </KovText>
      <KovInput
        resetMargins
        ref={first}
        testID={testID}
        type={body.type ?? 'no-mask'}
        label={body.label ?? body.placeholder}
        accessibilityHint={fieldHints.first}
        placeholder={body.placeholder}
        value={body.value}
        maxLength={body.maxLength}
        required={required}
        onChangeText={body.onChangeText}
        autoFocus
      />
      {secondInput && (
        <KovInput
          resetMargins
          style={{ marginTop: 12 }}
          ref={second}
          type="no-mask"
          label={secondInput.label ?? secondInput.placeholder}
          accessibilityHint={fieldHints.second}
          placeholder={secondInput.placeholder}
          value={secondInput.value}
          required={required}
        />
      )}
    </SheetFrame>
  );
}
