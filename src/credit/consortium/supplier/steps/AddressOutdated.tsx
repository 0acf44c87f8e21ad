/*
 * Stops the journey at an address that needs updating and offers two ways on. One button opens the
 * customer's registered addresses through plain navigation, outside the steps of this flow, and
 * the other goes back to the address step with goTo. Nothing here changes the draft, so the
 * earlier answers stay as they are.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Message } from '@/journeys/pages/Message';
import { CreditPage } from '../../../shared/CreditPage';
import { supplierFlow } from '../flow';

/** Shown if the bank can't use the chosen address until it is updated. */
export default function CreditLetterAddressOutdated(props: FlowProps) {
  const { draft, goTo } = useFlow(supplierFlow, props);
  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      footer={
        <>
          <Button label="Atualizar endereço" onPress={() => props.navigation.navigate('RegistrationAddresses')} />
          <Button label="Escolher endereço" kind="secondary" onPress={() => goTo('CreditLetterAddressSelection')} />
        </>
      }
    >
      <Message
        iconName="ui-location"
        title="Este endereço precisa ser atualizado"
        text="Confirme-o em Meu cadastro e volte para continuar, ou escolha outro. O que você já preencheu fica guardado."
      />
    </CreditPage>
  );
}
