/*
 * Shows one pending operation and lets the customer sign or delete it. Amount and payee come from
 * the list entry in the route parameters, while the explanation is loaded from the bank by the
 * operation's number. Signing asks for the password, sends the confirmation and moves on to
 * PendencySigned; if it doesn't succeed, the description is loaded again, because the operation
 * may have ended meanwhile.
 */
import type { ScreenProps } from '@/core/navigation';
import { onlyCurrent, useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { headOf, labelOf } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { DeletePendency, deletionUnless } from '@/journeys/pendencies/DeletePendency';
import { findSigned } from '@/journeys/pendencies/pendencies';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { confirmPendencie, describePendencie, type ListedIssue, requestCheckTerms } from './operations';
import { signatureOf } from './pendency';
import { TermNotice } from './TermNotice';

/** An operation that waits for a signature. The customer can sign or delete it. */
export default function PendingSignatureDetail({ navigation, route: { params } }: ScreenProps<{ pendingIssue: ListedIssue }>) {
  const { numeroSequencialOperacaoPendente } = params.pendingIssue;
  const issue = { numeroSequencialOperacaoPendente };
  const detail = onlyCurrent(useAnswer(describePendencie, issue));
  // The description is plain text, so the amount has to come from the list entry: "40,00" gives
  // the button "Confirmar R$ 40,00". Without an amount this is undefined, and both the heading and
  // the button fall back to general words.
  const movement = signatureOf(params.pendingIssue);
  // The button is always there. Customers read above it if the term is missing.
  const lacksTerm = useAnswer(requestCheckTerms).data === false;
  // The error of the description decides whether deletion is offered, so the bin disappears from
  // the header once the operation turns out to have ended.
  const deletion = deletionUnless(detail.error);

  async function onConfirmPendency() {
    const done = await sign({
      title: movement ?? 'Confirmar esta pendência',
      repeatable: true,
      send: (password) => confirmPendencie(issue, password),
      // If the answer to the signature gets lost, the bank's lists can still tell whether it
      // arrived: an entry under signed stands for success.
      lookUp: async () => (await findSigned(issue)).signed,
    });
    // The result replaces this screen, so that going back from it can't lead to an operation that
    // is already signed.
    if (done) navigation.replace('PendencySigned', issue);
    // Perhaps somebody else has signed or deleted it meanwhile.
    else void detail.refetch();
  }

  // The button needs a loaded description and an operation that this customer hasn't signed yet.
  // It is disabled only by a definite "no" about the term; while that query is loading or has
  // failed, the customer can still try and the bank decides.
  return (
    <ScreenContainer
      header={
        <KovNavigationHeader
          title="Detalhes da pendência"
          navigation={navigation}
          rightButtons={deletion && { imageName: 'bin', ...deletion }}
        />
      }
      footer={
        detail.data &&
        !params.pendingIssue.isSigned && (
          <Button
            label={labelOf(movement ?? 'CONFIRMAR')}
            disabled={lacksTerm}
            debounceTime={500}
            onPress={() => void onConfirmPendency()}
          />
        )
      }
    >
      {movement && <AmountHead {...headOf(movement)} />}
      <TermNotice />
      <Loaded query={detail} what="os detalhes">
        {(text) => (
          <Card>
            <Paragraph>{text}</Paragraph>
          </Card>
        )}
      </Loaded>
      <DeletePendency issue={issue} navigation={navigation} />
    </ScreenContainer>
  );
}
