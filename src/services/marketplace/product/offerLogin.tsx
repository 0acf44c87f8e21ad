/*
 * Opens a bottom sheet with two ways to go on for visitors who want to buy: logging in, which
 * leads back to the product, or opening an account. Both buttons go through closing, so the sheet
 * is closed before the next step starts.
 */
import { BASE_BUNDLE } from '@/core/bundles';
import { type Navigation, type ParamsOf, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { showAsCustomer } from '../shared/ways';

/** Everyone can see products and delivery costs. To buy, visitors log in, and then return to the same product. */
export function offerLogin(product: ParamsOf<'E2EProductDetailScreen'>, navigation: Navigation) {
  // A copy of the screen's record with the base bundle as its target, as the product may be shown
  // in a different bundle.
  const newAccount = { ...screenRecord('NewAccountChooseType'), targetBundle: BASE_BUNDLE };
  // Uses close, which is assigned further down. The inner function runs on a press, when
  // openBottomSheet has long returned; calling it earlier would throw.
  const closing = (then: () => void) => () => {
    close();
    then();
  };
  const close = openBottomSheet({
    title: 'Para comprar, entre na sua conta',
    paragraph: 'Se você ainda não é cliente, abra uma conta pelo celular.',
    buttonGroupProps: {
      children: [
        <Button
          key="add"
          id="add-account"
          label="Entrar na minha conta"
          onPress={closing(() => showAsCustomer(navigation, 'E2EProductDetailScreen', product))}
        />,
        <Button
          key="create"
          id="create-account"
          label="Abrir uma conta"
          kind="secondary"
          onPress={closing(() => void open(newAccount, navigation))}
        />,
      ],
    },
  });
}
