import type { Box } from '@/design-system/box';
import { TruncatedLabel } from './TruncatedLabel';

interface Props {
  number?: string | number;
  textStyles?: Box['style'];
  fontSize?: 'regularText' | (string & {});
}

/** A number of a document or a contract, which may be longer than its line. */
export const TruncatedNumberText = ({ number, textStyles, fontSize }: Props) => (
  <TruncatedLabel text={String(number ?? '')} fontSize={fontSize} textStyles={[bold, textStyles]} />
);

const bold = { fontWeight: '700', textAlign: 'left' } as const;
