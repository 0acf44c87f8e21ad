import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { noticeUncertain, order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';
import { KovInformativeSheet } from '@/ui-kit/overlays/KovInformativeSheet';
import { confirmPendencie, describePendencie, type PendingIssue, requestCancelPendencie } from './operations';

const SHEET = 'confirmCancellationBottomSheet';

/** An operation that waits for the customer, who can sign or delete it. */
export default function PendingSignatureDetail({ navigation, route: { params } }: ScreenProps<{ pendingIssue: PendingIssue }>) {
  const { numeroSequencialOperacaoPendente } = params.pendingIssue;
  const issue = { numeroSequencialOperacaoPendente };
  const detail = useAnswer(describePendencie, issue);

  async function onConfirmPendency() {
    const send = (password: string) => confirmPendencie(issue, password);
    const ending = await sign({ title: 'Confirmar esta pendência', send });
    if (ending.kind === 'done') navigation.goBack();
  }
  async function cancelPendingSignatures() {
    // Deleting can safely be repeated, so the customer may stay on this screen.
    const ending = await order({ send: () => requestCancelPendencie(issue), tellUnknown: noticeUncertain });
    if (ending.kind === 'done') navigation.goBack();
  }

  return (
    <ScreenContainer
      header={
        <KovNavigationHeader
          centerTitle
          secondaryBottomBorder
          title="Detalhes da pendência"
          navigation={navigation}
          rightButtons={{ imageName: 'bin', accessibilityLabel: 'excluir pendência', onPress: () => KovBottomSheet.show(SHEET) }}
        />
      }
      footer={
        detail.data && <Button label="CONFIRMAR" width="auto" debounceTime={500} onPress={() => void onConfirmPendency()} />
      }
    >
      <Loaded query={detail} shapes={1}>
        {(text) => (
          <Card>
            <Paragraph>{text}</Paragraph>
          </Card>
        )}
      </Loaded>
      <KovBottomSheet id={SHEET}>
        <KovInformativeSheet
          theme="critical"
          title="Excluir pendência?"
          description="A pendência selecionada será apagada e não poderá ser recuperada."
          primaryButtonTitle="EXCLUIR"
          secondaryButtonTitle="CANCELAR"
          dismissOnButtonPress
          onPressOk={() => void cancelPendingSignatures()}
        />
      </KovBottomSheet>
    </ScreenContainer>
  );
}
