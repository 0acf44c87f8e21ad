import type { Navigation } from '@/core/navigation';
import { OpenedMessage, type OpenedMessageParams } from './OpenedMessage';
import { TEMPLATES, type TemplateParams } from './templates';

interface Props {
  navigation: Navigation;
  route: { params: OpenedMessageParams & { templateParams: TemplateParams } };
}

/** A message with a special design. */
export default function MessageTemplateScreen({ navigation, route: { params } }: Props) {
  const { message, account, templateParams } = params;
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
