/*
 * Asks who sells the goods and puts the seller into the draft, once as fields for the back end and
 * once as a fact to show to the customer.
 */
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { FlowProps } from '@/journeys/flow/flow';
import { adding } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import { CreditPage } from '../shared/CreditPage';

export default function Seller(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  // The keys are the `name` props of the two fields below and must change together with them.
  function submit({ name, document }: Record<string, string>) {
    // The document is sent without punctuation: 11.222.333/0001-81 becomes 11222333000181.
    const fields = { nomeVendedor: name.trim(), numeroDocumentoVendedor: onlyDigits(document) };
    // Only the name becomes a fact; the document number goes into the fields alone.
    void next(adding(draft, 'seller', { fields, facts: [{ label: 'Vendedor', value: fields.nomeVendedor }] }));
  }
  return (
    <CreditPage
      {...page}
      onSubmit={submit}
      progress={25}
      title="De quem você vai comprar?"
      text="O dinheiro vai direto para o vendedor. Copie os dados do orçamento ou da nota fiscal."
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <TextField required name="name" label="Nome do vendedor" />
      <TextField required name="document" label="CPF ou CNPJ" type="cpfCnpj" />
    </CreditPage>
  );
}
