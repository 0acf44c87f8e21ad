/*
 * Unpacks the route params for OpenedMessage, which does the rendering, and passes the navigation
 * along.
 */
import type { ScreenProps } from '@/core/navigation';
import { OpenedMessage, type OpenedMessageParams } from './OpenedMessage';

export default function MessageDetail({ navigation, route: { params } }: ScreenProps<OpenedMessageParams>) {
  return <OpenedMessage message={params.message} account={params.account} navigation={navigation} />;
}
