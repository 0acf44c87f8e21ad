/*
 * Shows the finished draft for a last check and turns it into a signed request. On confirmation
 * the documents go out first as a dossier, whose number the request then carries together with the
 * password. The request list read while preparing lets the order be looked up later by type and
 * amount. The draft is only read here, and the number the bank answers with is what the summary
 * screen works from. The account that receives the money is loaded for display alone.
 */
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, type Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { ownRegistration } from '../../employee-access/employee';
import { firstDocumentFieldsByType, toSend } from '../documents';
import { type AssistanceDraft, assistanceFlow, ruledBy } from '../flow';
import { findAccount, includeDossier, includeRequest } from '../operations';
import { loadRequestList } from '../queries';
import { RequestStep } from './RequestStep';

/**
 * The registration has to be awaited first, because the account is looked up by it.
 */
const loadAccount = async () => findAccount({ matricula: await ownRegistration() });

/** Sends the documents first. The request then refers to them by number. */
async function sendDossier({ firstDocument, receipts }: AssistanceDraft) {
  const matricula = await ownRegistration();
  // The first document, if there is one, comes before the receipts, so one document and two
  // receipts give a list of three.
  const listaDocumentos = [...(firstDocument ? [firstDocument] : []), ...receipts].map(toSend);
  const { numeroDossieEletronico } = await includeDossier({ matricula, listaDocumentos });
  // The registration is returned along with the dossier number, so that the request is made for
  // the same employee as its documents.
  return { matricula, numeroDossieEletronico };
}

export default function RequestReview(props: FlowProps) {
  const { draft, finish } = useFlow(assistanceFlow, props);
  const { terms, value, quantity, beneficiary, treatment, professional, firstDocument, receipts } = draft;
  const { data: account, error, isLoading } = useAnswer(loadAccount);
  const movement: Movement = { does: 'ask for', amount: value, payee: ruledBy(draft).name };

  async function send() {
    // Both are optional in the draft. Stopping here also lets the code below read their fields
    // without further checks.
    if (!terms || !beneficiary) return;
    const { codigoTipoAssistenciaSocial } = terms;
    // Kept, so that the documents aren't sent again after a wrong password.
    let dossier: Awaited<ReturnType<typeof sendDossier>> | undefined;
    // An entry in the list counts as this request when its type and its amount agree. The list
    // holds reais and the draft holds cents, so an entry of 1500 is compared as 150000.
    const { prepare, lookUp } = newIn(
      loadRequestList,
      ({ id }) => id,
      ({ typePAS, requestValue }) => typePAS === codigoTipoAssistenciaSocial && Money.cents(requestValue) === value,
      ({ id }) => ({ numeroSequencialAssistenciaSocial: id }),
    );
    const done = await sign({
      title: { ...movement, payee: `${movement.payee} de ${beneficiary.nome}` },
      leave: () => props.navigation.push('Home'),
      async prepare() {
        // The list is read before anything is sent, so that it shows the state without the new
        // request.
        const known = await prepare();
        // Runs the upload on the first attempt only. If the upload throws, the variable stays
        // undefined and the next attempt sends the documents again.
        dossier ??= await sendDossier(draft);
        // One object serves both later steps: sending takes the registration and dossier number
        // from it, and the lookup takes what was known before.
        return { ...known, ...dossier };
      },
      send: (password, { matricula, numeroDossieEletronico }) =>
        includeRequest(
          {
            codigoMatriculaFuncionarioTitular: matricula,
            codigoTipoAssistenciaSocial,
            valorRequisitado: Money.reais(value),
            quantidadeParcela: quantity,
            codigoBeneficiario: beneficiary.codigo,
            dataInicioTratamento: treatment.startDate,
            dataFimTratamento: treatment.endDate,
            numeroRegistroProfissional: professional.number,
            siglaUfRegistroProfissional: professional.state,
            numeroDossieEletronico,
            ...firstDocumentFieldsByType(codigoTipoAssistenciaSocial, firstDocument),
          },
          password,
        ),
      lookUp: (prepared) => lookUp(prepared),
    });
    // Without an answer there is no request number, so the flow stays on this screen with the
    // draft intact.
    if (!done) return;
    finish('Summary', { sent: done.answer.numeroSequencialAssistenciaSocial });
  }

  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Confira seu pedido"
      label={actionOf(movement)}
      disabled={isLoading}
      onNext={() => void send()}
    >
      <AmountHead {...headOf(movement)} text={ruledBy(draft).name} />
      <Details
        details={[
          { label: 'Parcelas', value: `${quantity}x de ${writeMoney(Money.share(value, quantity, 'up'))}` },
          { label: 'Para', value: beneficiary?.nome ?? '' },
          ...fact('Tratamento', treatment.startDate && `${treatment.startDate} a ${treatment.endDate}`),
          ...fact('Registro do profissional', professional.number && `${professional.number}/${professional.state}`),
          { label: 'Documentos', value: String(receipts.length + 1) },
          ...fact('Você recebe em', account && `Agência ${account.agency}, conta ${account.account}`),
        ]}
      />
      {error && <NotLoaded what="em que conta você recebe" />}
    </RequestStep>
  );
}
