/*
 * Shows the documents and figures of one advance on a tax refund. A single query loads the
 * contract's details, its summary and the texts of the credit line, and the rows and figures are
 * drawn from that one answer. The summary row opens a file or a plain text receipt, depending on
 * what the bank sent; the other rows each open one of the texts on a page of its own.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { listedText } from '../../contracts/followUp';
import { getOperationDetails, getSummary, type OperationSummary } from '../../contracts/operations';
import { CreditLineCodes } from '../../lines/codes';
import { CreditPage } from '../../shared/CreditPage';
import { trackingOf } from '../../shared/events';
import { lineTexts } from '../../texts/lineTexts';
import { getAboutInfo } from '../../texts/operations';
import { Action } from './Action';
import { OperationFigures } from './OperationFigures';

const { ANTECIPE_IRPF } = CreditLineCodes;
const SUMMARY = 'Resumo da operação';

/**
 * The three requests run side by side, and one failure rejects them all, so the query holds either
 * all three parts or none.
 */
async function loadOperation(numeroContratoOperacao: string) {
  const key = { numeroContratoOperacao };
  const [operationDetails, summary, aboutInfo] = await Promise.all([
    getOperationDetails(key),
    getSummary(key),
    getAboutInfo(ANTECIPE_IRPF),
  ]);
  return { operationDetails, summary, aboutInfo };
}

/** The documents of an advance on a tax refund. */
export default function IrpfOperationDocuments({ navigation, route }: ScreenProps<{ numberOperation: string }>) {
  const query = useAnswer(loadOperation, route.params.numberOperation);
  const tracking = trackingOf(ANTECIPE_IRPF);

  /** The bank sends the summary as text, and not always as a file too. */
  function showSummary({ base64Comprovante, ...texts }: OperationSummary) {
    const { trackingOptions } = tracking;
    // An empty string counts as no file, so the customer then gets the receipt built from the
    // remaining fields.
    if (base64Comprovante) return showDocument(base64Comprovante, { fileName: 'Comprovante.pdf', trackingOptions }, navigation);
    const receipt = { title: SUMMARY, receiptContent: listedText(texts), buttonLabel: 'COMPARTILHAR' };
    // Both objects are spread flat into the parameters, tracking last, so its fields win where a
    // name occurs twice.
    navigation.navigate('ReceiptGeneric', { ...receipt, ...tracking });
  }
  return (
    <CreditPage heading="Antecipação do IRPF">
      <Loaded query={query} alert={{ leave: navigation.goBack }}>
        {({ operationDetails, summary, aboutInfo }) => (
          <>
            <CardRows>
              <Action icon="file-document" label={SUMMARY} onPress={() => showSummary(summary)} />
              {lineTexts(aboutInfo)
                .filter(({ subject }) => subject !== 'RegulamentoCashback')
                .map(({ subject, title, text }) => (
                  <Action
                    key={subject}
                    icon="ui-information"
                    label={title}
                    onPress={() => navigation.navigate('CheckSimulationInfo', { title, text, ...tracking })}
                  />
                ))}
            </CardRows>
            <OperationFigures operation={operationDetails} />
          </>
        )}
      </Loaded>
    </CreditPage>
  );
}
