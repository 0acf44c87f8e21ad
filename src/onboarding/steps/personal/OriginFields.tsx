import { useState } from 'react';
import { Switch } from '@/design-system/components/choice/Switch';
import { TextField } from '@/design-system/components/field/TextField';
import { ListField } from '@/journeys/asking/ListField';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { futureError } from '@/journeys/day/futureError';
import type { useDraft } from '../form/useDraft';
import { listCities, listUfs } from './operations';
import type { PersonalDraft } from './personal-data';

/** Date and place of birth, and the names of the parents. */
export function OriginFields({ draft, change, typed, chosen }: ReturnType<typeof useDraft<PersonalDraft>>) {
  const [noFather, setNoFather] = useState(false);
  const siglaUf = draft.ufNascimento;

  function turnNoFather(isOn: boolean) {
    setNoFather(isOn);
    change({ pai: '' });
  }

  return (
    <>
      <TextField {...typed('nascimento')} label="Data de nascimento" type="date" required customValidation={futureError} />
      <ListField
        {...chosen('ufNascimento')}
        label="UF de nascimento"
        required
        load={() => listUfs()}
        onSelect={(uf) => uf !== siglaUf && change({ ufNascimento: uf, cidade: '' })}
      />
      {siglaUf !== '' && (
        <ListField
          {...chosen('cidade')}
          label="Cidade de nascimento"
          optionsListTitle="Selecione a sua Cidade"
          searchHint="Pesquise sua cidade"
          required
          of={siglaUf}
          load={() => listCities({ siglaUf })}
        />
      )}
      <PersonNameField {...typed('mae')} label="Nome da mãe" />
      {!noFather && <PersonNameField {...typed('pai')} label="Nome do pai" />}
      <Switch label="Meu documento não tem o nome do pai" value={noFather} onValueChange={turnNoFather} />
    </>
  );
}
