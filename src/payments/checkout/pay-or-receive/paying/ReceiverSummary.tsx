/*
 * Heads the payment page with the amount, if there is one, above an avatar that also gets the
 * first letter of `name`.
 */
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  name: string;
  /** Base64. */
  photo?: string;
  title: string;
  text: string;
  /**
   * `false` lets callers pass a condition like `asked > 0 && …` directly.
   */
  amount?: string | false;
}

/** Recipient, reason and amount of the request. */
export const ReceiverSummary = ({ name, photo, title, text, amount }: Props) => (
  <>
    {amount && <Title size="display">{amount}</Title>}
    <Avatar source={photo ? { base64: photo } : undefined} acronym={name.charAt(0)} label={title} description={text} />
  </>
);
