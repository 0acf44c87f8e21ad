/*
 * Shows one request as a line that can be pressed, with the sender and the amount above a caption
 * of its text and dates. What a press does is up to the caller.
 */
import { KovUser } from '@/core/user';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import type { ReceivedRequest } from '../operations';
import { datesOf, issuerOf, writeAmount } from './requests';

/** A request with sender, amount and deadline. */
export function RequestRow({ request, onPress }: { request: ReceivedRequest; onPress(): void }) {
  const styles = useStyles(RequestRowStyles);
  // Label and value are joined into one string for each date, because the caption below is a
  // single text with line breaks.
  const dates = datesOf(request, KovUser.serverNow()).map(({ label, value }) => `${label} ${value}`);
  // Empty parts are dropped before joining, so a request without a text starts with its first
  // date.
  return (
    <ContainerLine onPress={onPress}>
      <LineBody label={issuerOf(request)} value={writeAmount(request)} chevron>
        <Caption soft style={styles.facts}>
          {[request.textoSolicitacao, ...dates].filter(Boolean).join('\n')}
        </Caption>
      </LineBody>
    </ContainerLine>
  );
}

const RequestRowStyles = createStyles((tokens) => ({
  facts: { marginTop: tokens.SizeSpaceTiny },
}));
