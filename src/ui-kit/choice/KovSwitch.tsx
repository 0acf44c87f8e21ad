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
  /** A new one moves the switch without a report. */
  value?: boolean;
  onValueChange?(value: boolean): void;
  /** A spinner stands in the place of the switch. */
  loading?: boolean;
  /** A press only reports, and the switch shows `value` alone. */
  externalControl?: boolean;
  withMargins?: boolean;
  withBottomBorder?: boolean;
}

/** Turns at a press and reports it; `toogleSwitch` turns it back without a report. */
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

// A submit sends the focus here only to have the switch read out.
const noOutline = { outlineStyle: 'none' } as object;
