/*
 * Shows the finished draft for a last check, collects the pending authorisations and places the
 * order once the customer has signed it. The draft is turned into a movement, which supplies the
 * title for signing and the label of the button, and into a request body, which is sent with the
 * password. A signed order ends the flow on TerminalOrdered. A refusal goes to tellRefusal, which
 * may lead the customer out to the menu.
 */
import { goToHomeBottomTab } from '@/base';
import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { describeDelivery } from '@/journeys/address/delivery';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { writeCost } from '@/journeys/movement/cost';
import { actionOf } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { purchaseOf, terminalFlow } from './flow';
import { listOrders, orderTerminal } from './operations';
import { TerminalStep } from './TerminalStep';

/**
 * Compared with the errorCode of a refusal; a match sends the customer to the menu instead of
 * showing the ordinary alert.
 */
const NO_BIOMETRY = 'BIOMETRIA';
const MENU_TAB = 0;

/** Customers whose face hasn't been registered have to do that first, from the menu. */
function tellRefusal(refusal: KovError, navigation: Navigation) {
  // The refusal's own title and subject become the dialog's texts, so the bank's wording reaches
  // the customer.
  const { errorCode, title, subject } = refusal;
  if (errorCode !== NO_BIOMETRY) return alertError(refusal);
  const news = { title, text: subject, yes: 'Ok', isNotDismissable: true };
  // The answer is ignored: once the dialog resolves, the customer goes to the menu tab.
  void ask(news).then(() => goToHomeBottomTab(navigation, MENU_TAB));
}

export default function ConfirmTerminal(props: FlowProps) {
  const { draft, finish } = useFlow(terminalFlow, props);
  // The list of agreements defaults to empty, which hides the checkboxes. Otherwise their
  // validation reports an error until as many are checked as there are agreements, so 1 of 2 isn't
  // enough.
  const { valueGetMachine, product, contact, selectedAddress, listaTermo = [], rentLinkProps } = draft;
  // Has to come after useFlow, because React needs hooks to run in the same order on each render.
  // An incomplete draft draws nothing.
  if (!product || !contact || !selectedAddress) return null;
  const rents = valueGetMachine === 'rent';
  const movement = purchaseOf(draft);

  async function confirm() {
    // The check above doesn't narrow the types in here, because a function declaration is hoisted
    // and could be called earlier. Without this repetition the accesses below wouldn't compile.
    if (!product || !contact || !selectedAddress) return;
    // The product's code means a terminal or a rental offer depending on tipoPedido, so the two
    // must agree. All the listed agreements are sent as authorised, whichever boxes are ticked,
    // which relies on the validation of the checkboxes.
    const wanted = {
      tipoPedido: rents ? ('ALUGUEL' as const) : ('COMPRA' as const),
      codigoProduto: product.code,
      codigoFaixaVendas: rentLinkProps?.codigoFaixaVendas ?? '',
      codigoSequencialEndereco: selectedAddress.codigoSequencialEndereco ?? 0,
      textoEmail: contact.email,
      listaDiaContato: contact.days,
      textoHorarioContato: contact.hours,
      dataPrimeiroContato: contact.firstDay,
      listaTermoAutorizado: listaTermo.map(({ codigoTermo }) => codigoTermo),
    };
    const done = await sign({
      title: movement,
      text: product.name,
      leave: props.navigation.popToTop,
      // The password is passed next to the body because orderTerminal is a signed operation. The
      // spread after it describes how to find the new order in the list: by its number, among
      // orders whose product has the same name as the chosen one. That name must therefore stay
      // exactly as the bank sent it.
      send: (senhaConta) => orderTerminal(wanted, senhaConta),
      ...newIn(
        async () => (await listOrders()).listaPedido ?? [],
        ({ numeroPedido }) => numeroPedido,
        ({ textoProduto }) => textoProduto === product.name,
      ),
      tell: (refusal) => tellRefusal(refusal, props.navigation),
    });
    // Without a result the customer stays on this page with the draft intact.
    if (done) finish('TerminalOrdered', {}, { order: done.answer });
  }

  return (
    <TerminalStep
      onSubmit={() => void confirm()}
      toPage={5}
      title="Confira o pedido"
      footer={<Button label={actionOf(movement)} onPressFormBehavior="submit" />}
    >
      <Details
        details={[
          { label: 'Modelo', value: product.name },
          { label: rents ? 'Aluguel' : 'Preço', value: writeCost(product.price) },
          { label: 'Entrega', value: describeDelivery(selectedAddress) },
          { label: 'E-mail', value: contact.email },
        ]}
      />
      {listaTermo.length > 0 && (
        <CheckboxGroup
          name="agreements"
          label="Autorize para continuar"
          required
          options={listaTermo.map(({ textoTermo }, place) => ({ id: String(place), label: textoTermo }))}
          customValidation={(checked: Set<string>) =>
            checked?.size === listaTermo.length ? undefined : 'A Ternio precisa de todas as autorizações'
          }
        />
      )}
      <Note>{rents ? 'O aluguel sai da sua conta todo mês.' : 'O valor sai da sua conta agora.'}</Note>
    </TerminalStep>
  );
}
