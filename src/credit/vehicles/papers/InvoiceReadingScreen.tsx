/*
 * Finds the vehicle's invoice by its access key, which the customer scans or types. Both ways meet
 * in `take`, which checks the length, fetches the invoice and lets the customer recognise it. Only
 * a yes leads on to `confirm`, and from there to the screen that sends the documents. `typed`
 * holds the key in both cases, so a scanned key can be corrected by hand.
 */
import { useState } from 'react';
import { inReais, onlyDigits } from '@/core/text';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { useBack } from '@/journeys/flow/useBack';
import { run } from '@/journeys/task/run';
import { KovCameraReader } from '@/ui-kit/scanner/KovCameraReader';
import { CreditPage } from '../../shared/CreditPage';
import { type InvoiceKey, postConfirmValidateInvoice, postValidateInvoice } from '../operations';
import { showVehicleBottomSheet } from '../sheets';
import type { PaperProps } from './routes';

const KEY_LENGTH = 44;
const BARS_ONLY = [{ itemName: 'Código de barras', type: 'barCode' }];

/** As on the invoice. */
const inBlocks = (key: string) => onlyDigits(key).replace(/\d{4}(?=\d)/g, '$& ');

const showScannedNfeErrorSheet = (title: string, description: string) => showVehicleBottomSheet({ title, description });

const describe = ({ vehicleName, value, issuer }: Awaited<ReturnType<typeof postValidateInvoice>>) =>
  `${vehicleName}, por ${inReais(value)}, emitida por ${issuer}`;

/** Reads the invoice's access key from its bar code, or lets the customer type it. */
export default function InvoiceReadingScreen({ navigation, route: { params } }: PaperProps) {
  const [typed, setTyped] = useState('');
  const [isScanning, setScanning] = useState(false);

  async function take(code: string) {
    // Takes the camera off the screen first, so that it can't deliver the code again and the
    // messages below appear over the form. For a typed key this changes nothing.
    setScanning(false);
    // The field shows the key in blocks of four, so blanks may come with it. Only the digits are
    // counted and sent.
    const noteNumber = onlyDigits(code);
    // A wrong bar code, such as the 13 digits on a product, stops here without a request.
    if (noteNumber.length !== KEY_LENGTH) {
      return showScannedNfeErrorSheet(
        'Esta não é a chave da nota',
        `A chave de acesso tem ${KEY_LENGTH} números e fica no alto da nota.`,
      );
    }
    // Must come before the request, or a scanned key would be missing from the field after a
    // refusal.
    setTyped(noteNumber);
    const key = { noteNumber, numberProposal: params.proposal.proposalNumber };
    const invoice = await run(() => postValidateInvoice(key)); // after a refusal, customers can correct the key
    if (!invoice) return;
    const isRight = await ask({
      title: 'Esta é a nota do seu veículo?',
      text: describe(invoice),
      yes: 'Sim, é esta',
      no: 'Informar outra',
    });
    // After a no, nothing has been confirmed and the form stays open with the key in it.
    if (isRight) await confirm(key);
  }

  // Separate from `take`, so that another try repeats only this request and doesn't put the
  // question again.
  async function confirm(key: InvoiceKey) {
    const again = () => void confirm(key);
    if (await run(() => postConfirmValidateInvoice(key), { again, leave: navigation.goBack }))
      navigation.replace('VehicleCreditSendDocuments', params);
  }

  // The camera takes the place of the whole form. `typed` belongs to this screen and not to the
  // form, so closing the camera brings back what was typed.
  if (isScanning) return <InvoiceCamera onCode={take} onClose={() => setScanning(false)} />;
  return (
    <CreditPage
      heading={`Proposta ${params.proposal.proposalNumber}`}
      title="Qual é a nota fiscal?"
      text="Leia o código de barras da nota ou digite a chave que fica abaixo dele."
      onSubmit={() => void take(typed)}
      footer={
        <>
          <Button label="Conferir nota" onPressFormBehavior="submit" />
          <Button label="Ler código de barras" kind="secondary" onPress={() => setScanning(true)} />
        </>
      }
    >
      <TextAreaField
        isNumber
        name="noteNumber"
        label="Chave de acesso"
        hint={`${onlyDigits(typed).length} de ${KEY_LENGTH} números`}
        required
        value={typed}
        format={inBlocks}
        onChangeText={setTyped}
      />
    </CreditPage>
  );
}

interface CameraProps {
  onCode(code: string): Promise<void>;
  onClose(): void;
}

function InvoiceCamera({ onCode, onClose }: CameraProps) {
  // Going back closes the camera instead of leaving the screen. The hook sits in a component of
  // its own so that it applies only while the camera is shown.
  useBack(onClose);
  return <KovCameraReader selectorData={BARS_ONLY} onReceivedData={onCode} goBackIcon="close" onGoBackIconPressed={onClose} />;
}
