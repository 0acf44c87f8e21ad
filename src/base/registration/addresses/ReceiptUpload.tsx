/*
 * Lets the customer pick one file as proof of an address and sends it. The chosen file is held in
 * state, the button stays disabled until there is one, and a successful upload leads on to the
 * validation of the address.
 */
import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { run } from '@/journeys/task/run';
import type { FlowAddress } from './address';
import { uploadReceipt } from './steps';

/**
 * The id is the key under which the chosen file appears in files, so it must match the name read
 * in the component.
 */
const slots = [{ id: 'proof', label: 'Comprovante', kinds: ['image' as const, 'pdf' as const] }];

/** Uploads a bill or contract that proves the address. */
export function ReceiptUpload({ navigation, address }: { navigation: Navigation; address: FlowAddress }) {
  const [files, setFiles] = useState<DocumentFiles>({});
  const { proof } = files;

  async function send() {
    // Without a file nothing is sent. After a failed upload the screen stays, with the file still
    // chosen for another try.
    const sent = proof && (await run(() => uploadReceipt(address, proof)));
    if (!sent) return;
    // The answer to the upload becomes the next screen's parameters.
    navigation.replace('ValidateAddressAutoRedirect', sent);
  }

  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={<Button label="Enviar comprovante" disabled={!proof} onPress={() => void send()} />}
    >
      <Title>Envie um comprovante deste endereço</Title>
      <Paragraph>{`Use uma conta recente de luz, água, gás ou internet, no ${KovUser.isPJ() ? 'nome da empresa' : 'seu nome'}.`}</Paragraph>
      <DocumentSlots navigation={navigation} slots={slots} files={files} onChange={setFiles} />
    </ScreenContainer>
  );
}
