/*
 * Lets customers correct their investor data, starting from what the bank already knows. The
 * loaded declaration only provides the initial values: from then on the form keeps its own copy,
 * which goes to the confirmation screen on submit. Nothing is saved here. Companies get other
 * labels and no employer fields, and a line below the form leads to the remaining registration
 * data.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { EMPLOYER_TYPES, employerTypeOf, labelsOf, withEmployerType, writeEmployerDocument } from './employer';
import { type Declaration, findDeclaration } from './operations';

export default function ICVMDetail({ navigation }: ScreenProps) {
  // The answer may be an empty object for a first declaration, which still counts as data and
  // shows an empty form. If loading fails there is no data, and so no button to continue with.
  const query = useAnswer(findDeclaration);
  return (
    <ScreenContainer
      header="Cadastro de investidor"
      footer={query.data && <Button label="Continuar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(known) => (
          <>
            <Paragraph>Quem investe precisa manter estes dados em dia. Corrija o que mudou.</Paragraph>
            <Fields known={known} onDone={(declaration) => navigation.push('ICVMConfirmation', { declaration })} />
            <CardRows>
              <NavigationLine
                label={KovUser.isPJ() ? 'Endereços, telefones e sócios' : 'Endereços, telefones e e-mails'}
                prefixIconProps={{ name: 'ui-register' }}
                onPress={() => navigation.push(KovUser.isPJ() ? 'RegistrationHomeScreen' : 'ProfileMenu')}
              />
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * `known` may lack any field, while `onDone` promises a complete declaration. The required fields
 * bridge that gap, so a new mandatory field needs either `required` or a default value in the
 * state below.
 */
function Fields({ known, onDone }: { known: Partial<Declaration>; onDone(data: Declaration): void }) {
  // The order of the spreads matters: "N" is only a default, which a known value replaces, and the
  // employer comes last so that its number appears formatted, for example "01.234.567 / 0001-95".
  // Being initial state, this is read once, and later changes to `known` don't overwrite what the
  // customer has typed.
  const [data, setData] = useState<Partial<Declaration>>({
    indicadorPessoaPoliticamenteExposta: 'N',
    ...known,
    empregador: known.empregador && { ...known.empregador, identificador: writeEmployerDocument(known) },
  });
  // Merges into the latest state, so two changes in quick succession don't undo each other. The
  // merge is shallow: whoever changes `empregador` has to pass both its type and its number.
  const change = (next: Partial<Declaration>) => setData((former) => ({ ...former, ...next }));
  const isCompany = KovUser.isPJ();
  const labels = labelsOf(isCompany);
  // Follows the selected type on each render. Types "1" to "4" show a field for a CNPJ or CPF,
  // while "5" and "6" show none. Since the type's code is the field's key, another type mounts a
  // new field instead of reusing the old one, and `withEmployerType` has emptied the number by
  // then.
  const employer = employerTypeOf(data);
  return (
    // The form is only submitted once everything is filled in.
    <ScreenForm onSubmit={() => onDone(data as Declaration)}>
      <TextField
        name="textoOcupacao"
        label={labels.occupation}
        required
        maxLength={60}
        value={data.textoOcupacao ?? ''}
        onChangeText={(textoOcupacao) => change({ textoOcupacao })}
      />
      <MoneyField
        name="valorRendaMensal"
        label={labels.income}
        required
        value={data.valorRendaMensal}
        onChange={({ value }) => change({ valorRendaMensal: value })}
      />
      <MoneyField
        name="valorPatrimonio"
        label={labels.wealth}
        required
        value={data.valorPatrimonio}
        onChange={({ value }) => change({ valorPatrimonio: value })}
      />
      {!isCompany && (
        <SelectField
          name="tipo"
          label="Empregador"
          required
          optionsList={EMPLOYER_TYPES.map(({ codigo, label }) => ({ id: codigo, label }))}
          value={data.empregador?.tipo}
          onSelect={(tipo) => setData((former) => withEmployerType(former, tipo))}
        />
      )}
      {employer?.document && (
        <TextField
          key={employer.codigo}
          name="identificador"
          label={`${employer.document.toUpperCase()} do empregador`}
          type={employer.document}
          required
          value={data.empregador?.identificador ?? ''}
          onChangeText={(identificador) => change({ empregador: { tipo: employer.codigo, identificador } })}
        />
      )}
      <Switch
        label={isCompany ? 'Há sócio politicamente exposto' : 'Sou pessoa politicamente exposta'}
        description="Quem teve cargo público relevante nos últimos cinco anos, ou é da família de quem teve."
        value={isYes(data.indicadorPessoaPoliticamenteExposta)}
        onValueChange={(isOn) => change({ indicadorPessoaPoliticamenteExposta: isOn ? 'S' : 'N' })}
      />
    </ScreenForm>
  );
}
