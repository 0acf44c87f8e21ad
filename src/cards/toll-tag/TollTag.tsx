/*
 * Leads a customer from the offer of a toll tag to a signed order, or shows the tag they already
 * have. findTag decides which: its result holds either a contract or an offer, and the offer
 * brings up both the form and the footer's button. Submitting the form validates the plate, asks
 * for the card password through signWithCard and, once the order is done, replaces this screen
 * with the result.
 */
import { useState } from 'react';
import { customerText } from '@/core/errors';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { orFailure, useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { signWithCard } from '../credential';
import { paramsOf } from '../options';
import { type Card, type CardParams, nameCard, WithCard } from '../store';
import { type ContractFlowData, getContractFlow, getTollContract, sendConfirmationOrder, type TollContract } from './operations';
import { planDetails } from './plan';

/**
 * Customers without a tag are refused the contract, and read why above the offer. Other failures don't lead to an offer, because it could
 * be that of a second tag.
 */
async function findTag(): Promise<{ contract?: TollContract; offer?: ContractFlowData; refusal?: Error }> {
  // orFailure hands the failure over as a value, so that a refusal can continue to the offer while
  // anything else is thrown again. A failure of getContractFlow also fails the whole query.
  const { data: contract, failure: refusal } = await orFailure(getTollContract());
  if (refusal && !isRefusedQuestion(refusal)) throw refusal;
  return contract ? { contract } : { offer: await getContractFlow(), refusal };
}

/** Sells the partner's toll tag, or shows the customer's existing one. */
export default function TollTag({ navigation, route }: ScreenProps<CardParams>) {
  // The offer is read here as well because the footer lies outside Loaded and needs it for its
  // label.
  const query = useAnswer(findTag);
  const offer = query.data?.offer;
  return (
    <ScreenContainer
      header="Tag de pedágio"
      footer={offer && <Button label={actionOf(rechargeOf(offer))} onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {({ contract, refusal }) =>
          offer ? (
            <>
              {refusal && <Note>{customerText(refusal)}</Note>}
              <WithCard params={route.params}>{(card) => <Order card={card} offer={offer} navigation={navigation} />}</WithCard>
            </>
          ) : (
            <Contract {...contract} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Used for both the button and the password step, so the customer signs the same amount they saw
 * on the button.
 */
const rechargeOf = ({ valorRecarga }: ContractFlowData): Movement => ({
  does: 'hire',
  amount: Money.cents(valorRecarga),
  payee: 'tag de pedágio',
});

/** Accepts the old number plates and the newer ones, which have a letter in fifth place. */
const PLATE = /^[A-Z]{3}\d[A-Z\d]\d\d$/;

function Order({ card, offer, navigation }: { card: Card; offer: ContractFlowData; navigation: Navigation }) {
  // Holds the plate already stripped of everything but capitals and digits: "ABC-1D23" becomes
  // "ABC1D23". The field's limit of 8 leaves room for that hyphen, while PLATE requires exactly 7
  // characters.
  const [placaVeiculo, setPlate] = useState('');

  async function confirm() {
    // The partner identifies the customer by the branch of their account, not of the card.
    const branch = Number.parseInt(KovUser.agencia, 10);
    const done = await signWithCard(card, {
      title: rechargeOf(offer),
      // Opened anew, it shows either the tag or its offer.
      leave: () => navigation.replace('TollTag', paramsOf(card)),
      // A branch that is empty or not a number parses to NaN, and then the card's own agencia from
      // entrada is kept. The same goes for 0.
      send: (entrada) =>
        sendConfirmationOrder({ placaVeiculo, entradaValidacaoSenha6: { ...entrada, agencia: branch || entrada.agencia } }),
      // Settles an order whose response was lost. Only a contract for this very plate counts as
      // success: if ABC1D23 was ordered and the contract names XYZ9A87, the outcome stays unknown.
      lookUp: async () =>
        (await getTollContract()).placaVeiculo === placaVeiculo ? { indicadorEfetivacaoTransacao: 'S' } : undefined,
    });
    // The offer travels along as a parameter, so the result screen can repeat the plan without
    // another request.
    if (done) navigation.replace('TagKovPrepaidDiscountFeedback', { contractflowData: offer });
  }

  return (
    <ScreenForm onSubmit={confirm}>
      <Title>Passe no pedágio sem parar, com a Pedara</Title>
      <TextField
        name="placaVeiculo"
        label="Placa do veículo"
        keyboard="capitals"
        required
        maxLength={8}
        customValidation={() => (PLATE.test(placaVeiculo) ? undefined : 'Digite a placa como ABC1234 ou ABC1D23.')}
        value={placaVeiculo}
        onChangeText={(text) => setPlate(text.replace(/[^A-Z\d]/g, ''))}
      />
      <Details details={[...planDetails(offer), ...fact('Cobrança', nameCard(card))]} />
    </ScreenForm>
  );
}

/**
 * Partial satisfies the type checker, as findTag's contract is optional; it is present whenever
 * there is no offer.
 */
const Contract = ({ nomePlano, textoSituacao, placaVeiculo, valorSaldo }: Partial<TollContract>) => (
  <Details
    title="Sua tag Pedara"
    details={[
      ...fact('Plano', nomePlano),
      ...fact('Situação', textoSituacao),
      ...fact('Placa', placaVeiculo),
      ...fact('Saldo', inReais(valorSaldo)),
    ]}
  />
);
