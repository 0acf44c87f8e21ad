/*
 * Last step of the order: shows what the draft has collected together with the annuity, then has
 * the holder sign. `confirm` builds the order, `signWithCard` obtains the password and hands it to
 * `send`, and `tellOrdered` announces the result with the collected details.
 */
import { useAnswer } from '@/core/query';
import { formatCpf, Money, writeMoney } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { describeDelivery } from '@/journeys/address/delivery';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { signWithCard } from '../credential';
import { seenInDeliveries } from '../delivery/lostOrders';
import { tellOrdered } from '../delivery/tellOrdered';
import { FormPage } from '../pages/FormPage';
import { type Card, nameCard, useCard } from '../store';
import { type AdditionalRequest, additionalFlow, formatMaskLgpd } from './flow';
import { getAnnuity, requestAdditionalCard } from './operations';
import { writeAnnuity } from './texts';

export default function ConfirmationAdditionalCard(props: FlowProps) {
  const { draft } = useFlow(additionalFlow, props);
  // The cast relies on the earlier steps having filled these in. With a draft that lacks `user`,
  // the screen would throw while rendering.
  const { user, limit, address } = draft as Required<AdditionalRequest>;
  const card = useCard(draft);
  const query = useAnswer(getAnnuity, card ? { numeroContaCartao: card.numeroContaCartao } : null);
  // The CPF is masked after it is formatted, so its separators stay: "123.456.789-01" is shown as
  // "1**.*56.7**-*1".
  const details = [
    ...fact('Para', user.nome),
    ...fact('CPF', formatMaskLgpd(formatCpf(user.cpf))),
    ...fact('Limite', writeMoney(limit)),
    ...fact('Entrega', describeDelivery(address)),
  ];

  async function confirm(holderCard: Card) {
    const { numeroContaCartao } = holderCard;
    // The draft holds cents but the bank takes reais, so 80050 is sent as 800.5.
    const order = { ...user, numeroContaCartao, valorLimite: Money.reais(limit), seqEnd: address.codigoSequencialEndereco };
    const done = await signWithCard(holderCard, {
      title: `Pedir cartão adicional para ${user.nome}`,
      ...seenInDeliveries(props.navigation, { ...holderCard, nomePersonalizadoPortador: user.nome }),
      // The password entry is known only here, so it is added to the order at the moment of
      // sending.
      send: (entradaValidacaoSenha6) => requestAdditionalCard({ ...order, entradaValidacaoSenha6 }),
    });
    // Without a result nothing is announced and the holder stays on this screen.
    if (done) tellOrdered(props.navigation, { cardAccountNumber: numeroContaCartao, title: 'Adicional pedido', details });
  }

  // The order waits for the annuity, so that nobody agrees to a price that isn't on the screen
  // yet.
  return (
    <FormPage title="Cartão adicional" action="Pedir adicional" onSubmit={card && query.data && (() => confirm(card))}>
      <Title>Confira seu pedido</Title>
      <Loaded query={query} what="a anuidade">
        {(annuity) => <Details details={[...details, ...fact('Anuidade', writeAnnuity(annuity))]} />}
      </Loaded>
      {card && <Note>{`As compras do adicional vêm na fatura do seu ${nameCard(card)}.`}</Note>}
    </FormPage>
  );
}
