/*
 * Collects the details of a slip and its payer as the first step of `billFlow`. Texts and the due
 * date are kept in local state while the customer types, whereas the amount stays in its own field
 * and arrives when the form is submitted. Submitting puts both together in the draft, along with
 * instructions adapted to the chosen due date.
 */
import { useState } from 'react';
import { type Cents, Money } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { type BillParams, billFlow, instructionsFor, newBill } from './bills';

/** Details of a new slip and its payer. */
export default function BillEmission(props: FlowProps<BillParams>) {
  const { draft, next } = useFlow(billFlow, props, newBill);
  // The draft only supplies the starting values. Later changes to it don't overwrite what is being
  // typed.
  const [typed, setTyped] = useState(draft.dadosBoleto);
  // Builds on the previous state, so two changes in quick succession don't lose each other.
  const set = (name: keyof typeof typed) => (text: string) => setTyped((before) => ({ ...before, [name]: text }));
  // `valor` is excluded because it is a number, not text, and has a field of its own.
  const field = (name: Exclude<keyof typeof typed, 'valor'>) => ({ name, value: typed[name], onChangeText: set(name) });
  // The field works in cents and the draft in reais, so 12345 is stored as 123.45.
  // `instructionsFor` needs the draft from before this step, because it measures the fine's delay
  // from the old due date.
  const goOn = (valor: Cents) =>
    void next({
      dadosBoleto: { ...typed, valor: Money.reais(valor) },
      instructions: instructionsFor(typed.dataVencimento, draft),
    });
  return (
    <Page title="Emitir boleto" next={{ label: NEXT }}>
      <ScreenForm onSubmit={(_, { valor }) => goOn(valor)}>
        <AmountField
          name="valor"
          accessibilityLabel="Valor do boleto"
          initialValue={Money.cents(typed.valor)}
          check={(cents) => (cents > 0 ? undefined : 'Informe o valor do boleto')}
        />
        <TextField {...field('descricaoDocumento')} required label="Descrição" maxLength={60} />
        <DayField
          name="dataVencimento"
          required
          label="Vencimento"
          first={bankDay()}
          value={typed.dataVencimento}
          onChange={set('dataVencimento')}
        />
        <TextField
          {...field('seuNumero')}
          label="Seu número (opcional)"
          hint="Para seu controle, como o número de um pedido"
          maxLength={15}
        />
        <SectionHeading>Pagador</SectionHeading>
        <TextField {...field('documentoPagador')} required label="CPF ou CNPJ" type="cpfCnpj" />
        <TextField {...field('nomePagador')} required label="Nome" maxLength={60} />
      </ScreenForm>
    </Page>
  );
}
