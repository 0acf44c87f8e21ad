/*
 * Offers the bank's instalment plans for an invoice and contracts the chosen one. The plans arrive
 * with the navigation, so nothing is loaded when the screen opens. Choosing a plan changes only
 * its position in the list, from which the heading, the terms and the button follow. After the
 * customer signs with the card, the same screen turns into the result.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { countOf, inReais, writeDecimal } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { Details, fact } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { signWithCard } from '../../credential';
import { showCentre } from '../../delivery/tellOrdered';
import { type Bill, type BillKey, centsOf, InvoiceSituation, isLate, keyOfBill } from '../model';
import { finishInvoiceFlow } from '../model/finish';
import { newCharge } from '../model/newCharge';
import { nameInvoice } from './draft';
import { InvoiceAmount } from './InvoiceAmount';
import { LateNote } from './LateNote';
import { type Proposal, requestInvoiceInstallment } from './operations';
import { cardOf } from './pay';

/**
 * Carries what identifies the invoice, what the screen shows of it and the plans. The plans may be
 * an empty list, and the interest rate may be missing.
 */
interface Params extends BillKey, Pick<Bill, 'followsUnpaid'> {
  nomeModalidade: string;
  invoiceState: string;
  /** "DD/MM/YYYY" */
  due: string;
  proposals: Proposal[];
  percentualTaxaJurosAtualizacaoMonetaria?: number;
}

const planOf = ({ quantidadeParcelas, valorParcela }: Proposal) => `${quantidadeParcelas}x de ${inReais(valorParcela)}`;

/**
 * Describes the contract for both the submit button and the signature, so the two name the same
 * terms. The amount is a list with one entry in cents per instalment: three of 100 reais become
 * 10000, 10000, 10000.
 */
const instalmentsOf = ({ quantidadeParcelas, valorParcela }: Proposal, { nomeModalidade, due }: Params): Movement => ({
  does: 'spread over',
  amount: Array(quantidadeParcelas).fill(centsOf(valorParcela)),
  payee: nameInvoice(nomeModalidade, due),
});

/**
 * Finds the invoice's card, has the customer sign and sends the proposal. It resolves to true only
 * if signing gave a result; a card that can't be found or a signature without a result gives
 * false, and the form stays open.
 */
async function contract(proposal: Proposal, params: Params, leave: () => void): Promise<boolean> {
  const key = keyOfBill(params);
  // cardOf throws if the card isn't among the customer's cards. Inside run, that ends as an empty
  // result instead of an unhandled error.
  const card = await run(() => cardOf(key.numeroContaCartao));
  if (!card) return false;
  const done = await signWithCard(card, {
    title: instalmentsOf(proposal, params),
    leave,
    // The proposal goes back complete, together with the invoice's key, and the password is added
    // only at the moment of sending.
    send: (entradaValidacaoSenha6) => requestInvoiceInstallment({ ...proposal, ...key, entradaValidacaoSenha6 }),
    // That nothing is left to pay proves nothing, because somebody may have paid the invoice.
    ...newCharge(
      card,
      ({ valorTransacaoReal, quantidadeParcelaTransacao }) =>
        valorTransacaoReal === proposal.valorTotal && quantidadeParcelaTransacao === proposal.quantidadeParcelas,
      { indicadorEfetivacaoTransacao: 'S' },
    ),
  });
  return done !== undefined;
}

/** Splits the unpaid rest of a closed invoice into instalments on the next ones. */
export default function InvoiceInstallment({ navigation, route: { params } }: ScreenProps<Params>) {
  const { nomeModalidade, invoiceState, due, proposals, percentualTaxaJurosAtualizacaoMonetaria: rate } = params;
  // The position serves as the option's id, because two plans may have the same number of
  // instalments and differ only in their terms.
  const [place, setPlace] = useState(0);
  const [isDone, setDone] = useState(false);
  const header = 'Parcelar fatura';
  const chosen = proposals[place];
  // Covers an empty list of plans. It has to come after the useState calls, since React needs the
  // same hooks in the same order on each render.
  if (!chosen) {
    return (
      <ScreenContainer header={header}>
        <Message
          iconName="calendar-dollar"
          title="Não há parcelamento para esta fatura"
          text="Você pode pagar por débito em conta ou boleto."
        />
      </ScreenContainer>
    );
  }
  // Used by both the form and the result, so the customer sees the same terms before and after
  // signing. A rate of 0 is still shown; only a missing one is left out.
  const terms = [
    { label: 'Total a pagar', value: inReais(chosen.valorTotal) },
    ...fact('Juros', rate !== undefined && `${writeDecimal(rate)}% ao mês`),
    { label: 'Custo efetivo total', value: `${writeDecimal(chosen.percentualCetAnual)}% ao ano` },
  ];
  if (isDone) {
    // Lateness is judged by today, as the contract has no later day to choose, and an invoice that
    // follows an unpaid one counts as late in any case.
    const close = () => finishInvoiceFlow(navigation, params.followsUnpaid || isLate(bankDay(), due));
    return (
      <ResultScreen
        title="Fatura parcelada"
        amount={planOf(chosen)}
        text="A partir da fatura aberta."
        details={terms}
        next={{ label: 'Ver meus cartões', onPress: () => showCentre(navigation, params.numeroContaCartao) }}
        onClose={close}
      />
    );
  }
  // The form sets isDone to whatever contract returns, so false shows it again with the same plan
  // selected.
  return (
    <ScreenContainer
      header={header}
      footer={<Button label={actionOf(instalmentsOf(chosen, params))} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={async () => setDone(await contract(chosen, params, navigation.goBack))}>
        <InvoiceAmount amount={centsOf(chosen.valorFinanciado)} about={nomeModalidade} />
        {invoiceState === InvoiceSituation.OVERDUE && <Note>Ao parcelar, sua fatura deixa de estar em atraso.</Note>}
        <LateNote due={due} />
        <RadioButtonGroup
          label="Em quantas vezes"
          options={proposals.map((each, index) => ({
            id: String(index),
            label: countOf(each.quantidadeParcelas, 'parcela'),
            value: inReais(each.valorParcela),
            unit: `Total ${inReais(each.valorTotal)}`,
          }))}
          selectedId={String(place)}
          onSelect={(id) => setPlace(Number(id))}
        />
        <Details title="Condições" details={terms} />
      </ScreenForm>
    </ScreenContainer>
  );
}
