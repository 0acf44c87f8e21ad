/*
 * Shows an inbox message through OpenedMessage, adding an icon, an amount, details and a button
 * label from the route's templateParams.
 */
import type { ScreenProps } from '@/core/navigation';
import { OpenedMessage, type OpenedMessageParams } from './OpenedMessage';
import { TEMPLATES, type TemplateParams } from './templates';

/** A message with a special design. */
export default function MessageTemplateScreen({
  navigation,
  route: { params },
}: ScreenProps<OpenedMessageParams & { templateParams: TemplateParams }>) {
  const { message, account, templateParams } = params;
  // A `template` that isn't a key of TEMPLATES gives an undefined icon name, and OpenedMessage
  // then uses 'ui-mail'.
  const { template, valor, detalhes, botao } = templateParams;
  return (
    <OpenedMessage
      message={message}
      account={account}
      navigation={navigation}
      iconName={TEMPLATES[template]}
      amount={valor}
      details={detalhes}
      buttonLabel={botao}
    />
  );
}
