/*
 * Tests choosing, listing and previewing documents through the rendered texts and buttons, with a
 * simulated phone. The phone hands over whatever `file` holds and notes the requested source in
 * `asked`. The simulated navigation only keeps the parameters in `preview`, so a test accepts or
 * deletes a document by calling the button's action from there. `preview` and `asked` are cleared
 * before each test, but `file` keeps its last value.
 */
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { KovError } from '@/core/errors';
import { installShell, KovFileSelector, KovPermissionSettings, KovRNFileSelector } from '@/core/shell';
import { endLogin } from '@/core/user/login';
import { OverlayHost } from '@/design-system/overlay';
import { KovLoaderIndicator } from '../overlays/KovLoaderIndicator';
import { KovModal } from '../overlays/KovModal';
import { KovTheme } from '../theme/KovTheme';
import { KovDocumentList, type KovDocumentListProps, KovDocumentPreviewScreen, KovDocumentSelector } from '.';
import type { PreviewParams } from './preview-params';

/**
 * Only the beginnings matter: `mimetypeOf` recognizes a JPEG and a PDF by them.
 */
const PICTURE = '/9j/foto';
const PDF = 'JVBERi0x';

/** The file that the phone returns next, and the sources that were requested. */
let file = PICTURE;
const asked: number[] = [];
/** What the preview shows. */
let preview: PreviewParams | undefined;
const navigation = {
  navigate: (_route: string, params: PreviewParams) => {
    preview = params;
  },
};

/**
 * Lets the chain of promises between choosing a file and the preview finish. It waits for a real
 * `setTimeout`, so it would hang while timers are faked.
 */
const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 5)));
async function press(text: string | RegExp) {
  // Labels come first, because icons and rows may not have the text as their content. `getByText`
  // then fails the test if there is no match at all.
  act(() => (screen.queryByLabelText(text) ?? screen.getByText(text)).click());
  await settle();
}

/**
 * Isn't reset between tests, so the first press of a test is also far enough from the last one
 * before it.
 */
let time = performance.now();
beforeEach(() => {
  vi.spyOn(performance, 'now').mockImplementation(() => (time += 1000)); // makes every press count, since presses in quick succession are ignored
  preview = undefined;
  asked.length = 0;
  installShell({
    fetch: vi.fn(),
    KovRNFileSelector: {
      // Answers at once and reads `file` only now, so a test can change it between two choices.
      fileSelector: (kind, _options, callback) => {
        asked.push(kind);
        callback(file, file.length);
      },
    },
  });
});

afterEach(() => {
  act(() => KovModal.closeModal());
});

/**
 * The host has to be there even without content, since the choice of origin and the alerts appear
 * in it.
 */
const draw = (content?: React.ReactNode) =>
  render(
    <KovTheme>
      {content}
      <OverlayHost />
    </KovTheme>,
  );

describe('KovDocumentSelector', () => {
  // If `kinds` and `options` leave a single origin, the file is requested without a question, and
  // the test doesn't need to press anything.
  const start = async (kinds: string[], options = {}) => {
    const onDocument = vi.fn();
    draw();
    act(() => new KovDocumentSelector(navigation, 'Preview').beginPicker(kinds, onDocument, options));
    await settle();
    return onDocument;
  };

  it('asks once where the document comes from, also after a double tap', async () => {
    draw();
    const selector = new KovDocumentSelector(navigation, 'Preview');
    // Both calls happen before anything is drawn again, like two quick taps. A picture can come
    // from the camera or the gallery, so each call wants to open the question.
    act(() => {
      selector.beginPicker('image', vi.fn());
      selector.beginPicker('image', vi.fn());
    });
    expect(screen.getAllByText('De onde vem a foto?')).toHaveLength(1);
    await press('Fechar');
  });

  it('only offers the camera for a picture that has to be taken now', async () => {
    file = PICTURE;
    await start(['image'], { cameraOnly: true });
    expect([asked, preview?.resource]).toEqual([[KovFileSelector.FROM_CAMERA], PICTURE]);
  });

  it('returns a document after the customer has confirmed it', async () => {
    file = PDF;
    const onDocument = await start(['image', 'pdf']);
    await press('Escolher um PDF');
    expect(preview).toMatchObject({ documentType: 'base64', buttonMode: 'confirm', resource: PDF });
    expect(onDocument).not.toHaveBeenCalled();
    preview?.rigthButtonAction?.();
    // The preview calls a PDF 'base64', but the callback receives the selector's name for it,
    // 'pdf'.
    expect(onDocument).toHaveBeenCalledWith(PDF, 'pdf', 'application/pdf');
  });

  it("doesn't show the picture to whoever logs in next", async () => {
    // Keeps the camera open: the callback is only stored by the mock and is called by hand further
    // down.
    const take = vi.spyOn(KovRNFileSelector, 'fileSelector').mockImplementationOnce(() => {});
    await start(['image'], { cameraOnly: true });
    endLogin();
    // The third argument is the callback. The picture arrives after the login has ended, and
    // `takeFile` compares with the login that it remembered before opening the camera.
    take.mock.lastCall?.[2](PICTURE, PICTURE.length);
    await settle();
    expect(preview).toBeUndefined();
  });

  it('leads to the settings if the phone refuses the camera, but not if the customer closes it', async () => {
    file = '';
    const isAllowed = vi.spyOn(KovPermissionSettings, 'checkIsCameraAllowed');
    await start(['image'], { cameraOnly: true });
    await settle();
    expect(screen.queryByText('Permita o uso da câmera')).toBeNull();
    // Refuses a single check, the one that follows the next attempt. The host drawn by `start` is
    // still there to show the question.
    isAllowed.mockImplementationOnce((callback) => callback(false));
    new KovDocumentSelector(navigation, 'Preview').beginPicker('image', vi.fn(), { cameraOnly: true });
    await screen.findByText('Permita o uso da câmera');
  });

  // The third file has 3000 characters, which is 3000 × 3 / 4 / 1024 = 2.2 KB and so above the
  // limit of 2 KB. It is padded at the end, so it still counts as a PDF and fails only because of
  // its size.
  it.each([
    ['nothing', '', undefined],
    ['another kind of file', PICTURE, /não é um PDF/],
    ['a file that is too large', PDF.padEnd(3000, 'x'), /até 2 KB/],
  ])("doesn't show a preview for %s", async (_, given, message) => {
    file = given;
    await start(['pdf'], { maximumFileSizeKB: 2 });
    if (message) await screen.findByText(message);
    expect(preview).toBeUndefined();
    if (!message) return;
    file = PDF;
    await press('OK'); // the choice opens again
    // The second request comes from `again`, which the alert calls when it is closed. With PDFs as
    // the only kind, there is no question in between.
    expect(asked).toEqual([2, 2]);
    expect(preview?.resource).toBe(PDF);
  });
});

describe('KovDocumentList', () => {
  // Starts with one empty required row and room for two pictures or one PDF. The items are passed
  // only once, so later changes show what the list itself has kept.
  const start = (props: Partial<KovDocumentListProps> = {}) =>
    draw(
      <KovDocumentList
        navigation={navigation}
        previewRouteName="Preview"
        items={[{ name: 'Placa', required: true }]}
        maxItems={2}
        maxItemsPDF={1}
        showEditOption
        {...props}
      />,
    );
  const add = async (row: RegExp, origin: string, given: string) => {
    file = given;
    await press(row);
    // The question is missing if only one origin is possible, as for a row that only accepts PDFs.
    if (screen.queryByText(origin)) await press(origin);
    act(() => preview?.rigthButtonAction?.());
  };
  const mayAdd = () => screen.queryByText('Adicionar documento') !== null;

  it('lets the customer add documents up to the limit, all of the same kind', async () => {
    const onAppendDocument = vi.fn();
    const onChangeDocuments = vi.fn();
    start({ onAppendDocument, onChangeDocuments });
    // The required row is still empty. Once it is filled, one of two places is taken and the
    // customer may add another picture.
    expect(mayAdd()).toBe(false);
    await add(/^Placa/, 'Escolher da galeria', PICTURE);
    expect(mayAdd()).toBe(true);
    await press(/^Adicionar/);
    expect(screen.queryByText('Escolher um PDF')).toBeNull();
    await press('Escolher da galeria');
    act(() => preview?.rigthButtonAction?.());
    expect(mayAdd()).toBe(false);
    // Filling the required row doesn't count as adding, so two pictures lead to a single call.
    expect(onAppendDocument).toHaveBeenCalledTimes(1);
    expect(onChangeDocuments.mock.lastCall?.[0].map(({ type }: any) => type)).toEqual(['image', 'image']);
  });

  it('accepts a photo after a PDF was deleted', async () => {
    const onDeleteDocument = vi.fn();
    start({ onDeleteDocument });
    await add(/^Placa/, 'Escolher um PDF', PDF);
    expect(mayAdd()).toBe(false); // a single PDF fills the list
    await press(/^Placa/);
    expect(preview).toMatchObject({ documentType: 'base64', buttonMode: 'delete' });
    act(() => preview?.rigthButtonAction?.());
    // The row itself stays, because it is required, and only loses its content.
    expect(onDeleteDocument.mock.calls[0][0]).toMatchObject({ name: 'Placa', base64: undefined });
    // `acceptedKinds` ignores rows without a document, so the deleted PDF no longer rules out
    // pictures.
    await add(/^Placa/, 'Tirar uma foto', PICTURE);
    expect(preview?.documentType).toBe('image');
  });

  it('only accepts the type that the screen asks for', async () => {
    const plate = { name: 'Placa', required: true, type: 'image' };
    start({ items: [plate, { name: 'Contrato', required: true, type: 'pdf' }] });
    await press(/^Placa/);
    expect(screen.queryByText('Escolher um PDF')).toBeNull();
    await press('Tirar uma foto');
    act(() => preview?.rigthButtonAction?.());
    // The type of the row takes precedence over the picture that is already in the list. Otherwise
    // no PDF could be chosen here.
    await add(/^Contrato/, 'Escolher um PDF', PDF);
    expect(preview?.documentType).toBe('base64');
  });

  it('deletes with the button behind a row, which is only there while editing', async () => {
    const onChangeDocuments = vi.fn();
    const picture = { type: 'image', base64: PICTURE };
    const fixed = { ...picture, name: 'Contrato', disableLeftSwipe: true };
    start({ items: [{ ...picture, name: 'Nota' }, fixed], onChangeDocuments });
    expect(screen.queryByText('Apagar')).toBeNull();
    await press('Editar');
    // Strings have to match completely, so 'Apagar' in the next step doesn't find 'Apagar Nota'.
    // More than one match would fail the test.
    await press('Apagar Nota');
    await press('Apagar'); // the list has only one document
    expect(onChangeDocuments).toHaveBeenCalledWith([expect.objectContaining({ name: 'Contrato' })]);
  });

  it.each([
    [
      'throws',
      () => {
        throw new KovError('Sem conexão');
      },
    ],
    ['rejects', () => Promise.reject(new KovError('Sem conexão'))],
  ])('removes the loader if the function that loads the document %s', async (_, documentLoaderFunction) => {
    // With a thumbnail but no Base64, the row holds a document that must be loaded before it can
    // be shown. Both ways of failing have to end with the same message.
    start({ items: [{ name: 'Nota', required: true, thumbnail: { base64: PICTURE } }], documentLoaderFunction });
    await press(/^Nota/);
    await settle();
    expect(KovLoaderIndicator.isLoading).toBe(false);
    expect(screen.getByText('Sem conexão')).toBeTruthy();
  });

  it('gives up if loading takes too long', async () => {
    start({ items: [{ name: 'Nota', thumbnail: { base64: PICTURE } }], documentLoaderFunction: () => {} });
    // Only the timeouts are replaced, and only after drawing. The row is clicked directly, because
    // `press` would wait for a timeout that doesn't run by itself.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    act(() => screen.getByText('Nota').click());
    await act(() => vi.advanceTimersByTimeAsync(31_000));
    vi.useRealTimers();
    expect(KovLoaderIndicator.isLoading).toBe(false);
    expect(screen.getByText(/demorou demais/)).toBeTruthy();
  });

  it("explains why a PDF can't be added next to a picture", async () => {
    const onAppendDocument = vi.fn();
    // The limit depends on the type. For the picture it is 2, so one document leaves room and the
    // row for adding is shown. For the PDF it is 1, so the same single document already fills the
    // list, which is only noticed after choosing.
    start({ items: [{ name: 'Nota', type: 'image', base64: PICTURE }], multiFormat: true, onAppendDocument });
    await add(/^Adicionar/, 'Escolher um PDF', PDF);
    expect(await screen.findByText(/máximo de documentos/)).toBeTruthy();
    expect(onAppendDocument).not.toHaveBeenCalled();
  });

  it('no longer shows the thumbnail of a document that was replaced', async () => {
    const onReplaceDocument = vi.fn();
    start({ items: [{ name: 'Nota', required: true, thumbnail: { base64: PICTURE } }], onReplaceDocument });
    await add(/^Nota/, 'Escolher da galeria', PICTURE);
    // The old thumbnail has to go, or the row would go on showing the previous document.
    expect(onReplaceDocument.mock.calls[0][0]).toMatchObject({ base64: PICTURE, thumbnail: undefined });
  });

  it('loads each document once', async () => {
    const load = vi.fn((_item: object, done: (base64: string) => void) => done(PICTURE));
    start({ items: [{ name: 'Nota', thumbnail: { base64: PICTURE } }], documentLoaderFunction: load });
    await press(/^Nota/);
    await press(/^Nota/);
    // The second press uses the Base64 that the list has kept from the first.
    expect(load).toHaveBeenCalledTimes(1);
    expect(preview?.resource).toBe(PICTURE);
  });
});

describe('KovDocumentPreviewScreen', () => {
  const start = (params: Partial<PreviewParams>) => {
    const goBack = vi.fn();
    const shown = { documentType: 'image', resource: PICTURE, ...params };
    draw(<KovDocumentPreviewScreen navigation={{ goBack, state: { params: shown } }} />);
    return goBack;
  };
  // Leaves out buttons that only have an icon. The order is that of the document, so the table
  // below also checks which button comes first.
  const labels = () =>
    screen
      .getAllByRole('button')
      .map((button) => button.textContent)
      .filter(Boolean);

  // A label replaces the text of its own button only; the other one keeps its default.
  it.each<[Partial<PreviewParams>, string[]]>([
    [{ buttonMode: 'download' }, ['Baixar o pdf pelo navegador']],
    [{ buttonMode: 'download', rigthButtonLabel: 'SALVAR' }, ['SALVAR']],
    [{ buttonMode: 'confirm', rigthButtonLabel: '' }, ['Escolher Outra', 'Usar Essa']],
    [{ buttonMode: 'delete', leftButtonLabel: 'Trocar' }, ['Trocar', 'Excluir']],
    [{ buttonMode: 'none' }, []],
  ])('with %o the buttons are %o', (params, buttons) => {
    start(params);
    expect(labels()).toEqual(buttons);
  });

  it('closes before the next screen opens, but not for a download', async () => {
    const calls: string[] = [];
    const action = vi.fn(() => calls.push('act'));
    const goBack = start({ buttonMode: 'confirm', rigthButtonAction: action });
    goBack.mockImplementation(() => calls.push('close'));
    await press('Usar Essa');
    // The action may open another screen. Going back afterwards would close that one instead of
    // the preview.
    expect(calls).toEqual(['close', 'act']);
    // The first screen is still drawn, because its `goBack` is only a mock. The second therefore
    // needs a label of its own, and the action's calls add up to two.
    const stay = start({ buttonMode: 'download', rigthButtonLabel: 'OK', rigthButtonAction: action });
    expect(screen.getByTestId('DOWNLOAD_BUTTON_TEXT').textContent).toBe('OK');
    await press('OK');
    expect([action.mock.calls.length, stay.mock.calls.length]).toEqual([2, 0]);
  });

  it('only opens documents from secure addresses', async () => {
    const fetched = vi.fn();
    // Replaces the shell from `beforeEach`, so that the test can see whether a request was made.
    // The address has to be refused before that, not after a failed download.
    installShell({ fetch: fetched });
    start({ documentType: 'url', resource: 'http://kovara.example/a.pdf' });
    await settle();
    expect(fetched).not.toHaveBeenCalled();
    expect(screen.getByText('Não conseguimos mostrar o documento')).toBeTruthy();
  });
});
