/*
 * Lets the customer check their registration data and correct part of it. Edits stay in local
 * state until the form is submitted, and then replace reRegistrationData in the draft. The draft's
 * currentContract isn't touched, because reregistrationOf compares the two to find the changes.
 */
import { useState } from 'react';
import { TextField } from '@/design-system/components/field/TextField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { PensionPage } from '../shared/PensionPage';
import { LABELS, lifeProofFlow } from './flow';

/**
 * Shown as plain details, so these can't be changed here.
 */
const GIVEN = ['nomeServidor', 'dataNascimento', 'codigoDocumentoIdentificadorServidor'] as const;
/**
 * The order here is the order of the fields on the screen.
 */
const EDITABLE = [
  'nomeMae',
  'textoEstadoCivil',
  'textoEnderecoEmail',
  'textoLogradouroEnderecoServidor',
  'textoComplementarEnderecoServidor',
] as const;

export default function LifeProofReview(props: FlowProps) {
  const { draft, next } = useFlow(lifeProofFlow, props);
  // Each edit must make a new object. At the start of the flow this is the same object as
  // currentContract, and writing into it would hide every change.
  const [data, setData] = useState(draft.reRegistrationData);
  return (
    <PensionPage title="Confira seus dados" next={{ label: 'Continuar' }}>
      <ScreenForm onSubmit={() => void next({ reRegistrationData: data })}>
        <Details details={GIVEN.flatMap((name) => fact(LABELS[name], data[name]))} />
        {EDITABLE.map((name) => (
          <TextField
            key={name}
            name={name}
            label={LABELS[name]}
            // What the institution doesn't have may stay blank: not everybody has an e-mail address.
            required={name !== 'textoComplementarEnderecoServidor' && draft.currentContract[name] !== ''}
            type={name === 'textoEnderecoEmail' ? 'email' : undefined}
            value={data[name]}
            onChangeText={(text) => setData((before) => ({ ...before, [name]: text }))}
          />
        ))}
      </ScreenForm>
    </PensionPage>
  );
}
