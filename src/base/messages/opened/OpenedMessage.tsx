/*
 * Renders one inbox message in full and decides whether it gets a button. The code inside the
 * message's operacaoReact is looked up through ReactNavigationController and checked against the
 * receiving account. Only if the operation exists and the account lacks nothing for it does the
 * footer appear, and a press hands the message to MessagePresenter.
 */
import { View } from 'react-native';
import { ReactNavigationController } from '@/base/operations/ReactNavigationController';
import type { AccountRecord } from '@/core/accounts';
import { askBundles, missingNeed } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { readRecord } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { Icon } from '@/design-system/components/icon/Icon';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Detail, Details } from '@/journeys/pages/Details';
import type { InboxMessage } from '../inbox/InboxMessage';
import { MessagePresenter } from './MessagePresenter';

export interface OpenedMessageParams {
  message: InboxMessage;
  /** The account that received the message. */
  account: AccountRecord;
}

interface Props extends OpenedMessageParams {
  navigation: Navigation;
  iconName?: string;
  amount?: string;
  details?: Detail[];
  buttonLabel?: string;
}

/** The full message, with a button that opens what it is about. */
export function OpenedMessage(props: Props) {
  // The defaults replace only undefined. An empty button label would be kept, so it has to arrive
  // as undefined, as TemplateParamsDecoder makes it.
  const { message, account, navigation, iconName = 'ui-mail', amount, details = [], buttonLabel = 'CONTINUAR' } = props;
  const styles = useStyles(OpenedMessageStyles);
  const canGoOn = useHasOperation(message, account);
  const goOn = () => void MessagePresenter.presentReactOperation(message, navigation, account);
  return (
    <ScreenContainer header="Mensagem" footer={canGoOn && <Button label={buttonLabel} onPress={goOn} />}>
      <View style={styles.head}>
        <View style={styles.icon}>
          <Icon name={iconName} size="large" color={styles.iconColor} />
        </View>
        <Title>{message.titulo}</Title>
        {amount && <Title size="display">{amount}</Title>}
        <Caption soft>{DateUtil.format(message.date, 'DD/MM/YYYY [às] HH:mm')}</Caption>
        <Paragraph>{message.mensagem}</Paragraph>
      </View>
      <Details details={details} />
    </ScreenContainer>
  );
}

/**
 * Waits for the bundles too, so that missingNeed isn't asked before they have been requested. Null
 * stands for a code that getOperation couldn't find.
 */
async function findOperation(opr: string) {
  const [operation] = await Promise.all([ReactNavigationController.getOperation(opr), askBundles()]);
  return operation ?? null;
}

/** The operation may not exist in this version of the application, or not be for the owner of this account. */
function useHasOperation({ operacaoReact }: InboxMessage, account: AccountRecord): boolean {
  // A message without a readable record or without a code gives a null key below, and so no
  // button. A numeric code is turned into text: 12 becomes '12'.
  const { opr } = readRecord(operacaoReact) ?? {};
  const { data: operation } = useAnswer(findOperation, opr ? String(opr) : null);
  // While the answer is pending, `operation` is undefined and the button is absent; it appears
  // once the lookup succeeds. The empty record is only for the type checker, as Boolean() doesn't
  // narrow `operation`.
  return Boolean(operation) && !missingNeed(operation ?? {}, account);
}

const OpenedMessageStyles = createStyles((tokens) => ({
  head: { gap: tokens.SizeSpaceSmall, paddingVertical: tokens.SizeSpaceSmall },
  icon: {
    alignSelf: 'flex-start',
    padding: tokens.SizeSpaceRegular,
    marginBottom: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  iconColor: tokens.ColorIconHighlight,
}));
