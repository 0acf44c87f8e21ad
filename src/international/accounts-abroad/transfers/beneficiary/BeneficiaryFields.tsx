/*
 * Chooses the form fields by the kind of transfer. Internal transfers pick a unit, transfers to
 * Brazil use a branch and account, and the remaining kinds need a bank and a country. The
 * beneficiary's name is asked for in all cases. Nothing is stored here: each edit goes to onChange
 * with just the changed fields, which the parent has to merge.
 */
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { useRotulos } from '../../frame/store';
import type { Beneficiary } from '../draft';
import { INTERNAL, TO_BRAZIL, type TransferKind, UNITS } from '../kinds';
import { BankOfBeneficiary } from './BankOfBeneficiary';
import { BrazilAccountFields } from './BrazilAccountFields';
import { CountryField } from './CountryField';

interface Props {
  kind: TransferKind;
  beneficiary: Beneficiary;
  onChange(changes: Beneficiary): void;
  onSearchBank(): void;
}

/** The fields for the beneficiary and their account. They depend on the type of transfer. */
export function BeneficiaryFields({ kind, beneficiary, onChange, onSearchBank }: Props) {
  const rotulos = useRotulos();
  // textoIdentificadorBanco has two uses: the id of a unit for internal transfers, and a bank's
  // code for those elsewhere. A value from one kind therefore makes no sense in the other.
  const { textoIdentificadorBanco, textoContaBeneficiario = '', textoSiglaPais, nomeBeneficiario = '' } = beneficiary;
  // Defined by exclusion, so a kind added later gets the bank and country fields unless it is
  // excluded here.
  const isElsewhere = kind !== INTERNAL && kind !== TO_BRAZIL;
  // An empty text gives the error message, and undefined means valid.
  const required = (text: string) => (text ? undefined : rotulos.campoObrigatorio);
  return (
    <>
      {kind === INTERNAL && (
        <SelectField
          name="unidade"
          label={rotulos.kovaraUSA}
          optionsList={UNITS}
          value={textoIdentificadorBanco}
          onSelect={(unit) => {
            // The branch follows from the unit and is sent in the same change, so the two can't
            // get out of step. An id that isn't in UNITS clears the branch.
            const textoAgenciaBeneficiario = UNITS.find(({ id }) => id === unit)?.branch;
            onChange({ textoIdentificadorBanco: unit, textoAgenciaBeneficiario });
          }}
        />
      )}
      {isElsewhere && <BankOfBeneficiary bank={textoIdentificadorBanco} onPress={onSearchBank} />}
      {kind === TO_BRAZIL ? (
        <BrazilAccountFields beneficiary={beneficiary} onChange={onChange} />
      ) : (
        <TextField
          name="textoContaBeneficiario"
          label={rotulos.account}
          keyboard="capitals"
          maxLength={34}
          value={textoContaBeneficiario}
          customValidation={required}
          onChangeText={(text) => onChange({ textoContaBeneficiario: text })}
        />
      )}
      <TextField
        name="nomeBeneficiario"
        label={rotulos.nomeBeneficiario}
        maxLength={60}
        value={nomeBeneficiario}
        customValidation={required}
        onChangeText={(text) => onChange({ nomeBeneficiario: text })}
      />
      {isElsewhere && <CountryField country={textoSiglaPais} onChange={(country) => onChange({ textoSiglaPais: country })} />}
    </>
  );
}
