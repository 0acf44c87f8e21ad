import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { paymentMethodLabel } from '../../kit/payment-methods';
import type { EndorsementProps } from '../EndorsementMenuScreen';
import { dataVersionOf } from '../versions';
import { listsIn } from './contact-data';
import { fetchRegistrationData, type PolicyPayment } from './operations';

/** The contact details for a policy, which can be changed one by one. */
export default function PolicyDataScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const query = useAnswer(fetchRegistrationData, { proposalId, product, version: dataVersionOf(product) });
  return (
    <ScreenContainer header={<NavbarHeader title="Dados cadastrais" />}>
      <Loaded query={query} shapes={3}>
        {({ listas, pagamento }) => {
          const lists = listsIn(listas);
          return (
            <>
              {lists.map(({ tipo, titulo, contacts }) => (
                <CardRows key={tipo} title={titulo} empty="left out">
                  {contacts.map(({ contact, written }) => (
                    <NavigationLine
                      key={contact.id}
                      chevron
                      {...written}
                      onPress={() => navigation.navigate('PolicyContactScreen', { proposalId, product, type: tipo, contact })}
                    />
                  ))}
                </CardRows>
              ))}
              {lists.length === 0 && <Message iconName="ui-user" title="Este seguro não tem contatos" />}
              {pagamento && <Payment {...pagamento} />}
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}

/** Only accounts and cards have a label. For other payment methods, such as slips, the description says everything. */
function Payment({ codigoFormaPagamento, descricao }: PolicyPayment) {
  const label = paymentMethodLabel(codigoFormaPagamento);
  return (
    <CardRows title="Pagamento">
      {(label || descricao) && <SimpleLine label={label || descricao} value={label && descricao} />}
    </CardRows>
  );
}
