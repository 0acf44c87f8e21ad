/*
 * Lets the customer choose a delivery, then sends the whole request and closes the flow. The
 * address is loaded first, as it decides which delivery times are shown, but a failure to load it
 * doesn't stop the request. Sending joins the draft with the account and the chosen delivery, and
 * `orderAbroad` runs it. Requests for the customer's own card also bring along a way to look up
 * the bank's current request.
 */
import { useState } from 'react';
import { orFailure, useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { DebitAccount } from '../../account/DebitAccount';
import { AbroadScreen, LoadedAbroad } from '../../frame/AbroadScreen';
import { orderAbroad } from '../../frame/orderAbroad';
import { useConta, useRotulos } from '../../frame/store';
import { getIncluirSolicitacao, getIncluirSolicitacaoDependente, obterSolicitacaoCartao } from '../operations';
import { deliveries, URGENT, URGENT_FEE } from './delivery';
import { requestFlow } from './flow';

/** The bank may know neither an address nor a request. The address only decides which delivery time is shown. */
const findAddress = async () => (await orFailure(obterSolicitacaoCartao())).data?.endereco ?? {};

/** There can only be one request for a card, and no new one can begin before it has ended. */
async function findRequests() {
  // Unlike in `findAddress`, a failed call isn't caught here. Otherwise a failure would look the
  // same as having no request.
  const { protocoloEmAnalise: protocolo } = (await obterSolicitacaoCartao()) ?? {};
  return protocolo ? [{ protocolo }] : [];
}

/** The customer chooses the type of delivery. This is the last step, so the request is then sent. */
export default function ModalidadeEntrega(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { draft, finish } = useFlow(requestFlow, props);
  const { siglaAgencia, numeroConta } = useConta();
  // `findAddress` gives an empty object if the bank knows no address or fails, so `known.data` is
  // truthy in those cases too. The button is therefore disabled only until there is an answer of
  // either kind.
  const known = useAnswer(findAddress);
  // The radio buttons work with strings and the deliveries with numbers, so the choice is
  // converted whenever it is compared or sent. "1" is the normal delivery, which is free.
  const [chosen, choose] = useState('1');
  const isUrgent = Number(chosen) === URGENT;

  async function send() {
    // The name, the protocol and the flag are for the app's own use and don't go into the request.
    // `idDependente` stays in it, since it tells the bank whom the card is for.
    const { isForDependent, nomeDependente, protocolo: _, ...request } = draft;
    const include = isForDependent ? getIncluirSolicitacaoDependente : getIncluirSolicitacao;
    const codigoModalidadeEntrega = Number(chosen);
    const done = await orderAbroad({
      title: isForDependent ? `${rotulos.solicitarDependente}: ${nomeDependente}` : rotulos.solicitarCartao,
      navigation,
      shownOn: 'CartoesExterior',
      // `findRequests` only sees the request for the customer's own card, so it is left out for
      // dependents. The protocol serves to tell one request from another, such as one that was
      // already there before this order.
      send: () => include({ ...request, siglaAgencia, numeroConta, codigoModalidadeEntrega }),
      ...(!isForDependent &&
        newIn(
          findRequests,
          ({ protocolo }) => protocolo,
          () => true,
        )),
    });
    // Without a completed order the customer stays on this step, with the draft and the choice as
    // they were.
    if (!done) return;
    finish('ConfirmacaoSolicitacao', { protocolo: done.answer.protocolo, codigoModalidadeEntrega });
  }

  return (
    <AbroadScreen
      title={rotulos.entregaCartao}
      onClose={() => navigation.navigate('Home')}
      footer={
        <Button
          label={isUrgent ? `${rotulos.solicitarCartao} · ${URGENT_FEE}` : rotulos.solicitarCartao}
          disabled={!known.data}
          onPress={() => void send()}
        />
      }
    >
      <LoadedAbroad query={known}>
        {(address) => (
          <>
            <RadioButtonGroup
              accessibilityLabel={rotulos.entregaCartao}
              options={deliveries(rotulos, address).map(({ id, name = '', pgto, prev }) => ({
                id: String(id),
                label: name,
                description: prev,
                value: pgto,
              }))}
              selectedId={chosen}
              onSelect={choose}
            />
            {isUrgent && <DebitAccount />}
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
