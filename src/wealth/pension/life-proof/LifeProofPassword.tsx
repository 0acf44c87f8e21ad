/*
 * Shows what will be sent, has the customer sign it and closes the flow with the protocol number.
 * The body is built once by reregistrationOf and serves both the summary of changes and the
 * request, so the customer signs what they have read.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { PensionPage } from '../shared/PensionPage';
import { capturesOf, LABELS, lifeProofFlow, reregistrationOf } from './flow';
import { listContracts, type ServantData, sendReregister } from './operations';

export default function LifeProofPassword(props: FlowProps) {
  const { draft, finish } = useFlow(lifeProofFlow, props);
  const { contract, currentContract } = draft;
  const body = reregistrationOf(draft);
  // A field that the customer has emptied is a change too, and is shown as "Em branco".
  const changes = Object.entries(body.dadosAlterados).map(([name, value]) => ({
    label: LABELS[name as keyof ServantData],
    value: value || 'Em branco',
  }));

  async function submit() {
    const done = await sign({
      title: 'Enviar a prova de vida',
      repeatable: true,
      send: (password) => sendReregister(body, password),
      // Tells whether the order arrived if its answer didn't: a contract that is no longer pending
      // has been received. Undefined means that it is still pending.
      async lookUp() {
        const isPending = (await listContracts()).some(
          (each) => each.numeroContratoRecadastramento === contract.numeroContratoRecadastramento,
        );
        // The list of contracts has no protocol number, so the result screen must do without one
        // in this case.
        return isPending ? undefined : { ...contract, numeroProtocolo: undefined };
      },
    });
    if (!done) return;
    // Empties the captures, because the draft needn't hold the pictures once they are sent.
    finish('LifeProofReregisterConcluded', { protocol: done.answer.numeroProtocolo, captures: {} });
  }

  return (
    <PensionPage title="Confirmar envio" next={{ label: 'Enviar prova de vida', onPress: () => void submit() }}>
      <Details
        details={[
          ...fact('Para', contract.nomeContratante),
          ...fact('Nome', currentContract.nomeServidor),
          ...capturesOf(contract).map(({ label }) => ({ label, value: 'Pronto para enviar' })),
        ]}
      />
      {changes.length > 0 ? (
        <Details title="O que muda no cadastro" details={changes} />
      ) : (
        <Note>Seus dados continuam como estão.</Note>
      )}
    </PensionPage>
  );
}
