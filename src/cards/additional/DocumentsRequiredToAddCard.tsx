/*
 * Collects the name, CPF and birth date of the person who gets the card and has the bank check
 * them. The three fields share one state object. The answer of `checkBearer` also brings the
 * possible delivery addresses, which travel in the draft to the address step, so that one needs no
 * request of its own.
 */
import { useState } from 'react';
import { onlyDigits } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { deliveriesOf, mainDelivery } from '@/journeys/address/delivery';
import { futureError } from '@/journeys/day/futureError';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { FormPage } from '../pages/FormPage';
import { type Card, type CardParamsGiven, cardParamsIn, useCard, WithCard } from '../store';
import { additionalFlow } from './flow';
import { checkBearer } from './operations';

/** First step: who will use the additional card. */
export default function DocumentsRequiredToAddCard(props: FlowProps<CardParamsGiven>) {
  const { draft, next } = useFlow(additionalFlow, props, cardParamsIn);
  const card = useCard(draft);
  const [typed, setTyped] = useState({ nome: '', cpf: '', dataNascimento: '' });
  // Ties a field to the entry of `typed` that has the same name, so a name must be a key of that
  // object.
  const field = (name: keyof typeof typed) => ({
    name,
    required: true,
    value: typed[name],
    // Builds on the former state, so that changes to two fields before the next render don't undo
    // each other.
    onChangeText: (text: string) => setTyped((former) => ({ ...former, [name]: text })),
  });

  async function goOn({ numeroContaCartao }: Card) {
    // The cleaned values must follow the spread to replace the typed ones: "123.456.789-01" goes
    // out as "12345678901".
    const user = { ...typed, nome: typed.nome.trim(), cpf: onlyDigits(typed.cpf) };
    const answer = await run(() => checkBearer({ numeroContaCartao, ...user }));
    // If the check gave no answer, the draft stays unchanged and the flow doesn't move on.
    if (!answer) return;
    const addresses = deliveriesOf(answer.enderecos ?? []);
    // Chooses the main address in advance, so the address step can be confirmed as it stands.
    await next({ user, addresses, address: mainDelivery(addresses) });
  }

  return (
    <FormPage title="Cartão adicional" onSubmit={card && (() => goOn(card))}>
      <WithCard params={draft}>
        {() => (
          <>
            <Title>Para quem é o cartão?</Title>
            <Paragraph>Digite os dados como estão no documento da pessoa.</Paragraph>
            <TextField {...field('nome')} label="Nome completo" />
            <TextField {...field('cpf')} label="CPF" type="cpf" />
            <TextField {...field('dataNascimento')} label="Data de nascimento" type="date" customValidation={futureError} />
          </>
        )}
      </WithCard>
    </FormPage>
  );
}
