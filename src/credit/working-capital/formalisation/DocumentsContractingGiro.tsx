/*
 * Leads the company through the proposal's documents and then collects what it needs for signing.
 * The same screen is pushed again for the next document, with docsIndex in the route as the only
 * thing that changes. After the last one, the figures, the guarantees and the pending signature
 * are stored together as the draft's summary, which the signing step relies on.
 */
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { askToLeave } from '../../shared/askToLeave';
import { chosenFigures } from '../draft';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import {
  checkPendingSign,
  getContractingInfos,
  getGuaranteesContracting,
  listRequiredDocs,
  listSignPendingNumber,
  type PendingSign,
} from '../operations';
import { documentTitle } from './documentTitle';
import { Lines } from './Lines';

/**
 * The calls run one after another, and a failure in one stops the rest. The check comes first, so
 * documents aren't requested for a proposal that fails it.
 */
async function loadDocuments(numeroProposta: number) {
  await checkPendingSign({ numeroProposta });
  const pendingSign = await listSignPendingNumber({ numeroProposta });
  const docsRequiredList = await listRequiredDocs({ numeroProposta });
  // An empty list must count as a failure. Otherwise the screen would have no document to show but
  // would still offer the button to agree.
  if (docsRequiredList.length === 0) throw new KovError('Os documentos ainda não estão disponíveis.');
  return { pendingSign, docsRequiredList };
}

/** One screen for each document. The company must accept all of them before it can sign. */
export default function DocumentsContractingGiro(props: FlowProps & { route: { params?: { docsIndex?: number } } }) {
  const { navigation, route } = props;
  const { draft, next } = useFlow(workingCapitalFlow, props);
  const numeroProposta = draft.proposalNumber;
  const query = useAnswer(loadDocuments, numeroProposta);
  const { docsIndex = 0 } = route.params;
  const { pendingSign, docsRequiredList = [] } = query.data ?? {};
  const document = docsRequiredList.at(docsIndex);

  async function agree(pendingSign: PendingSign) {
    // With three documents, indexes 0 and 1 push the next screen, and index 2 goes on to load the
    // summary.
    if (docsIndex < docsRequiredList.length - 1)
      return navigation.push('DocumentsContractingGiro', { ...route.params, docsIndex: docsIndex + 1 });
    // The company's choices are spread first, so the bank's figures replace them where it sends
    // any, and the chosen amount and number of instalments fill the gaps.
    const summary = await run(async () => ({
      contractingInfos: { ...chosenFigures(draft), ...(await getContractingInfos({ numeroProposta })) },
      guaranteesContracting: await getGuaranteesContracting({ numeroProposta }),
      pendingSign,
    }));
    // If the summary can't be loaded, the customer stays on the last document and can agree again.
    if (summary) await next({ summary });
  }

  return (
    <GiroPage
      leave={askToLeave}
      progress={85}
      step={document && `Documento ${docsIndex + 1} de ${docsRequiredList.length}`}
      title={document && documentTitle(document.nomeDocumentoSistema)}
      footer={pendingSign && <Button label="Li e concordo" onPress={() => void agree(pendingSign)} />}
    >
      <Loaded query={query}>{() => <Lines text={document?.textoDocumentoSistema} />}</Loaded>
    </GiroPage>
  );
}
