import { KovFileSelector } from '@/core/shell';
import { currentLogin } from '@/core/user';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { KovAlert } from '../overlays/KovAlert';
import { explainNoPicture } from './camera-permission';
import { mimetypeOf, PICKED_TYPES, PREVIEW_TYPES } from './kinds';
import { BUTTON_MODE, type PreviewParams } from './preview-params';
import { shrinkPicture } from './shrink-picture';

/** Options for the phone's camera and gallery. */
export interface SelectorOptions {
  showCutView?: boolean;
  titleHTML?: string;
  /** Maximum width or height in pixels. */
  maximumDimension?: number;
  maximumFileSizeKB?: number;
  qualityPreset?: number;
  frontCamera?: boolean;
  /** The picture has to be taken now, for example to prove that somebody is alive. Older ones from the gallery aren't offered. */
  cameraOnly?: boolean;
  grayScale?: boolean;
  mask?: string | null;
}

export type OnDocument = (base64: string, type: string, mimetype: string) => void;

const { IMAGE, PDF } = PICKED_TYPES;
const { FROM_CAMERA, FROM_GALLERY, FROM_PDF } = KovFileSelector;

const origins = [
  { kind: IMAGE, from: FROM_CAMERA, label: 'Tirar uma foto', icon: 'ui-camera' },
  { kind: IMAGE, from: FROM_GALLERY, label: 'Escolher da galeria', icon: 'camera-gallery' },
  { kind: PDF, from: FROM_PDF, label: 'Escolher um PDF', icon: 'arq-pdf' },
] as const;

type Origin = (typeof origins)[number];

const withoutMarkup = (html?: string) => html?.replace(/<[^>]*>/g, '').trim() || undefined;

/**
 * Asks whether to use the camera, the gallery or a file, if there is more than one possibility. If the customer cancels, the
 * callback isn't called.
 */
function askOrigin(kinds: string[], { titleHTML, cameraOnly }: SelectorOptions, onOrigin: (origin: Origin) => void) {
  const offered = origins.filter(({ kind, from }) => kinds.includes(kind) && (!cameraOnly || from === FROM_CAMERA));
  if (offered.length < 2) {
    for (const origin of offered) onOrigin(origin);
    return;
  }
  const close = openBottomSheet({
    title: withoutMarkup(titleHTML) ?? `De onde vem ${kinds.includes(PDF) ? 'o documento' : 'a foto'}?`,
    children: offered.map((origin, index) => (
      <Line
        key={origin.from}
        origin={origin}
        isFirst={index === 0}
        onPress={() => {
          close();
          onOrigin(origin);
        }}
      />
    )),
  });
}

function Line({ origin, isFirst, onPress }: { origin: Origin; isFirst: boolean; onPress(): void }) {
  return (
    <>
      {!isFirst && <Divider />}
      <NavigationLine label={origin.label} prefixIconProps={{ name: origin.icon }} onPress={onPress} />
    </>
  );
}

const chooseFile = (origin: Origin, options: SelectorOptions) =>
  new Promise<string>((resolve) => {
    KovFileSelector.fileSelector(origin.from, options, resolve);
  });

/** Why the file can't be used, as a text for the customer. Undefined if it can. */
function problemOf(base64: string, { kind }: Origin, { maximumFileSizeKB }: SelectorOptions) {
  const mimetype = mimetypeOf(base64);
  if (kind === PDF && mimetype !== 'application/pdf') return 'Este arquivo não é um PDF. Escolha outro.';
  if (kind === IMAGE && !mimetype?.startsWith('image/')) return 'Este arquivo não é uma imagem. Escolha outro.';
  const size = (base64.length * 3) / 4 / 1024;
  if (!maximumFileSizeKB || size <= maximumFileSizeKB) return undefined;
  const limit = maximumFileSizeKB < 1024 ? `${maximumFileSizeKB} KB` : `${Math.floor(maximumFileSizeKB / 102.4) / 10} MB`;
  return `Este arquivo é grande demais. Escolha um de até ${limit.replace('.', ',')}.`;
}

/**
 * Lets the customer take a photo or choose a file, and returns it as Base64. Returns undefined if the customer cancels, or if the
 * file can't be used. In that case it explains why and then calls `again`.
 */
export async function takeFile(from: Origin['from'], options: SelectorOptions, again: () => void): Promise<string | undefined> {
  const origin = origins.find((each) => each.from === from) as Origin;
  const login = currentLogin();
  const chosen = await chooseFile(origin, options);
  if (login.isOver) return undefined; // the session has ended behind the camera, and the file mustn't appear over the login
  if (!chosen) {
    if (from === FROM_CAMERA) await explainNoPicture();
    return undefined;
  }
  // If it can't be scaled down it isn't a picture, and the check below refuses it.
  const base64 = origin.kind === IMAGE ? await shrinkPicture(chosen, options).catch(() => chosen) : chosen;
  const problem = problemOf(base64, origin, options);
  if (!problem) return base64;
  KovAlert.alert(problem, 'ERROR', 'Não deu para usar este arquivo', again);
}

/** Lets the customer take a photo or choose a document, and shows a preview before it is accepted. */
export class KovDocumentSelector {
  static DOCUMENT_TYPES = PICKED_TYPES;

  /** What may replace the document that is being shown. */
  acceptedOrigins: string[] = [IMAGE, PDF];
  configuration: SelectorOptions = {};

  constructor(
    private navigation: any,
    private previewRouteName: string,
  ) {}

  /** The callback runs when the customer accepts the document. If the customer cancels, it isn't called. */
  beginPicker(kinds: string | string[], callback: OnDocument, options: SelectorOptions = {}): void {
    const again = () => this.beginPicker(kinds, callback, options);
    askOrigin([kinds].flat(), options, async (origin) => {
      const base64 = await takeFile(origin.from, options, again);
      if (!base64) return;
      this.preview({
        documentType: origin.kind === PDF ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE,
        buttonMode: BUTTON_MODE.CONFIRM,
        resource: base64,
        rigthButtonAction: () => callback(base64, origin.kind, mimetypeOf(base64) ?? ''),
        leftButtonAction: again,
      });
    });
  }

  showPreviewForExclusion(base64: string, previewType: string, onDelete: () => void, onReplace: OnDocument): void {
    this.preview({
      documentType: previewType,
      buttonMode: BUTTON_MODE.DELETE,
      resource: base64,
      rigthButtonAction: onDelete,
      leftButtonAction: () => this.beginPicker(this.acceptedOrigins, onReplace, this.configuration),
    });
  }

  private preview(params: PreviewParams) {
    this.navigation.navigate(this.previewRouteName, params);
  }
}
