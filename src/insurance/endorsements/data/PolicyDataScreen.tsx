import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { entryOf, recordsOf } from '@/templates';
import type { EndorsementProps } from '../EndorsementMenuScreen';
import { dataVersionOf } from '../versions';
import { LISTS } from './contact-data';
import { fetchRegistrationData, type PolicyPayment } from './operations';
import { paymentMethodLabel } from './payment-methods';

/** The contact details for a policy, which can be changed one by one. */
export default function PolicyDataScreen({ navigation, route }: EndorsementProps) {
  const { proposalId, product } = route.params;
  const query = useAnswer(fetchRegistrationData, { proposalId, product, version: dataVersionOf(product) });
  return (
    <ScreenContainer header={<NavbarHeader title="Dados cadastrais" />}>
      <Loaded query={query} shapes={3}>
        {({ listas, pagamento }) => (
          <>
            {recordsOf(listas).map(({ tipo, titulo, itens }) => {
              const rules = entryOf(LISTS, tipo);
              return (
                rules && (
                  <CardRows key={tipo} title={titulo}>
                    {itens.map((contact) => (
                      <NavigationLine
                        key={contact.id}
                        chevron
                        {...rules.write(contact)}
                        onPress={() => navigation.navigate('PolicyContactScreen', { proposalId, product, type: tipo, contact })}
                      />
                    ))}
                  </CardRows>
                )
              );
            })}
            {pagamento && <Payment {...pagamento} />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/** Only accounts and cards have a label. For other payment methods, such as slips, the description says everything. */
function Payment({ codigoFormaPagamento, descricao }: PolicyPayment) {
  const label = paymentMethodLabel(codigoFormaPagamento);
  return (
    <CardRows title="Pagamento">
      <SimpleLine label={label || descricao} value={label && descricao} />
    </CardRows>
  );
}
