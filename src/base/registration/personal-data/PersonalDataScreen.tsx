/*
 * Shows the personal data in two groups: first the identity, which can only be read here, then the
 * data that customers can change in the form behind the button. Missing values of the second group
 * are shown as not informed, so customers see what they could still fill in.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatCpf, inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { findPersonalData } from './operations';

/**
 * The button waits for the data, like the details themselves.
 */
export default function PersonalDataScreen({ navigation }: ScreenProps) {
  const query = useAnswer(findPersonalData);
  return (
    <ScreenContainer
      header="Dados pessoais"
      footer={
        query.data && <Button label="Atualizar dados" onPress={() => navigation.navigate('RegistrationPersonalDataForm')} />
      }
    >
      <Loaded query={query}>
        {(data) => {
          // The bank sends a code and the list of its names: code 2 with the entry { codigo: 2,
          // texto: 'Casado(a)' } shows "Casado(a)". Without a match the text below steps in.
          const status = data.listaEstadoCivil?.find(({ codigo }) => codigo === data.codigoEstadoCivil)?.texto;
          // An income of 0 isn't formatted and is shown as not informed.
          const income = data.valorRendaMensal && inReais(data.valorRendaMensal);
          return (
            <>
              <Details
                details={[
                  { label: 'Nome', value: data.nomeCliente },
                  { label: 'CPF', value: formatCpf(data.cpf) },
                  ...fact('Nascimento', withSlashes(data.dataNascimento)),
                  ...fact('Nome da mãe', data.nomeMae),
                ]}
              />
              <Details
                details={[
                  { label: 'Nome social', value: data.nomeSocial || 'Não informado' },
                  { label: 'Estado civil', value: status ?? 'Não informado' },
                  { label: 'Profissão', value: data.textoProfissao || 'Não informada' },
                  { label: 'Renda mensal', value: income || 'Não informada' },
                ]}
              />
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
