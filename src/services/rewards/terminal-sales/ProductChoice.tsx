/*
 * Lets the customer pick one model from a list of products, whether for sale or for rent, and
 * stores it in the draft. The callers turn their own kind of offer into the same shape of code,
 * name and price, so this page needs no knowledge of the deal. An empty list replaces the form
 * with a message and drops the title and button.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { writeCost } from '@/journeys/movement/cost';
import { Message } from '@/journeys/pages/Message';
import { type TerminalDraft, terminalFlow } from './flow';
import { TerminalStep } from './TerminalStep';

interface Props extends FlowProps {
  title: string;
  /**
   * The codes must be unique within the list, since a choice is looked up by its code and the
   * first match wins.
   */
  products: NonNullable<TerminalDraft['product']>[];
}

export function ProductChoice({ title, products, ...props }: Props) {
  // Codes are numbers but the radio buttons work with strings, so they are converted both ways:
  // code 2 gets the id '2', and picking '2' finds the product whose String(code) is '2'.
  const { draft, change, next } = useFlow(terminalFlow, props);
  return (
    <TerminalStep
      // Take the product from the current list, because its price may have changed.
      onSubmit={({ product }) => void next({ product: products.find(({ code }) => String(code) === product) })}
      toPage={4}
      title={products.length > 0 ? title : undefined}
      footer={products.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {products.length > 0 ? (
        <RadioButtonGroup
          name="product"
          label="Modelos"
          required
          options={products.map(({ code, name, price }) => ({ id: String(code), label: name, value: writeCost(price) }))}
          selectedId={draft.product && String(draft.product.code)}
          onSelect={(id) => change({ product: products.find(({ code }) => String(code) === id) })}
        />
      ) : (
        <Message
          iconName="fin-kov-store"
          title="Nenhuma oferta agora"
          text="Volte e escolha outra forma, ou tente de novo amanhã."
          action={{ label: 'Escolher outra forma' }}
        />
      )}
    </TerminalStep>
  );
}
