import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatPhone } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { placeOf, streetOf } from '@/journeys/address/delivery';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { FormPage } from '../pages/FormPage';
import { loadRegistrationData } from './register';

/** The contact details of the card's holder. */
export default function MyRegister({ navigation }: ScreenProps) {
  const query = useAnswer(loadRegistrationData);
  return (
    <FormPage
      title="Meu cadastro"
      action="Adicionar e-mail"
      onSubmit={!query.isLoading && (() => navigation.navigate('EmailRegister'))}
    >
      <Loaded query={query}>
        {({ addresses, phones, emails }) => (
          <>
            <CardRows
              title="E-mails"
              empty={{
                iconName: 'ui-mail',
                title: 'Você ainda não tem e-mail cadastrado',
                text: 'Adicione um para receber avisos do seu cartão.',
              }}
            >
              {emails.map((email) => (
                <NavigationLine
                  key={email.codigoSequencia}
                  label={email.textoEmail}
                  description={email.preferencial ? 'Principal' : undefined}
                  prefixIconProps={{ name: 'ui-mail' }}
                  onPress={() => navigation.navigate('EmailRegister', { email })}
                />
              ))}
            </CardRows>
            {!(phones && addresses) && <NotLoaded what="todos os seus contatos" />}
            <CardRows title="Telefones">
              {(phones ?? []).map(({ numeroTelefone }) => (
                <SimpleLine key={numeroTelefone} label={formatPhone(numeroTelefone)} prefixIconProps={{ name: 'ui-phone' }} />
              ))}
            </CardRows>
            <CardRows title="Endereços">
              {(addresses ?? []).map((address) => (
                <SimpleLine
                  key={address.codigoSequencialEndereco}
                  label={streetOf(address)}
                  description={placeOf(address)}
                  prefixIconProps={{ name: 'ui-location' }}
                />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </FormPage>
  );
}
