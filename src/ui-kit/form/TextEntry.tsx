/*
 * Renders one `TextBox` whose value, error and input events come from `useTextEntry`. What is
 * added here belongs to the display: the margins, the hint, the icons, the keyboard and whether a
 * secret is readable. Leaving the box both informs the entry and ends the hint about the check
 * digit. `component` and `masksValue` go to the hook unchanged and have no effect on the drawing
 * here.
 */
import { useState } from 'react';
import { TextAreaFieldStyles } from '@/design-system/components/field/TextAreaField';
import { TextBox } from '@/design-system/components/field/TextBox';
import { VisibilityButton } from '@/design-system/components/field/VisibilityButton';
import { useStyles, useTokens } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { isSecret, keyboardFor } from './keyboardFor';
import type { EntryKind, TextEntryProps } from './text-entry';
import { textRules } from './text-rules';
import { useFieldMargins } from './useFieldMargins';
import { useTextEntry } from './useTextEntry';

/** The text field with a mask that `KovFormItem` and `KovInput` share. A key press redraws only the field. */
export function TextEntry({ component, masksValue, ...props }: TextEntryProps & EntryKind) {
  const { type, label, numberOfLines = 1 } = props;
  const { state, input, ...entry } = useTextEntry(props, { component, masksValue });
  const margins = useFieldMargins(props);
  const area = useStyles(TextAreaFieldStyles);
  // Only matters for secret types, which get the visibility button in place of
  // `rightFloatLabelIcon`.
  const [isVisible, setIsVisible] = useState(false);
  const [wasLeft, setWasLeft] = useState(false);
  // Such a field has room for at least three lines: `multiline` with one line gives a height of 16
  // + 22 * 3 = 82. It also has no submit action, so neither `onSubmitEditing` nor `goOn` is
  // called.
  const isMultiline = props.multiline || numberOfLines > 1;
  // Hiding the label only removes it from view; `label` still serves as the accessibility label
  // unless another is given.
  const shownLabel = (!props.hideFloatingLabel && label) || undefined;
  const disabled = props.disabled || props.is35styleProps?.disabled;

  function hint() {
    // With 15 characters and a `fullLength` of 140 the counter says "15 de 140 caracteres", and
    // without a finite limit "15 caracteres". It takes precedence over the check digit hint.
    const { fullLength } = textRules(props);
    const limit = Number.isFinite(fullLength) ? ` de ${fullLength}` : '';
    if (props.showCharacterCounter) return `${state.value.length}${limit} caracteres`;
    return (type === 'conta' || type === 'agencia') && !wasLeft ? 'Com o dígito verificador' : undefined;
  }

  return (
    <TextBox
      label={shownLabel}
      accessibilityLabel={props.accessibilityLabel ?? label}
      accessibilityHint={props.accessibilityHint}
      testID={props.testID}
      disabled={disabled}
      borderless={props.borderless}
      placeholder={props.placeholder ?? props.placeholderText}
      value={state.value}
      error={state.exibeMsgErro && (state.msgErro || true)}
      errorStyle={props.customStyle?.errorStyle}
      hint={hint()}
      inputRef={input}
      inputProps={{
        ...keyboardFor(type),
        secureTextEntry: isSecret(type) && !isVisible,
        autoFocus: props.autoFocus,
        ...(isMultiline && {
          multiline: true,
          style: [area.input, shownLabel && area.belowLabel, { height: 16 + 22 * Math.max(numberOfLines, 3) }],
        }),
        onSubmitEditing: isMultiline ? undefined : (props.onSubmitEditing ?? entry.goOn),
        ...(props.autoCorrect !== undefined && { autoCorrect: props.autoCorrect }),
        ...(props.autoCapitalize && { autoCapitalize: props.autoCapitalize }),
      }}
      onType={entry.type}
      onFocus={entry.enter}
      onBlur={() => {
        entry.leave();
        setWasLeft(true);
      }}
      prefix={
        props.leftFloatLabelIcon && <LabelIcon name={props.leftFloatLabelIcon} onPress={props.onLeftFloatLabelIconAction} />
      }
      suffix={
        isSecret(type) ? (
          <VisibilityButton visible={isVisible} onChange={setIsVisible} disabled={disabled} />
        ) : (
          props.rightFloatLabelIcon && <LabelIcon name={props.rightFloatLabelIcon} onPress={props.onRightFloatLabelIconAction} />
        )
      }
      style={[margins, props.style]}
    />
  );
}

function LabelIcon({ name, onPress }: { name: string; onPress?(): void }) {
  const { ColorIconSoft } = useTokens();
  return (
    <KovIcon
      name={name}
      size={20}
      customColor={ColorIconSoft}
      accessible={false}
      importantForAccessibility="no-hide-descendants"
      onPress={onPress}
    />
  );
}
