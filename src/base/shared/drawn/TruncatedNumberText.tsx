import type { Box } from '@/design-system/box';
import { TruncatedLabel } from './TruncatedLabel';

interface Props {
  number?: string | number;
  textStyles?: Box['style'];
  fontSize?: 'regularText' | (string & {});
}

/** A number that is cut off if it is too long, such as that of a contract. */
export const TruncatedNumberText = ({ number, textStyles, fontSize }: Props) => (
  <TruncatedLabel text={String(number ?? '')} fontSize={fontSize} textStyles={[bold, textStyles]} />
);

const bold = { fontWeight: '700', textAlign: 'left' } as const;
