/*
 * Finds the person for an additional card by SSN or CPF and puts their id and name into the flow's
 * draft. Whether the draft has an id decides which button the footer shows: the search, or the one
 * that goes on to the next step. Any change to the document or its type drops the person again, so
 * both have to be searched anew.
 */
import { useState } from 'react';
import { onlyDigits } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { runAbroad } from '../../frame/failures';
import { useRotulos } from '../../frame/store';
import { findPerson } from './findPerson';
import { requestFlow } from './flow';

/** The person who will use the additional card. They must be known to the bank, and are found by their document. */
export default function DadosDependente(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { draft, change, next } = useFlow(requestFlow, props);
  const [typeSearch, setType] = useState('ssnNumber');
  // Holds digits only and at most 11 of them, which is the length of a CPF. An SSN has nine, so it
  // fits too.
  const [search, setSearch] = useState('');
  const [error, setError] = useState('');
  // A person who was found belongs to the number and type that were searched. If they stayed in
  // the draft after a change, the customer could go on with someone who doesn't match the document
  // on the screen.
  const forget = () => {
    setError('');
    change({ idDependente: undefined, nomeDependente: undefined });
  };

  async function find() {
    const found = await runAbroad(() => findPerson(search, typeSearch));
    // `findPerson` gives an empty object when nobody is found. That is still truthy, so the
    // missing `idCliente` is what tells "not found" from a call that gave no result, for which no
    // field error is set here.
    if (found?.idCliente) change({ idDependente: found.idCliente, nomeDependente: found.nomeCliente });
    else if (found) setError(rotulos.pessoaNaoEncontrada);
  }

  return (
    <AbroadScreen
      title={rotulos.dependente}
      onClose={() => navigation.navigate('Home')}
      footer={
        draft.idDependente ? (
          <Button key="next" label={rotulos.continuar} onPress={() => void next()} />
        ) : (
          <Button key="find" label={rotulos.buscar} disabled={!search} debounceTime={500} onPress={() => void find()} />
        )
      }
    >
      <RadioButtonGroup
        accessibilityLabel={rotulos.documento}
        options={[
          { id: 'ssnNumber', label: 'SSN' },
          { id: 'cpf', label: 'CPF' },
        ]}
        selectedId={typeSearch}
        onSelect={(chosen) => {
          setType(chosen);
          forget();
        }}
      />
      <FieldInput
        label={rotulos.documento}
        value={search}
        error={error}
        format={(text) => onlyDigits(text).slice(0, 11)}
        onChangeText={(text) => {
          setSearch(text);
          forget();
        }}
        inputProps={{ keyboardType: 'number-pad' }}
      />
      {draft.nomeDependente && <Details details={[{ label: rotulos.nomeBeneficiario, value: draft.nomeDependente }]} />}
    </AbroadScreen>
  );
}
