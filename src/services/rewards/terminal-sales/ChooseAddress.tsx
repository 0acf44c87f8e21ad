/*
 * Shows the step in which a delivery address is chosen, and decides where the flow goes from
 * there. The address is kept in the flow's draft. For a rented terminal, offers are loaded and
 * ordered before the next screen opens with them; otherwise the flow simply moves on.
 */
import { currentLogin } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { alertError } from '@/journeys/task/run';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { terminalFlow } from './flow';
import { orderRentOffers } from './offers';
import { listRentOffers } from './operations';
import { TerminalStep } from './TerminalStep';

/** The customer chooses the delivery address for the terminal. */
export default function ChooseAddress(props: FlowProps) {
  const { draft, change, next, show } = useFlow(terminalFlow, props);
  const { addresses = [], selectedAddress, valueGetMachine, rentLinkProps } = draft;

  async function orderRentOffersAndOpen() {
    // Taken before the request, so that the catch below can tell whether this same login has ended
    // meanwhile.
    const login = currentLogin();
    KovReinforcementAnimation.show('Procurando ofertas');
    try {
      const { listRentTaxMachine = [] } = await listRentOffers({ codigoFaixaVendas: rentLinkProps?.codigoFaixaVendas ?? '' });
      const integrationTernioProps = {
        rentLinkProps,
        valueGetMachine,
        selectedAddress,
        listRentTaxMachine: orderRentOffers(listRentTaxMachine),
      };
      // Opened while the animation still covers the page, which is only hidden afterwards.
      show('SelectOptionForRent', { integrationTernioProps });
      KovReinforcementAnimation.hide(true);
    } catch (error) {
      // An error that arrives after the login has ended is not shown.
      if (login.isOver) return;
      // The alert is passed to hide as a callback instead of being opened beside the animation.
      KovReinforcementAnimation.hide(false, () => alertError(error as Error));
    }
  }

  const goOn = () => void (valueGetMachine === 'rent' ? orderRentOffersAndOpen() : next());
  return (
    <TerminalStep
      onSubmit={goOn}
      toPage={3}
      title={addresses.length > 0 ? 'Para onde enviamos?' : undefined}
      footer={addresses.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <DeliveryChoice
        empty={<NoAddress what="a maquininha" />}
        deliveries={addresses}
        value={selectedAddress}
        onChange={(address) => change({ selectedAddress: address })}
      />
    </TerminalStep>
  );
}
