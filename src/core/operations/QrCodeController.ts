import { recogniseCode } from './codeForms';
import type { QrLinkCodeTypes } from './QrLinkCodeTypes';

interface Options {
  /** Receives each code with its kind: the screen that reads knows which kinds it can use. */
  successCallback: (code: string, kind: QrLinkCodeTypes) => void;
}

/** Takes the codes from a camera one by one. */
export class QrCodeController {
  constructor(private options: Options) {}

  /** The camera waits for `finish` before it hands over its next code. */
  onQrCodeRead = (text: string, finish: () => void): void => {
    try {
      const { value, type } = recogniseCode(text);
      if (value) this.options.successCallback(value, type); // a camera may read a code as empty
    } finally {
      finish();
    }
  };
}
