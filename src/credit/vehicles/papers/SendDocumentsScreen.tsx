/*
 * Collects the files that a proposal needs and sends them for analysis. A request for the invoice
 * and a certificate passes through this screen twice, first for the invoice and then for the
 * certificate. The files are kept in the `useDocuments` store under the proposal's number, so the
 * last pass can send those of both.
 */
import { Button } from '@/design-system/components/press/Button';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { Note } from '@/journeys/pages/Note';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { trackingOf } from '../../shared/events';
import { VehicleFinancingTexts as Texts } from '../constants';
import { showVehicleBottomSheet } from '../sheets';
import { canContinue, namesOf, placeOf, sendDocuments, setVehicleDocument, stepsOf, useDocuments } from './documents';
import type { PaperProps } from './routes';

const kinds: ('image' | 'pdf')[] = ['image', 'pdf'];
/**
 * A string, because it takes the place of the `x` in the sheet's title.
 */
const OFFER_DAYS = '10';

/**
 * `documentType` is used as the key, so the names after `invoice` must equal the values of
 * `DOC_ATPV` and `DOC_CRV`.
 */
const ASKING = {
  invoice: { title: 'Envie a nota fiscal', text: 'Fotografe a nota inteira ou escolha o PDF.' },
  DOC_ATPV: { title: 'Envie a ATPV-e', text: 'É a autorização de transferência, assinada pelo vendedor.' },
  DOC_CRV: { title: 'Envie o CRV', text: 'É o certificado de registro do veículo. Se ele tiver verso, envie os dois lados.' },
};

/**
 * Sending starts only when the customer presses OK on this sheet.
 */
const showSendDocumentsOfferSheet = (onPressOk: () => void) =>
  showVehicleBottomSheet({
    title: Texts.YOU_HAVE_UP_TO_DAYS_TO_TAKE_ADVANTAGE_OF_THIS_OFFER.replace('x', OFFER_DAYS),
    description: Texts.CONDITIONS_OF_THIS_PROPOSAL_ARE_ONLY_VALID_FOR_THIS_SIMULATION,
    onPressOk,
  });

export default function SendDocumentsScreen({ navigation, route: { params } }: PaperProps) {
  const { proposal, documentResend, documentType, codeLine } = params;
  const { proposalNumber } = proposal;
  // The fallback stays outside the selector. Inside, it would create a new object at every read,
  // which looks like a change when compared by reference.
  const documents = useDocuments((all) => all[proposalNumber]) ?? {};
  const names = namesOf(params);
  // Only the invoice's pass can have a successor. `NF_ATPV` gives two steps, so the second one,
  // for the ATPV-e, follows; `NF` alone gives one, and this pass is the last.
  const following = documentType ? undefined : stepsOf(documentResend)[1];

  function keep(change: (files: DocumentFiles) => DocumentFiles) {
    // The change gets an empty object, so that its result contains only the changed document.
    for (const [name, file] of Object.entries(change({}))) setVehicleDocument(proposalNumber, name, file);
  }
  async function send() {
    // `sendDocuments` returns nothing, so `true` is what tells success from a failure.
    const areSent = await run(() => sendDocuments(proposalNumber, documentResend).then(() => true), {
      again: () => void send(),
      leave: navigation.goBack,
    });
    // The store has been emptied by now, so this screen is replaced; going back to it would show
    // empty slots.
    if (areSent) navigation.replace('VehicleCreditResult', { sent: 'documents', proposal, ...trackingOf(codeLine) });
  }
  function goOn() {
    // `following` comes after `params` and sets the `documentType` of the next pass. `push` keeps
    // the invoice's pass underneath, so the customer can go back and change that file.
    if (following) navigation.push('VehicleCreditSendDocuments', { ...params, ...following });
    else void showSendDocumentsOfferSheet(() => void send());
  }

  return (
    <CreditPage
      heading={`Proposta ${proposalNumber}`}
      {...ASKING[documentType ?? 'invoice']}
      footer={
        <Button
          label={following ? 'Continuar' : 'Enviar para análise'}
          disabled={!canContinue(params, documents)}
          onPress={goOn}
        />
      }
    >
      {proposal.reason ? <Note>{proposal.reason}</Note> : null}
      <DocumentSlots
        navigation={navigation}
        slots={names.map((name) => ({ id: name, label: name, kinds }))}
        files={Object.fromEntries(names.map((name) => [name, documents[placeOf(name)]]))}
        onChange={keep}
      />
    </CreditPage>
  );
}
