import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AddressFields, type AddressValues } from '@/journeys/address/AddressFields';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type Review, Step } from './address';
import { initialValues, kinds, RESIDENCE, readForm, sinceError } from './form';

interface Props {
  navigation: Navigation;
  /** An address that is changed comes whole, a new one perhaps with a postal code that was found elsewhere. */
  route: { params: Partial<Review> & { cepFormatado?: string } };
}

/** The postal code of an address, and what it doesn't tell. */
export default function CepSearchScreen({ navigation, route: { params } }: Props) {
  const { address, step = Step.ADD_ADDRESS, cepFormatado = params.CEP ?? undefined } = params;
  const [type, setType] = useState(address?.type.value ?? RESIDENCE);
  const [data, setData] = useState(address?.data?.replaceAll('.', '/') ?? '');
  const [correspondencia, setCorrespondencia] = useState(address?.correspondencia ?? false);

  function review(values: AddressValues) {
    const own = { type: kinds.find(({ value }) => value === Number(type)) ?? kinds[0], data, correspondencia };
    navigation.navigate('CardInfos', readForm(values, { ...address, ...own }, step));
  }

  return (
    <ScreenContainer
      header={<NavbarHeader title={step === Step.EDIT_ADDRESS ? 'Editar endereço' : 'Novo endereço'} />}
      footer={<Button label="Continuar" width="auto" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={(values) => review(values as AddressValues)}>
        <AddressFields key={cepFormatado} initial={initialValues(cepFormatado, address)} />
        <SelectField
          label="Tipo de endereço"
          optionsList={kinds.map(({ value, label }) => ({ id: String(value), label }))}
          value={type}
          onSelect={setType}
        />
        {Number(type) === RESIDENCE && (
          <TextField
            name="data"
            label="Resido nesse endereço desde"
            type="date"
            required
            value={data}
            onChangeText={setData}
            customValidation={sinceError}
          />
        )}
        <Switch label="Receber correspondência aqui" value={correspondencia} onValueChange={setCorrespondencia} />
      </ScreenForm>
    </ScreenContainer>
  );
}
