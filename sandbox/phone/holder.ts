/** Who holds the phone: does what a person does outside the application's own screens. */
export interface Holder {
  /** Uses a screen that only a real phone has; ends when the application is in front again. */
  visitNativeScreen(action: string, params?: object | null): Promise<void>;
  /** Answers a question of the phone, as for a finger on the sensor. */
  agree(question: string): Promise<boolean>;
  /** Nothing when the choice was cancelled. */
  chooseFile(kind: 'photograph' | 'picture' | 'pdf'): Promise<Blob | undefined>;
}

const accepts = { photograph: 'image/*', picture: 'image/*', pdf: 'application/pdf' };

/** The person in front of the browser. */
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

/** Somebody who always agrees, for tests. */
export const agreeableHolder: Holder = {
  visitNativeScreen: async () => {},
  agree: async () => true,
  chooseFile: async () => new Blob([Uint8Array.from(atob(pixel), (letter) => letter.charCodeAt(0))]),
};
