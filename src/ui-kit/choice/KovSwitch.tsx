import { useContext } from 'react';
import { View } from 'react-native';
import { InCard } from '@/design-system/components/card/card-list';
import { Switch } from '@/design-system/components/choice/Switch';
import type { FieldProps } from '../form/field-props';
import { useCheckedField } from '../form/useCheckedField';
import { useFormSide } from '../form/useFieldMargins';
import { type Held, useHandle } from '../held';
import { usePalette } from '../theme/usePalette';
import { useFollowed } from '../useFollowed';

export interface KovSwitchProps extends FieldProps, Held<{ toogleSwitch(): void }> {
  title?: string;
  subtitle?: string;
  /** Changing it moves the switch without calling `onValueChange`. */
  value?: boolean;
  onValueChange?(value: boolean): void;
  /** Shows a spinner instead of the switch. */
  loading?: boolean;
  /** A tap only calls `onValueChange`. The switch moves when `value` changes. */
  externalControl?: boolean;
  withMargins?: boolean;
  withBottomBorder?: boolean;
}

/** Changes with a tap and reports it. `toogleSwitch` changes it back without a report. */
export function KovSwitch(props: KovSwitchProps) {
  const { value = false, onValueChange, externalControl, withMargins = true, withBottomBorder, borderless } = props;
  const side = useFormSide();
  const isInCard = useContext(InCard);
  const palette = usePalette();
  const [own, setOwn] = useFollowed(value);
  const isOn = externalControl ? value : own;
  const field = useCheckedField(props, { component: KovSwitch, isEmpty: !isOn, getValue: () => isOn });
  useHandle(props, { toogleSwitch: () => setOwn(!own) });

  function turn(next: boolean) {
    setOwn(next);
    field.change();
    onValueChange?.(next);
  }

  return (
    <View
      ref={field.ref}
      tabIndex={-1}
      style={[
        noOutline,
        withMargins && !isInCard && { marginHorizontal: side },
        withBottomBorder &&
          !borderless &&
          !isInCard && { borderBottomWidth: palette.borderWidth, borderColor: palette.Default_Separator },
        props.style,
      ]}
    >
      <Switch
        testID={props.testID}
        label={props.title ?? props.label}
        description={props.subtitle}
        accessibilityLabel={props.accessibilityLabel}
        accessibilityHint={props.accessibilityHint}
        disabled={props.disabled}
        loading={props.loading}
        error={field.error}
        value={isOn}
        onValueChange={turn}
      />
    </View>
  );
}

// Only screen readers need this focus, after a submit, so it has no visible outline.
const noOutline = { outlineStyle: 'none' } as object;
