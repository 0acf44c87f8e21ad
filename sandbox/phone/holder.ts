/** Who holds the phone: does what a person does outside the application's own screens. */
export interface Holder {
  /** Uses a screen that only a real phone has; ends when the application is in front again. */
  useNativeScreen(action: string, params?: object | null): Promise<void>;
  /** Answers a question of the phone, as for a finger on the sensor. */
  agree(question: string): Promise<boolean>;
  /** Nothing when the choice was cancelled. */
  chooseFile(kind: 'photograph' | 'picture' | 'pdf'): Promise<Blob | undefined>;
}

const accepts = { photograph: 'image/*', picture: 'image/*', pdf: 'application/pdf' };

/** The person in front of the browser. */
export const browserHolder: Holder = {
  useNativeScreen: (action, params) =>
    new Promise((resolve) => {
      const dialog = document.createElement('dialog');
      const title = document.createElement('h1');
      title.textContent = 'Aqui o telefone abre uma tela dele';
      const what = document.createElement('p');
      what.textContent = [action, params && JSON.stringify(params)].filter(Boolean).join(' ');
      const back = document.createElement('button');
      back.textContent = 'Voltar ao aplicativo';
      back.onclick = () => dialog.close();
      dialog.onclose = () => {
        dialog.remove();
        resolve();
      };
      dialog.append(title, what, back);
      dialog.style.cssText = 'font-family: system-ui; max-width: 20rem; border: 0; border-radius: 16px; padding: 24px';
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
  useNativeScreen: async () => {},
  agree: async () => true,
  chooseFile: async () => new Blob([Uint8Array.from(atob(pixel), (letter) => letter.charCodeAt(0))]),
};
