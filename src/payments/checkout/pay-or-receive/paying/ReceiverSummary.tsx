import { Avatar } from '@/design-system/components/icon/Avatar';
import { Title } from '@/design-system/components/text/Title';

interface Props {
  name: string;
  /** In Base64. */
  photo?: string;
  title: string;
  text: string;
  amount?: string | false;
}

/** Who asks, for what, and how much. */
export const ReceiverSummary = ({ name, photo, title, text, amount }: Props) => (
  <>
    {amount && <Title size="display">{amount}</Title>}
    <Avatar source={photo ? { base64: photo } : undefined} acronym={name.charAt(0)} label={title} description={text} />
  </>
);
