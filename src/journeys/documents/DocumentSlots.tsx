import { useRef } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { messageOf } from '@/design-system/components/field/FieldBase';
import { FieldMessage } from '@/design-system/components/field/FieldMessage';
import { useField } from '@/design-system/components/field/useField';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovDocumentSelector, type SelectorOptions } from '@/ui-kit/document/KovDocumentSelector';
import { isPdf, PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { CardRows } from '../pages/CardRows';

export interface DocumentFile {
  base64: string;
  type: string;
  mimetype: string;
}

/** The files, by the ids of their slots. */
export type DocumentFiles = Record<string, DocumentFile | undefined>;

interface SlotTexts {
  label: string;
  /** Explains why the last file was refused, until there is a new one. */
  hint?: string;
  /** Shown until there is a file. */
  icon?: string;
  isRefused?: boolean;
  /** What customers read if they go on without the document. */
  missing?: string;
}

interface Props {
  navigation: Navigation;
  /** The documents to ask for. By default only pictures are allowed. */
  slots: ({ id: string; kinds?: ('image' | 'pdf')[]; options?: SelectorOptions } & SlotTexts)[];
  files: DocumentFiles;
  onChange(change: (files: DocumentFiles) => DocumentFiles): void;
  /** Called at each press. If it returns false, it has to explain why. */
  mayOpen?(): boolean;
}

// Sharp enough to be readable, but small enough to send from a phone.
export const picture = { maximumDimension: 1600, maximumFileSizeKB: 4096 };

/** A list of documents that the customer has to provide. Each can be photographed or chosen, viewed, replaced and removed. */
export function DocumentSlots({ navigation, slots, files, onChange, mayOpen }: Props) {
  function press({ id, kinds = ['image'], options = picture }: Props['slots'][number]) {
    if (mayOpen?.() === false) return;
    const keep = (file?: DocumentFile) => onChange((others) => ({ ...others, [id]: file }));
    const choose = (base64: string, type: string, mimetype: string) => keep({ base64, type, mimetype });
    const selector = new KovDocumentSelector(navigation, 'DocumentPreviewScreen');
    const file = files[id];
    if (!file) {
      selector.beginPicker(kinds, choose, options);
      return;
    }
    selector.acceptedOrigins = kinds;
    selector.configuration = options;
    const shownAs = isPdf(file.type) ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE;
    selector.showPreviewForExclusion(file.base64, shownAs, () => keep(undefined), choose);
  }

  return (
    <CardRows>
      {slots.map((slot) => (
        <DocumentSlot key={slot.id} {...slot} file={files[slot.id]} onPress={() => press(slot)} />
      ))}
    </CardRows>
  );
}

/** The row of a document, with its picture if there is one. */
export function DocumentSlot({
  label,
  hint = 'Toque para adicionar',
  icon = 'ui-camera',
  isRefused,
  missing,
  file,
  onPress,
}: SlotTexts & { file?: DocumentFile; onPress(): void }) {
  const styles = useStyles(SlotStyles);
  const ref = useRef<View>(null);
  const { error } = useField({ missing }, { value: file, isEmpty: !file || isRefused === true, ref });
  const message = messageOf({ error, hint: file ? 'Toque para ver ou trocar' : hint });
  return (
    <PressArea ref={ref} onPress={onPress} style={styles.slot}>
      <View style={styles.picture}>
        {file && !isPdf(file.type) ? (
          <Image source={{ base64: file.base64 }} width={SIDE} height={SIDE} />
        ) : (
          <Icon name={file ? 'arq-pdf' : icon} color={styles.iconColor} />
        )}
      </View>
      <View style={styles.texts}>
        <Label>{label}</Label>
        <FieldMessage refusal={error ? message : undefined}>
          <Caption color={error ? styles.refusedColor : styles.hintColor}>{message}</Caption>
        </FieldMessage>
      </View>
      {(file || isRefused) && (
        <Icon name={isRefused ? 'ui-warning' : 'check'} color={isRefused ? styles.refusedColor : styles.doneColor} />
      )}
    </PressArea>
  );
}

const SIDE = 52;

const SlotStyles = createStyles((tokens) => ({
  slot: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 76 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  texts: { flex: 1, paddingVertical: tokens.SizeSpaceSemiregular },
  iconColor: tokens.ColorIconHighlight,
  hintColor: tokens.ColorTextSoft,
  refusedColor: tokens.ColorTextCritical,
  doneColor: tokens.ColorIconSuccess,
}));
