/*
 * Collects an address for adding or editing and passes it to CardInfos for confirmation, without
 * saving anything itself. The postal code, street and place live in AddressFields and arrive when
 * the form is submitted. Type, property, date and mail are kept in this screen's state, as the
 * type decides whether property and date are asked. Companies and other customers differ in
 * defaults, texts and checks.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AddressFields, type AddressValues } from '@/journeys/address/AddressFields';
import { places } from '@/journeys/address/places';
import { ListField } from '@/journeys/asking/ListField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { futureError } from '@/journeys/day/futureError';
import { getErrorMessage, type Review, Step } from './address';
import { addressTypes, asksForProperty, BUSINESS, initialValues, missing, properties, RESIDENCE, readForm } from './form';

/** An existing address is complete. For a new one there may be a postal code that was found on another screen. */
type Props = ScreenProps<Partial<Review> & { cepFormatado?: string }>;

const placesWithAnyDistrict = places.map((list) =>
  list.name === 'bairro' ? { ...list, none: 'Todos', mayBeEmpty: false } : list,
);

/** The form for an address, starting with its postal code. */
export default function CepSearchScreen({ navigation, route: { params } }: Props) {
  // A postal code found on another screen comes before the one in the address. A null becomes
  // undefined here. The result is also the key of AddressFields, so another code mounts the fields
  // afresh with new initial values.
  const { address, step = Step.ADD_ADDRESS, cepFormatado = params.CEP ?? undefined } = params;
  const isCompany = KovUser.isPJ();
  // An existing address keeps its type. A new one starts as business for companies and as
  // residence for the others.
  const [type, setType] = useState(
    address?.type ?? (isCompany ? { value: BUSINESS, label: 'Comercial' } : { value: RESIDENCE, label: 'Residencial' }),
  );
  // Serves as the label of the date field and as the name in its error for a missing date.
  const since = isCompany ? 'Neste endereço desde' : 'Resido nesse endereço desde';
  const [imovel, setImovel] = useState(address?.imovel);
  // The address holds dots and the field shows slashes, so "01.02.2020" becomes "01/02/2020". The
  // empty string keeps the field controlled when there is no date yet.
  const [data, setData] = useState(address?.data?.replaceAll('.', '/') ?? '');
  const [correspondencia, setCorrespondencia] = useState(address?.correspondencia ?? false);

  function review(values: AddressValues) {
    // Spread after the address, so what the customer entered here replaces the former values,
    // while fields that the form doesn't show, such as the address's number at the bank, are
    // carried along. Property and date are included even if the type no longer asks for them.
    const own = { type, imovel, data, correspondencia };
    navigation.navigate('CardInfos', readForm(values, { ...address, ...own }, step));
  }

  // The button has no handler of its own. It submits the form, so review gets the values from
  // there.
  return (
    <ScreenContainer
      header={step === Step.EDIT_ADDRESS ? 'Editar endereço' : 'Novo endereço'}
      footer={<Button label="Continuar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={(values) => review(values as unknown as AddressValues)}>
        <AddressFields
          key={cepFormatado}
          lists={isCompany ? placesWithAnyDistrict : undefined}
          // For companies, the bank doesn't always say how long a postal code is valid.
          check={isCompany ? undefined : getErrorMessage}
          initial={initialValues(cepFormatado, address)}
        />
        <ListField
          name="type"
          label="Tipo de endereço"
          load={addressTypes}
          value={type.value}
          onOption={({ id, label }) => setType({ value: id, label })}
          customValidation={missing('Tipo de endereço')}
        />
        {asksForProperty(type.value) && (
          <>
            <ListField
              name="imovel"
              label="Imóvel"
              load={properties}
              value={imovel?.value}
              onOption={({ id, label }) => setImovel({ value: id, label })}
              customValidation={missing('Imóvel')}
            />
            <TextField
              name="data"
              label={since}
              type="date"
              value={data}
              onChangeText={setData}
              customValidation={(day) => missing(since)(day) ?? futureError(day)}
            />
          </>
        )}
        <Switch label="Receber correspondência aqui" value={correspondencia} onValueChange={setCorrespondencia} />
      </ScreenForm>
    </ScreenContainer>
  );
}
