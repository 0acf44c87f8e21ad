import { type QrLinkCodeTypes, recogniseCode } from '@/core/operations';

interface Options {
  /** Called with each code and its kind. The screen decides which kinds it accepts. */
  successCallback: (code: string, kind: QrLinkCodeTypes) => void;
}

/** Passes the camera's codes on, one at a time. */
export class QrCodeController {
  constructor(private options: Options) {}

  /** The camera delivers its next code only after `finish` has been called. */
  onQrCodeRead = (text: string, finish: () => void): void => {
    try {
      const { value, type } = recogniseCode(text);
      if (value) this.options.successCallback(value, type); // cameras sometimes read an empty code
    } finally {
      finish();
    }
  };
}
