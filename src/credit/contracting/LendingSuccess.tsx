/*
 * Shows how the contracting ended, either as a loan already made or as a proposal that still waits
 * for the bank or for documents. The draft's contract and credit line decide between the two,
 * together with a question about whether documents have to be sent. That decision sets the title,
 * the text, the label of the contract number and whether the receipt can be shared. The
 * operation's details are loaded separately and refine the figures once they arrive.
 */
import { type ReactNode, useEffect } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, routeTo } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isNo, isYes, Money } from '@/core/text';
import { sharePdf } from '@/journeys/documents/showDocument';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { CardRows } from '@/journeys/pages/CardRows';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { getOperationDetails, getReceiptPDF } from '../contracts/operations';
import { showContractReceipt } from '../contracts/receipt';
import { isReceiptDismissed, openDocumentSending } from '../documents/sending';
import { isOfFamily } from '../lines/registry';
import { mainFigures } from '../shared/figures';
import { convertNumberOperation } from '../shared/format';
import { type Invitation, inviteToShareData } from '../shared/shareData';
import { ofProposal } from './back-end/once';
import { borrowingOf, chosenFigures, lineOf, trackingOfDraft } from './draft';
import { contractingFlow } from './flow';

/**
 * Resolves to true for accessibility lines, and for tax refunds until the receipt has been
 * dismissed for this very operation. Other lines get false. The draft holds cents but the
 * operation takes reais, so 150000 goes out as 1500.
 */
const needsDocuments = ofProposal(async (draft) => {
  const { numeroContratoOperacao = '' } = draft.contract ?? {};
  const { codigoLinhaCredito, numeroConvenio = 0 } = lineOf(draft);
  const operation = { codigoLinhaCredito, numeroConvenio, numeroContratoOperacao, valorSolicitado: Money.reais(draft.amount) };
  if (isOfFamily(draft.line, 'tax refund')) return !(await isReceiptDismissed(operation));
  return isOfFamily(draft.line, 'accessibility');
});

interface Props extends FlowProps {
  /** This line's own text for inviting the customer to share data. */
  invitation?: Invitation;
  /** The bank still has to process this loan, unless it says that it's already a contract. */
  isProcessedLater?: boolean;
  /** More rows below those of the receipt. */
  children?: ReactNode;
}

export default function LendingSuccess(props: Props) {
  const { navigation, invitation, isProcessedLater } = props;
  const { draft } = useFlow(contractingFlow, props);
  const line = lineOf(draft);
  const { numeroContratoOperacao = '', base64Comprovante, indicadorProposta, valorTotalSomatorioParcela } = draft.contract ?? {};
  const contract = { numeroContratoOperacao, codigoLinhaCredito: line.codigoLinhaCredito };
  const isForGoods = isOfFamily(line, 'accessibility');
  // Either one is enough, because sharing falls back to fetching the PDF by the contract number.
  const hasReceipt = Boolean(base64Comprovante || numeroContratoOperacao);

  // Whatever `inviteToShareData` returns goes back to React as the cleanup. The effect compares
  // `invitation` by identity, so callers should pass a constant object, or the invitation starts
  // again when they render.
  useEffect(() => {
    return inviteToShareData(line, invitation);
  }, [line, invitation]);

  // The loan has already been made, whether or not these can be loaded.
  const details = useAnswer(getOperationDetails, { numeroContratoOperacao }, { enabled: numeroContratoOperacao !== '' }).data;
  // Not asked if the bank has said that this is no proposal, except for accessibility lines. The
  // value is undefined until an answer arrives, so the code below compares it with true or treats
  // it as falsy.
  const sendsDocuments = useAnswer(needsDocuments, draft, { enabled: !isNo(indicadorProposta) || isForGoods }).data;
  // The bank's explicit answer wins over the prop. With `isProcessedLater` set, a missing
  // indicator makes the loan pending, but a no doesn't.
  const isPending = isYes(indicadorProposta) || (isProcessedLater && !isNo(indicadorProposta));
  // The money is only paid out after the documents have arrived, whether or not the bank calls this a proposal.
  const isProposal = isPending || isForGoods || sendsDocuments === true;

  const closeScreen = () => KovBundleNavigation.closeBundle();
  const toCentre = () =>
    KovNavigation.reset(0, [routeTo('CentralCreditAccountHolderLoanOptions', trackingOfDraft(draft))], navigation);
  // Without a contract number there is nothing to look the receipt up by, which leaves the PDF
  // that came with the contract.
  const isPdfOnly = draft.backEnd.isCloud || !numeroContratoOperacao;
  const receipt = {
    label: isProposal ? 'Proposta' : 'Comprovante',
    iconName: 'data-download-8',
    open: () => void showContractReceipt({ ...contract, base64Comprovante, isPdfOnly }, navigation),
    share: isProposal
      ? undefined
      : () => void sharePdf(async () => base64Comprovante || getReceiptPDF({ numeroContratoOperacao }), 'Comprovante.pdf'),
  };
  const { payee } = draft;
  // Without a payee but with documents to send, the text reads "O dinheiro é liberado depois da
  // análise dos seus documentos."
  const news = isProposal
    ? {
        kind: 'waiting' as const,
        title: 'Proposta enviada',
        text: `O dinheiro ${payee ? `vai direto para ${payee}` : 'é liberado'} depois da análise${sendsDocuments ? ' dos seus documentos' : ''}.`,
      }
    : { title: 'Empréstimo contratado', text: payee ? `O dinheiro vai direto para ${payee}.` : line.nomeLinhaCredito };
  // Later spreads win in the figures, so loaded details replace those of the draft, and while
  // `details` is undefined its spread adds nothing.
  return (
    <ResultScreen
      {...news}
      amount={headOf(borrowingOf(draft)).amount}
      details={[
        ...fact(isProposal ? 'Proposta' : 'Contrato', numeroContratoOperacao && convertNumberOperation(numeroContratoOperacao)),
        ...mainFigures({ ...chosenFigures(draft), valorTotalSomatorioParcela, ...details }),
      ]}
      onClose={closeScreen}
      receipt={hasReceipt ? receipt : undefined}
      next={
        sendsDocuments ? { label: 'Enviar documentos', onPress: () => void openDocumentSending(contract, navigation) } : undefined
      }
      other={draft.isCommingMenuCGIP ? undefined : { label: 'Voltar aos empréstimos', onPress: toCentre }}
    >
      <CardRows>{props.children}</CardRows>
    </ResultScreen>
  );
}
