import type { TextInputProps } from 'react-native';
import type { Held } from '../held';
import type { FieldProps } from './field-props';
import type { TextRules } from './text-rules';

/** True clears the error, a text is shown below the field, and false only marks the field. */
export type CheckResult = boolean | string;

export interface EntryState {
  value: string;
  msgErro?: string;
  exibeMsgErro: boolean;
}

export interface TextFieldHandle {
  focus(): void;
  /** Returns true or the error text. */
  isValid(): true | string;
  /**
   * Validates the field and shows the result. With `hasValue` false, the field counts as empty because a related choice is
   * missing.
   */
  isValidItem(hasValue?: boolean): CheckResult;
  changeColorBorder(result?: CheckResult): void;
  clearValue(): void;
  /** Enters a text as if the customer had typed it. */
  updateMasked(text: string): void;
  _onChangeText(text: string): void;
  getRawValue(text: string): string;
  getRawMaxLength(): number;
  state: EntryState;
  setState(state: Partial<Pick<EntryState, 'msgErro' | 'exibeMsgErro'>>): void;
}

export interface TextEntryProps extends FieldProps, TextRules, Held<TextFieldHandle> {
  value?: string | null;
  onChangeText?(text: string): void;
  placeholder?: string;
  /** Shown while a choice is missing. The field then counts as empty. */
  placeholderText?: string;
  multiline?: boolean;
  numberOfLines?: number;
  autoFocus?: boolean;
  autoCorrect?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  /** Called with the label when the text is complete and valid. */
  onMaxLengthReached?(label?: string): void;
  onPaste?(text: string): void;
  onBlur?(field: TextFieldHandle): void;
  onEditionEnded?(): void;
  /** Called for the keyboard's enter key. By default the focus moves to the form's next field. */
  onSubmitEditing?(): void;
  showCharacterCounter?: boolean;
  hideFloatingLabel?: boolean;
  resetMargins?: boolean;
  leftFloatLabelIcon?: string;
  rightFloatLabelIcon?: string;
  onLeftFloatLabelIconAction?(): void;
  onRightFloatLabelIconAction?(): void;
  customStyle?: { errorStyle?: any };
  is35style?: boolean;
  is35styleProps?: { disabled?: boolean };
}

export interface EntryKind {
  /** The component that screens use. */
  component: unknown;
  /** If true, a new `value` is formatted by the mask. Otherwise it is displayed as it is. */
  masksValue?: boolean;
}
