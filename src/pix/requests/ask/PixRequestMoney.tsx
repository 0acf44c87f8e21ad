/*
 * Shows the adults whom a young customer can ask for money and leads on to the screen for the
 * amount. The gate passes the customer's keys to its child function, and the first of them becomes
 * the key that receives the money. Loaded then waits for the list of adults and hands it to
 * Options. A tap sends the chosen adult and that key together as Parties, which the next screen
 * needs to create the charge.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { OwnKeyGate } from '../../keys';
import { listResponsibles, type Responsible } from '../operations';
import { nameOf, type Parties } from './request';

/** Lets young customers ask an adult for money. They only have one account, so any of their keys can be used. */
export default function PixRequestMoney({ navigation }: ScreenProps) {
  // Hooks have to run in every render, so the list is requested here and not in the gate's child
  // function, which is a plain callback.
  const responsibles = useAnswer(listResponsibles);
  return (
    <ScreenContainer header="Pedir dinheiro">
      <OwnKeyGate purpose="requestMoney" navigation={navigation}>
        {([{ identificadorBacen: key }]) => (
          <Loaded query={responsibles}>{(all) => <Options responsibles={all} ownKey={key} navigation={navigation} />}</Loaded>
        )}
      </OwnKeyGate>
    </ScreenContainer>
  );
}

function Options({ responsibles, ownKey, navigation }: { responsibles: Responsible[]; ownKey: string; navigation: Navigation }) {
  // An answer without listaResponsavel also ends up here, because listResponsibles reads it as an
  // empty list.
  if (responsibles.length === 0) {
    return (
      <Message
        iconName="ui-user"
        title="Não encontramos um responsável pela sua conta"
        text="Os pedidos de dinheiro vão para quem é responsável por uma conta jovem."
      />
    );
  }
  // The link to earlier requests comes after the early return, so a customer without a responsible
  // adult doesn't get it.
  return (
    <>
      <Title size="large">Para quem você quer pedir?</Title>
      <CardRows>
        {responsibles.map((responsible) => (
          <NavigationLine
            key={responsible.codigoClienteVinculo}
            prefixIconProps={{ name: 'ui-user' }}
            label={nameOf(responsible)}
            description="Responsável pela sua conta"
            onPress={() => navigation.navigate('PixRequestMoneyValue', { responsible, key: ownKey } satisfies Parties)}
          />
        ))}
      </CardRows>
      <CardRows>
        <NavigationLine
          prefixIconProps={{ name: 'banking-bill-receive' }}
          label="Cobranças"
          description="Seus pedidos e o que já foi pago"
          onPress={() => navigation.navigate('PixTransactionsRequest')}
        />
      </CardRows>
    </>
  );
}
