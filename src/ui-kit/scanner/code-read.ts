/** "itf" stands for both interleaved kinds, which bills carry. */
export type CodeType = 'qr' | 'itf' | 'code128';

export interface CodeRead {
  type?: CodeType;
  data: string;
}
