/*
 * Lets customers change their own part of the personal data. The form starts from the loaded data,
 * keeps the edits in local state and hands them over on submit. Saving asks for a signature, sends
 * the data, and then renews the name by which the app greets the customer before it leaves the
 * screen.
 */
import { useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { changePersonalData, findPersonalData, type OwnData, type PersonalData } from './operations';

/**
 * The save button appears only once there is data, since before that there are no fields to
 * submit.
 */
export default function PersonalDataForm({ navigation }: ScreenProps) {
  const query = useAnswer(findPersonalData);

  async function save(data: OwnData) {
    // The password comes from sign, so nothing is sent before the customer has given it.
    const send = (password: string) => changePersonalData(data, password);
    // The same data can be saved again.
    const done = await sign({ title: 'Atualizar dados pessoais', send, repeatable: true });
    // Without a completed signature the form stays open with what was typed.
    if (!done) return;
    // An emptied social name is '', which || skips, so the greeting returns to the customer's full
    // name.
    await greetBy(data.nomeSocial || query.data?.nomeCliente);
    navigation.goBack();
    showToast({ message: 'Dados atualizados' });
  }

  return (
    <ScreenContainer
      header="Atualizar dados"
      footer={query.data && <Button label="Salvar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>{(data) => <Fields known={data} onSave={save} />}</Loaded>
    </ScreenContainer>
  );
}

/** From now on the home and the login greet the customer by this name, whichever of their accounts they use. */
async function greetBy(nickname?: string) {
  // Without a customer or a name the former greeting stays.
  const { currentClient: client } = KovUser;
  if (!client || !nickname) return;
  // The records must carry the name before they are stored and before the event tells listeners to
  // read them again.
  for (const record of [client, ...client.accounts]) record.nickname = nickname;
  await accounts.updateCurrentClient();
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO);
}

function Fields({ known, onSave }: { known: PersonalData; onSave(data: OwnData): void }) {
  const { nomeSocial, codigoEstadoCivil, textoProfissao, valorRendaMensal, listaEstadoCivil = [] } = known;
  // Read only when the fields first appear; later changes to known don't overwrite what the
  // customer has typed.
  const [data, setData] = useState<OwnData>({ nomeSocial, codigoEstadoCivil, textoProfissao, valorRendaMensal });
  // Merges into the latest state, so two changes in quick succession both survive.
  const change = (next: Partial<OwnData>) => setData((former) => ({ ...former, ...next }));
  return (
    <ScreenForm onSubmit={() => onSave(data)}>
      <TextField
        name="nomeSocial"
        label="Nome social (opcional)"
        maxLength={60}
        value={data.nomeSocial}
        onChangeText={(text) => change({ nomeSocial: text })}
      />
      <SelectField
        name="codigoEstadoCivil"
        label="Estado civil"
        required
        optionsList={listaEstadoCivil.map(({ codigo, texto }) => ({ id: String(codigo), label: texto }))}
        value={data.codigoEstadoCivil}
        onSelect={(id) => change({ codigoEstadoCivil: Number(id) })}
      />
      <TextField
        name="textoProfissao"
        label="Profissão"
        required
        maxLength={60}
        value={data.textoProfissao}
        onChangeText={(text) => change({ textoProfissao: text })}
      />
      <MoneyField
        name="valorRendaMensal"
        label="Renda mensal"
        required
        value={data.valorRendaMensal}
        onChange={({ value }) => change({ valorRendaMensal: value })}
      />
    </ScreenForm>
  );
}
