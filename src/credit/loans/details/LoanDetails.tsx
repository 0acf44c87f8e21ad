/*
 * Shows one loan or proposal and offers the actions that its state allows. The details decide when
 * the page is filled, while the instalments and the ways to pay load apart and fill their own
 * sections. The renewal query adds one action, but its failure can raise an alert that leads back.
 * A proposal skips the instalments and the ways to pay, and its head is drawn from the route
 * parameters instead. Those parameters, with tracking added, are also handed on to several of the
 * next screens.
 */
import { withSlashes } from '@/core/date';
import { inPilot } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, isYes, writeMoney } from '@/core/text';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Tag } from '@/design-system/components/tag/Tag';
import { Title } from '@/design-system/components/text/Title';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { followContract } from '../../contracts/followUp';
import { showContractReceipt } from '../../contracts/receipt';
import { openDocumentSending } from '../../documents/sending';
import { CreditLineCodes, CreditPilots } from '../../lines/codes';
import { isOfFamily } from '../../lines/registry';
import { openRenewal } from '../../renewal/entry';
import type { standingOf } from '../../repayment/standing';
import { trackingOf } from '../../shared/events';
import type { LoanParams } from '../list/list';
import { StatePayment } from '../operations';
import { Action } from './Action';
import { loadDetails, loadPayment, loadRenewal, loadStanding } from './details';
import { PaymentActions } from './PaymentActions';

/**
 * The states in which cancelling is offered. loadDetails turns a yes from the bank into
 * STATE_PAYMENT_NOT_CREDIT and puts other answers in upper case, so an answer that matches neither
 * entry shows no cancel action. The wide type string[] lets includes accept such free text.
 */
const CANCELLABLE: string[] = [StatePayment.STATE_PAYMENT_CREDIT, StatePayment.STATE_PAYMENT_NOT_CREDIT];

/** The state of a loan and its possible actions. */
export default function LoanDetails({ navigation, route: { params } }: ScreenProps<LoanParams>) {
  const { numberOperation, creditLine } = params;
  // The home screen passes the code as text.
  const codeLine = Number(params.creditLineCode);
  const key = { numeroContratoOperacao: numberOperation };
  // Renewal, document sending and the receipt need the credit line besides the number. loadRenewal
  // takes the line out again before it asks for the permission, and uses it to choose how strictly
  // to read the answer.
  const contract = { ...key, codigoLinhaCredito: codeLine };
  // This one flag switches off the two queries below, the payment section and renewal, and
  // switches on the row for following the proposal.
  const isProposal = isYes(params.proposedIndicator);
  const details = useAnswer(loadDetails, key);
  // After an error the page hands null to the head instead of this data, so the borrowed amount
  // stays visible next to the note about the missing instalments.
  const standing = useAnswer(loadStanding, key, { enabled: !isProposal });
  const payment = useAnswer(loadPayment, key, { enabled: !isProposal });
  // Unlike the two queries above, this one also runs for proposals, although the renewal action is
  // only drawn for loans. A missing token makes it fail; a permission that can't be loaded comes
  // back as lacksPermission.
  const renewal = useAnswer(loadRenewal, contract);
  // If the instalments are missing too, there is probably no connection. The page then says so, and waits for it.
  useErrorAlert(standing.isFetching || standing.error ? null : renewal.error, { leave: navigation.goBack });
  // Until the answer is there these are undefined, so neither the renewal action nor the note
  // about a missing permission appears. renewalLine is the line named in the permission and may
  // differ from the loan's own codeLine.
  const { isAllowed, lacksPermission, codeLine: renewalLine } = renewal.data ?? {};
  // Tracking comes last, so it replaces fields of the same name that arrived with the parameters.
  const handedOn = { ...params, ...trackingOf(codeLine) };
  // Both conditions must hold: on another credit line, or outside the pilot, the row for the
  // documents is left out.
  const hasDocuments = codeLine === CreditLineCodes.ANTECIPE_IRPF && inPilot(CreditPilots.NOVA_OP_IRPF);

  return (
    <ScreenContainer header={isProposal ? 'Proposta' : 'Empréstimo'}>
      <Title size="small">{creditLine}</Title>
      <Loaded shape="amount" query={details}>
        {({ statePayment, slip, textoEstadoContrato, lacksDetails }) => (
          <>
            <Loaded shape="amount" query={{ ...standing, data: isProposal || standing.error ? null : standing.data }} isPart>
              {(known) => <Standing params={params} state={textoEstadoContrato} standing={known} />}
            </Loaded>
            {standing.error && <NotLoaded what="as parcelas deste empréstimo" />}
            <WaitingNote about={numberOperation} />
            {!isProposal && (
              <Loaded query={payment} isPart>
                {(ways) => (
                  <PaymentActions
                    navigation={navigation}
                    numberOperation={numberOperation}
                    codeLine={codeLine}
                    slip={slip}
                    payment={ways}
                  />
                )}
              </Loaded>
            )}
            <CardRows title="Contrato">
              {isProposal && (
                <Action
                  icon="ui-clock"
                  label="Acompanhar proposta"
                  onPress={() => followContract(numberOperation, codeLine, navigation)}
                />
              )}
              {isProposal && isOfFamily(contract, 'tax refund', 'accessibility') && (
                <Action icon="ui-upload" label="Enviar documentos" onPress={() => openDocumentSending(contract, navigation)} />
              )}
              <Action
                icon="ui-information"
                label="Taxas e condições"
                onPress={() => navigation.navigate('LoanOperationDetails', handedOn)}
              />
              <Action icon="file-document" label="Comprovante" onPress={() => showContractReceipt(contract, navigation)} />
              {hasDocuments && (
                <Action
                  icon="file-document"
                  label="Resumo e condições da antecipação"
                  onPress={() => navigation.navigate('IrpfOperationDocuments', handedOn)}
                />
              )}
              {isAllowed && !isProposal && (
                <Action
                  icon="ui-update"
                  label="Renovar empréstimo"
                  onPress={() => openRenewal(navigation, { parcelSelected: numberOperation, codeLine: renewalLine })}
                />
              )}
              {CANCELLABLE.includes(statePayment) && (
                <Action
                  icon="ui-close"
                  label="Cancelar empréstimo"
                  onPress={() => navigation.navigate('CancelLoan', { ...handedOn, statePayment })}
                />
              )}
            </CardRows>
            {lacksDetails && <NotLoaded what="se este contrato pode ser cancelado" />}
            {lacksPermission && !isProposal && <NotLoaded what="se este empréstimo pode ser renovado" />}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Draws the head of the page. Whether there is a next instalment decides nearly all of it: with
 * one, the debt, the progress bar and the value of the instalment are shown; without one, the
 * amount borrowed and the plain number of instalments. With paid 2, count 6 and late 0 the bar
 * stands at about 33, the first row reads “2 de 6” and the tag has the type success.
 */
function Standing({
  params,
  state,
  standing,
}: {
  params: LoanParams;
  /**
   * Text from the bank; if it is missing or empty, no tag is drawn.
   */
  state?: string;
  /**
   * Null for a proposal, and for a loan whose instalments couldn't be loaded.
   */
  standing: ReturnType<typeof standingOf> | null;
}) {
  // Defaults only replace undefined, so a null standing must first become an empty object. The
  // count then comes from the route parameters, and late stays 0, which keeps the tag from turning
  // critical.
  const { debt = 0, count = params.parcels, paid = 0, late = 0, next } = standing ?? {};
  return (
    <>
      <AmountHead
        amount={next ? writeMoney(debt) : inReais(params.creditAmout)}
        text={next ? 'Saldo devedor hoje' : 'Valor financiado'}
      />
      {state ? <Tag light label={state} type={late > 0 ? 'critical' : next ? 'success' : 'status'} /> : null}
      {next && <ProgressBar half still value={(paid / count) * 100} accessibilityLabel="Parcelas pagas" />}
      <Details
        details={[
          ...(next ? fact('Parcelas pagas', `${paid} de ${count}`) : fact('Parcelas', String(count))),
          ...fact('Parcelas vencidas', late > 0 && String(late)),
          ...fact(late > 0 ? 'Em atraso desde' : 'Próxima parcela', withSlashes(next?.dataVencimentoParcela)),
          ...fact('Valor da parcela', next && inReais(next.valorParcelaOriginal || next.valorParcelaAtualizado)),
        ]}
      />
    </>
  );
}
