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

const nativeScreen = `
  <style>
    .native-screen { width: 280px; border: 0; border-radius: 16px; padding: 24px; font: 14px/1.5 system-ui; color: #12303a }
    .native-screen::backdrop { background: #0008 }
    .native-screen h1 { margin: 0; font-size: 18px }
    .native-screen p { margin: 8px 0 24px; overflow-wrap: anywhere }
    .native-screen button { width: 100%; min-height: 48px; border: 0; border-radius: 24px; background: #0b4a55; color: #fff; font: inherit }
  </style>
  <h1>Esta tela é do telefone</h1>
  <p></p>
  <form method="dialog"><button>Voltar ao aplicativo</button></form>`;

/** The person in front of the browser. */
export const browserHolder: Holder = {
  visitNativeScreen: (action, params) =>
    new Promise((resolve) => {
      const dialog = document.createElement('dialog');
      dialog.className = 'native-screen';
      dialog.innerHTML = nativeScreen;
      dialog.querySelector('p')?.append(action, params ? ` ${JSON.stringify(params)}` : '');
      dialog.onclose = () => {
        dialog.remove();
        resolve();
      };
      document.body.append(dialog);
      dialog.showModal();
    }),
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
