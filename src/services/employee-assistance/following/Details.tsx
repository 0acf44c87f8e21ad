/*
 * Shows one request of the employee with its progress, facts, instalments and documents, and
 * offers what can still be done with it. The list item in the route gives the heading at once,
 * while the detail is loaded by its id and passed down to the content. The state in that detail
 * decides about the progress bar and, together with the type and the limit date, about the
 * actions. The actions lead to other screens, which get the request or a new draft of the flow.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, isYes, Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Accordion } from '@/design-system/components/line/Accordion';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details as Facts, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasPassed } from '@/journeys/source/bankDay';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { documentName } from '../documents';
import { assistanceFlow, newDraft } from '../flow';
import { asksForReceipts, kindOf } from '../kinds';
import type { RequestDetail, RequestItem } from '../operations';
import { loadRequestDetail } from '../queries';
import { remainingOf } from '../rules';
import { RequestState, stateView } from '../states';

/**
 * Shared by the screens for paying off and cancelling, so all three expect the same request in
 * their route.
 */
export type OfRequestProps = ScreenProps<{ request: RequestItem }>;

export default function Details({ navigation, route }: OfRequestProps) {
  const { request } = route.params;
  // The detail has the state, instalments and documents that the actions depend on. The state in
  // the list item isn't used here.
  const query = useAnswer(loadRequestDetail, request.id);
  return (
    <ScreenContainer header={kindOf(request.typePAS).name}>
      <AmountHead amount={inReais(request.requestValue)} text={`Pedido ${request.id}`} />
      <Loaded query={query}>{(detail) => <Content request={request} detail={detail} navigation={navigation} />}</Loaded>
    </ScreenContainer>
  );
}

/**
 * The content passes the same three on to the actions.
 */
interface Props {
  request: RequestItem;
  detail: RequestDetail;
  navigation: Navigation;
}

function Content({ request, detail, navigation }: Props) {
  // The bank may leave out both lists. Empty defaults let the code below count and map them
  // without checks.
  const { state, parcels = [], documents = [], limitDate } = detail;
  // The bank's amount is in reais, but the calculation with the rest needs cents.
  const lent = Money.cents(detail.requestValue);
  // Undefined if the rest can't be told. Then there is no progress bar, and the instalments aren't
  // described as paid or unpaid. A rest of 0 is a real value, hence the comparisons with
  // undefined.
  const left = remainingOf(parcels);
  // Goes into the label of the bar, such as "1 de 3". The bar itself follows the money: with 60
  // 000 of 90 000 cents left, it stands at about 33%.
  const paid = parcels.filter(({ indicadorPaga }) => isYes(indicadorPaga)).length;
  return (
    <>
      <ProposalStateCard state={stateView(state)} reason={detail.reason} />
      {state === RequestState.BeingPaid && left !== undefined && (
        <Card>
          <ProgressBar
            still
            value={(Money.minus(lent, left) / lent) * 100}
            description={`Faltam ${writeMoney(left)}`}
            valueLabel={`${paid} de ${parcels.length}`}
          />
        </Card>
      )}
      <Actions request={request} detail={detail} navigation={navigation} />
      <Facts
        details={[
          ...fact('Para', detail.beneficiary),
          ...fact('Tratamento', detail.treatmentStartDate && `${detail.treatmentStartDate} a ${detail.treatmentEndDate}`),
          ...fact('Comprovantes até', asksForReceipts(request.typePAS) && limitDate),
        ]}
      />
      {parcels.length > 0 && (
        <Card>
          <Accordion title={`Parcelas (${parcels.length})`}>
            {parcels.map(({ numero, valor, indicadorPaga }) => (
              <SimpleLine
                key={numero}
                label={`Parcela ${numero}`}
                description={left === undefined ? undefined : isYes(indicadorPaga) ? 'Paga' : 'A pagar'}
                value={inReais(valor)}
              />
            ))}
          </Accordion>
        </Card>
      )}
      <CardRows title="Documentos">
        {documents.map((document) => (
          <NavigationLine
            key={document.codigoDocumento}
            label={documentName(document.codigoTipoDocumento)}
            description={[document.dataEmissao, document.valor > 0 && inReais(document.valor)].filter(Boolean).join(' · ')}
            onPress={() => navigation.navigate('DocumentDetail', { document, dossier: detail.numeroDossieEletronico })}
          />
        ))}
      </CardRows>
    </>
  );
}

/** The actions that are still possible for the request. */
function Actions({ request, detail, navigation }: Props) {
  // The detail is used for the state, as it is loaded for this screen.
  const { state, limitDate } = detail;
  // In a state that we don't know, the customer can try everything, and the bank decides.
  const isIn = (needed: RequestState) => state === needed || !(state in RequestState);
  // An unknown state makes both checks true. "state in RequestState" works on numbers because a
  // numeric enum also has its values as keys at run time. A known state other than these two
  // leaves no action at all.
  const isOpen = isIn(RequestState.InAnalysis) || isIn(RequestState.BeingPaid);
  // Even in an unknown state, receipts are offered only for types that ask for them and until the
  // limit date. A request for a trousseau, for example, never gets this line.
  const takesReceipts = isOpen && asksForReceipts(request.typePAS) && !hasPassed(limitDate);
  // Enters the flow directly at the step for receipts. The draft has no terms, so the flow takes
  // the type from the request in "posteriorly", and the limit date from its detail. The route gets
  // only what keep returns, not the draft itself.
  const sendReceipts = () =>
    navigation.navigate('SendPaymentReceipt', {
      flow: assistanceFlow.keep({ ...newDraft(), posteriorly: { request, detail } }),
    });
  // Cancelling is for requests in analysis and paying off for those being paid, so both appear
  // together only in an unknown state.
  return (
    <CardRows>
      {takesReceipts && <NavigationLine key="receipts" label="Enviar comprovantes" onPress={sendReceipts} />}
      {isIn(RequestState.BeingPaid) && (
        <NavigationLine key="pay off" label="Liquidar agora" onPress={() => navigation.navigate('PayOffRequest', { request })} />
      )}
      {isIn(RequestState.InAnalysis) && (
        <NavigationLine key="cancel" label="Cancelar pedido" onPress={() => navigation.navigate('CancelRequest', { request })} />
      )}
    </CardRows>
  );
}
