/** The person using the phone: does everything that happens outside the app's screens. */
export interface Holder {
  /**
   * Opens a screen that only exists on a real phone. Resolves when the customer returns to the app, with true if they have done there
   * what the bank has to know.
   */
  visitNativeScreen(action: string, params?: object | null): Promise<boolean>;
  /** Answers a question from the phone, such as the request for a fingerprint. */
  agree(question: string): Promise<boolean>;
  /** Undefined if the customer cancelled. */
  chooseFile(kind: 'photograph' | 'picture' | 'pdf'): Promise<Blob | undefined>;
}

const accepts = { photograph: 'image/*', picture: 'image/*', pdf: 'application/pdf' };

/** The person using the browser. */
export const browserHolder: Holder = {
  visitNativeScreen: async (action, params) => (await import('./native-screen')).showNativeScreen(action, params),
  agree: async (question) => window.confirm(question),
  chooseFile: (kind) =>
    new Promise((resolve) => {
      const input = document.createElement('input');
      input.type = 'file';
      input.accept = accepts[kind];
      if (kind === 'photograph') input.capture = 'environment';
      input.onchange = () => resolve(input.files?.[0]);
      input.oncancel = () => resolve(undefined);
      input.click();
    }),
};

const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** For tests: someone who always agrees. */
export const agreeableHolder: Holder = {
  visitNativeScreen: async () => false,
  agree: async () => true,
  chooseFile: async () => new Blob([Uint8Array.from(atob(pixel), (letter) => letter.charCodeAt(0))]),
};
