/*
 * Lets a proponent name someone who signs for them, through a switch and a CPF. It keeps no state
 * of its own: what it shows follows from `attorney`, and changes go to `onChange`. With the switch
 * on, an unconfirmed CPF gets a field, and a confirmed one gets a line with a button to clear it.
 */
import { formatCpf } from '@/core/text';
import { Switch } from '@/design-system/components/choice/Switch';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { MaskedField } from '../MaskedField';
import type { Attorney } from './attorney';

interface Props {
  /** Distinguishes the fields of several proponents. */
  of: string;
  attorney: Attorney;
  /**
   * Receives the complete attorney, not just the part that changed, so the caller can store it as
   * it is.
   */
  onChange(attorney: Attorney): void;
}

export function AttorneyFields({ of, attorney, onChange }: Props) {
  const { hasAttorney, attorneyCPF, attorneyConfirmed } = attorney;
  return (
    <>
      <CardRows>
        <Switch
          label="Tem procurador"
          description="Alguém que assina em seu lugar"
          value={hasAttorney}
          onValueChange={(isOn) => onChange({ ...attorney, hasAttorney: isOn })}
        />
        {hasAttorney && attorneyConfirmed && (
          <ActionLine
            label="Procurador"
            description={`CPF: ${formatCpf(attorneyCPF)}`}
            suffixIconButtonProps={{
              iconProps: { name: 'bin' },
              accessibilityLabel: 'Trocar procurador',
              // The switch stays on, so the empty field appears in place of the line.
              onPress: () => onChange({ hasAttorney, attorneyCPF: '', attorneyConfirmed: false }),
            }}
          />
        )}
      </CardRows>
      {hasAttorney && !attorneyConfirmed && (
        <MaskedField
          type="cpf"
          name={`attorney ${of}`}
          label="Qual é o CPF do procurador?"
          value={attorneyCPF}
          wrong="O CPF é inválido"
          onChangeText={(typed) => onChange({ ...attorney, attorneyCPF: typed })}
        />
      )}
    </>
  );
}
