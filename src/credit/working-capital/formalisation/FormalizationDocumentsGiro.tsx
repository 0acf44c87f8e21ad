/*
 * Shows how the contracting ended and lists the documents to open as PDF. The result comes from
 * the draft: the summary gives the figures, and resultContracting tells whether a contract exists
 * and whether a signature is still pending. Together they choose between three outcomes:
 * contracted, waiting for the guarantees, or waiting for another person. The documents are loaded
 * separately by proposal number, so the result doesn't depend on them.
 */
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showDocument } from '@/journeys/documents/showDocument';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { companyMoneyText } from '../../shared/companyMoney';
import { mainFigures } from '../../shared/figures';
import { convertNumberOperation } from '../../shared/format';
import { type Summary, workingCapitalOf } from '../draft';
import { workingCapitalFlow } from '../flow';
import { type FormalisationDocument, getDocumentPDF, getDocumentsPDFList } from '../operations';
import { documentTitle } from './documentTitle';

/** The contract has been signed, and its documents can be downloaded. Another user may still have to sign it. */
export default function FormalizationDocumentsGiro(props: FlowProps) {
  const { navigation } = props;
  const { summary, resultContracting, proposalNumber: numeroProposta } = useFlow(workingCapitalFlow, props).draft;
  const { contractingInfos } = summary as Summary;
  // May be missing even after a successful signature, when someone else in the company still has
  // to sign.
  const contract = resultContracting?.numeroContrato;
  const pending = resultContracting?.indicadorAssinaturaPendente;
  const isWaiting = isYes(pending);
  const query = useAnswer(getDocumentsPDFList, { numeroProposta });

  function show({ numeroDocumento, nomeDocumento }: FormalisationDocument) {
    const fileName = `${documentTitle(nomeDocumento)}.pdf`;
    // The PDF is requested through a callback for the document that was pressed, since the list
    // holds only names and numbers.
    void showDocument(() => getDocumentPDF({ numeroProposta, numeroDocumento }), { fileName }, navigation);
  }

  // Used only while a signature is pending. A contract number means that the contract itself is
  // signed and the guarantees aren't. Without a number, the contract still needs a signature. The
  // text below follows the same distinction, but a message from the bank comes before it.
  const missing = contract ? 'Falta assinar as garantias' : 'Falta uma assinatura';
  return (
    <ResultScreen
      kind={isWaiting ? 'waiting' : undefined}
      title={isWaiting ? missing : 'Capital de giro contratado'}
      amount={headOf(workingCapitalOf(contractingInfos)).amount}
      text={
        isWaiting
          ? (resultContracting?.mensagemCliente ??
            `${contract ? 'Os documentos das garantias estão' : 'Outra pessoa da empresa precisa assinar'} em “Pendências”. O dinheiro entra depois disso.`)
          : companyMoneyText(pending)
      }
      details={[...fact('Contrato', contract && convertNumberOperation(contract)), ...mainFigures(contractingInfos).slice(0, 2)]}
      next={{ label: 'Ir para o início' }}
      onClose={goHome}
    >
      <LoadedRows title="Documentos" query={query} what="os documentos">
        {(document) => (
          <NavigationLine
            key={document.numeroDocumento}
            label={documentTitle(document.nomeDocumento)}
            prefixIconProps={{ name: 'file-office-pdf' }}
            onPress={() => show(document)}
          />
        )}
      </LoadedRows>
    </ResultScreen>
  );
}
