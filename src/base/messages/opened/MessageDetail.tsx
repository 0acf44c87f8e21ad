import type { Navigation } from '@/core/navigation';
import { OpenedMessage, type OpenedMessageParams } from './OpenedMessage';

interface Props {
  navigation: Navigation;
  route: { params: OpenedMessageParams };
}

export default function MessageDetail({ navigation, route: { params } }: Props) {
  return <OpenedMessage message={params.message} account={params.account} navigation={navigation} />;
}
