/** "itf" stands for both interleaved formats that bills use. */
export type CodeType = 'qr' | 'itf' | 'code128';

export interface CodeRead {
  type?: CodeType;
  data: string;
}
