import { Avatar } from '@/design-system/components/icon/Avatar';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { personName } from '../shared/words';
import type { ContactEntry } from './operations';

interface Props {
  contact: ContactEntry;
  /** For screen readers: "2 de 14", and what a double tap does. */
  place: string;
  purpose: string;
  testID: string;
  onPress(): void;
}

export const ContactRow = ({ contact: { nome = '' }, place, purpose, ...line }: Props) => (
  <ContainerLine {...line} accessibilityHint={`não selecionado na lista ${place}. Toque duas vezes para ${purpose}`}>
    <Avatar acronym={nome[0]} label={personName(nome)} style={{ flex: 1 }} />
  </ContainerLine>
);
