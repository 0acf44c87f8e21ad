/*
 * Lets the customer read the terms, then asks for the password of 6 numbers and accepts them. Both
 * steps are one screen, switched by `isConfirming`, so going back to the documents needs no
 * navigation. `accept` hands the typed password to `sign`, which works with the callbacks given
 * here, and a successful answer becomes the parameters of `AccountDataInput`.
 */
import { useState } from 'react';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { sign } from '@/journeys/order/sign';
import { SecretField } from '@/journeys/secret/SecretField';
import { withToken } from '../guided/access';
import { chosenPasswords } from '../guided/chosenPasswords';
import { DocumentRows } from '../guided/DocumentRows';
import { GuidedPage, PROGRESS_IS_LOST } from '../guided/GuidedPage';
import { offerPdf } from '../guided/offerPdf';
import { acceptTerms, fetchTerm } from './operations';
import { TERMS } from './terms';

const CONFIRM = 'Confirme com sua senha de 6 números.';

export default function AccountTerms({ navigation }: ScreenProps) {
  const [isConfirming, setConfirming] = useState(false);

  async function accept(secret: string) {
    const done = await sign({
      title: CONFIRM,
      typed: secret,
      checksDevice: false,
      // The result reaches `send` as `passwords`. Both passwords were chosen earlier and are kept
      // in `chosenPasswords`, separate from the one typed here as confirmation.
      prepare: async () => ({
        senhaSeis: chosenPasswords.find(6),
        senhaOito: chosenPasswords.read(8),
      }),
      send: (senhaConfirmacao, passwords) => acceptTerms(withToken({ ...passwords, senhaConfirmacao })),
      tell: ({ message }) => navigation.navigate('AccountDataError', { message }),
      // Accepting the terms again doesn't open a second account, so the customer may try again.
      repeatable: true,
    });
    // Without a result the customer stays on this page. On success the stack is replaced by a
    // single route, so going back can't lead to the terms again.
    if (done) KovNavigation.reset(0, [routeTo('AccountDataInput', done.answer)], navigation);
  }

  const offerTerm = (name: string) =>
    offerPdf({
      title: name,
      // The code is the position in `TERMS` counted from 1, so the first document sends 0 + 1 = 1.
      // Reordering `TERMS` would therefore request other documents.
      pdf: () => fetchTerm(withToken({ codigoDocumento: TERMS.indexOf(name) + 1 })),
      save: 'Baixar',
      tellSaved: () => showToast({ message: 'Documento salvo no celular' }),
      navigation,
    });

  const page = { navigation, exit: PROGRESS_IS_LOST, headerTitle: 'Kovara', label: 'AVANÇAR' };
  if (isConfirming) {
    // Both steps are a `GuidedPage` in the same place. The key makes React mount a new one instead
    // of carrying over the state of the terms page.
    return (
      <GuidedPage key="password" {...page} title={CONFIRM} onSubmit={({ confirmPassword }) => accept(confirmPassword)}>
        <SecretField name="confirmPassword" label="Senha de 6 números" placeholder="******" length={6} autoFocus />
        <Button label="VOLTAR" kind="transparent" onPress={() => setConfirming(false)} />
      </GuidedPage>
    );
  }
  return (
    <GuidedPage
      {...page}
      title="Termos e condições."
      description="É importante ler todos os documentos."
      note={<Caption>Ao avançar, você declara que leu e aceita os termos e condições de abertura da conta digital.</Caption>}
      onSubmit={() => setConfirming(true)}
    >
      <DocumentRows documents={TERMS} nameOf={(name) => name} onPress={offerTerm} />
    </GuidedPage>
  );
}
