import type { TextInputProps } from 'react-native';
import type { Held } from '../held';
import type { FieldProps } from './field-props';
import type { TextRules } from './text-rules';

/** True clears the error; a text is shown under the field; false only colours it. */
export type CheckResult = boolean | string;

export interface EntryState {
  value: string;
  msgErro?: string;
  exibeMsgErro: boolean;
}

export interface TextFieldHandle {
  focus(): void;
  /** True, or what is wrong. */
  isValid(): true | string;
  /** Checks the field and shows the outcome. `hasValue` false: the choice that it stands for is still missing. */
  isValidItem(hasValue?: boolean): CheckResult;
  changeColorBorder(result?: CheckResult): void;
  clearValue(): void;
  /** Writes a text as if it had been typed. */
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
  /** Stands for a choice that is still to be made: the field counts as empty. */
  placeholderText?: string;
  multiline?: boolean;
  numberOfLines?: number;
  autoFocus?: boolean;
  autoCorrect?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  /** Runs with the label when the text is complete and right. */
  onMaxLengthReached?(label?: string): void;
  onPaste?(text: string): void;
  onBlur?(field: TextFieldHandle): void;
  onEditionEnded?(): void;
  /** The keyboard's enter key. Without it the next field of the form has its turn. */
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
  /** What screens know the field as. */
  component: unknown;
  /** A new `value` is written like a typed text. Otherwise it is shown as it is given. */
  masksValue?: boolean;
}
