/*
 * Shows the data from the form once more and saves them after the customer has signed. The
 * declaration arrives as a route parameter with the employer's number still formatted for display,
 * so it is reduced to digits before it is sent. After a successful save, the summary takes this
 * screen's place and receives the bank's answer.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais, isYes, onlyDigits } from '@/core/text';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { employerTypeOf, labelsOf, writeEmployerDocument } from './employer';
import { type Declaration, saveDeclaration } from './operations';

export default function ICVMConfirmation({ navigation, route }: ScreenProps<{ declaration: Declaration }>) {
  const { declaration } = route.params;
  const labels = labelsOf(KovUser.isPJ());
  const employer = employerTypeOf(declaration);
  const identificador = onlyDigits(declaration.empregador?.identificador);

  async function confirm() {
    // Turns "01.234.567 / 0001-95" into "01234567000195" and sends only the two fields that the
    // bank knows. Without a known employer type, as for companies, `empregador` is undefined.
    const sent = { ...declaration, empregador: employer && { tipo: employer.codigo, identificador } };
    const done = await sign({
      title: 'Atualizar cadastro',
      send: (password) => saveDeclaration(sent, password),
      // The same data can be saved again.
      repeatable: true,
    });
    // Without a result the customer stays here and can confirm again with the same data. Replacing
    // the screen keeps a finished confirmation out of the way back.
    if (done) navigation.replace('ICVMSummary', done.answer);
  }

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Confirmar dados" onPress={() => void confirm()} />}>
      <Title>Confira seus dados</Title>
      <Details
        details={[
          { label: labels.occupation, value: declaration.textoOcupacao },
          { label: labels.income, value: inReais(declaration.valorRendaMensal) },
          { label: labels.wealth, value: inReais(declaration.valorPatrimonio) },
          ...fact('Empregador', employer?.label),
          ...fact(employer?.document?.toUpperCase() ?? '', writeEmployerDocument(declaration)),
          { label: 'Exposição política', value: isYes(declaration.indicadorPessoaPoliticamenteExposta) ? 'Sim' : 'Não' },
        ]}
      />
      <Note>Ao confirmar, você declara que os dados são verdadeiros e que avisará o banco quando mudarem.</Note>
    </ScreenContainer>
  );
}
