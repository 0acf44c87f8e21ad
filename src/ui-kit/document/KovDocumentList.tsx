/*
 * Keeps a list of documents in its own state and lets the customer add, open, replace and delete
 * them. A press opens the document's preview, loads its content first, or starts the file picker,
 * depending on what the row holds. The picker and the preview answer through callbacks, which end
 * in `append`, `replace` or `remove`; these go through `change`, which updates the ref and the
 * state and tells the screen. Rows are found by key, so keys must be unique within the list.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request/timeoutPromise';
import { a11y, type Box } from '@/design-system/box';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovView } from '../basics/KovView';
import { KovSwipeListView } from '../list/KovSwipeListView';
import { KovAlert } from '../overlays/KovAlert';
import { KovLoaderIndicator } from '../overlays/KovLoaderIndicator';
import { DocumentRow } from './DocumentRow';
import {
  acceptedKinds,
  type DocumentItem,
  hasRoomFor,
  holdsDocument,
  type Limits,
  mayAdd,
  requiredFirst,
} from './document-items';
import { KovDocumentSelector, type SelectorOptions } from './KovDocumentSelector';
import { isPdf, PREVIEW_TYPES } from './kinds';

export interface KovDocumentListProps extends Box, Limits {
  /** Only the initial documents: afterwards the list keeps its own. */
  items: DocumentItem[] | null;
  navigation: any;
  previewRouteName: string;
  config?: SelectorOptions;
  headerText?: string;
  /** Allows pictures and PDFs in the same list. */
  multiFormat?: boolean;
  showEditOption?: boolean;
  nameForItem?(item: DocumentItem, index: number): string;
  /** Loads the full document when only its thumbnail is known. */
  documentLoaderFunction?(item: DocumentItem, done: (base64: string) => void): void | Promise<void>;
  onAppendDocument?(item: DocumentItem): void;
  onReplaceDocument?(item: DocumentItem): void;
  onDeleteDocument?(item: DocumentItem): void;
  /** Called with all documents after every change. */
  onChangeDocuments?(items: DocumentItem[]): void;
}

const KovDocumentListStyles = createStyles((tokens) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: tokens.SizeSpaceRegular, minHeight: 52 },
  title: { flex: 1 },
  edit: { minHeight: 44, justifyContent: 'center' },
  remove: { flex: 1, alignItems: 'flex-end', justifyContent: 'center', backgroundColor: tokens.ColorTextCritical },
  removeText: { width: OPEN, textAlign: 'center', color: tokens.ColorTextOnHighlight },
}));

/** How far a row can be swiped. */
const OPEN = 100;

/**
 * Key of the extra row for adding a document. The row is put in `rows`, not in `items`, and `pick`
 * uses the key to choose between `append` and `replace`.
 */
const NEW = 'new';

/** How long the loader may cover the screen while a document loads. */
const LOADING_TIME = 30_000;

/** Shows the documents that the screen requires, and those that the customer has added. */
export function KovDocumentList(props: KovDocumentListProps) {
  const { navigation, previewRouteName, config, headerText, multiFormat, showEditOption, nameForItem, style } = props;
  const styles = useStyles(KovDocumentListStyles);
  const [isEditing, setIsEditing] = useState(false);
  // Items without a key get their position after `requiredFirst`: three of them become `0`, `1`
  // and `2`. Keys are set once and stay with their item when other rows are removed.
  const [items, setItems] = useState(() =>
    requiredFirst(props.items ?? []).map((item, index) => ({ ...item, key: item.key ?? `${index}` })),
  );
  // If a missing document has a type, the screen asks for that.
  const [asked] = useState(() => new Map(items.map((item) => [item.key, holdsDocument(item) ? undefined : item.type])));
  // Callbacks from the picker or the preview may run after several renders, with the variables of
  // an older one. They read this ref, so that they build on the current documents and don't undo a
  // change made meanwhile.
  const latest = useRef(items);
  const added = useRef(0);
  const kindsFor = (key?: string) => acceptedKinds(latest.current, multiFormat, asked.get(key ?? ''));

  function change(next: DocumentItem[]) {
    // The ref is set first, so that a second change before the next render already builds on this
    // one.
    latest.current = next as typeof items;
    setItems(latest.current);
    props.onChangeDocuments?.(next);
  }

  /** Finds the row by its key, because the list may have changed while the customer was choosing a file. */
  function update(key: string | undefined, document: Partial<DocumentItem>) {
    const next = latest.current.map((item) => (item.key === key ? { ...item, ...document } : item));
    change(next);
    return next.find((item) => item.key === key);
  }

  function replace(key: string | undefined, document: Partial<DocumentItem>) {
    const item = update(key, { ...document, thumbnail: undefined }); // it showed the former document
    if (item) props.onReplaceDocument?.(item);
  }

  function append(document: DocumentItem & { type: string }) {
    // The limit is checked at this point too, because the document's type is known only after the
    // customer has chosen a file.
    if (!hasRoomFor(document.type, latest.current, props)) {
      KovAlert.alert('A lista já tem o máximo de documentos deste tipo. Apague um para adicionar outro.', 'INFO', 'Lista cheia');
      return;
    }
    // The list may have started with documents that were added earlier.
    do added.current += 1;
    while (latest.current.some(({ key }) => key === `added ${added.current}`));
    // With `added 1` and `added 2` already in the list, a counter at 0 ends at 3. A document added
    // here is optional, so deleting it removes its whole row.
    const item = { ...document, key: `added ${added.current}`, required: false };
    change([...latest.current, item]);
    props.onAppendDocument?.(item);
  }

  function remove({ key, required }: DocumentItem) {
    const item = latest.current.find((each) => each.key === key);
    if (!item) return;
    // A required document keeps its row, name and type but loses its content, so that it can be
    // sent again. `onDeleteDocument` gets this emptied item; for an optional one it gets the
    // document as it was.
    const emptied = { ...item, base64: undefined, thumbnail: undefined, mimetype: undefined };
    if (required) update(key, emptied);
    else change(latest.current.filter((each) => each !== item));
    props.onDeleteDocument?.(required ? emptied : item);
  }

  function pick(key: string) {
    new KovDocumentSelector(navigation, previewRouteName).beginPicker(
      kindsFor(key),
      (base64, type, mimetype) => (key === NEW ? append({ base64, type, mimetype }) : replace(key, { base64, type, mimetype })),
      config,
    );
  }

  function show(item: DocumentItem, base64: string) {
    const selector = new KovDocumentSelector(navigation, previewRouteName);
    selector.acceptedOrigins = kindsFor(item.key);
    if (config) selector.configuration = config;
    selector.showPreviewForExclusion(
      base64,
      isPdf(item.type) ? PREVIEW_TYPES.PDF_BASE64 : PREVIEW_TYPES.IMAGE,
      () => remove(item),
      (next, type, mimetype) => replace(item.key, { base64: next, type, mimetype }),
    );
  }

  async function load(item: DocumentItem) {
    KovLoaderIndicator.showLoaderOverlay();
    try {
      // The content comes through `done`, not from the returned promise, which only serves to pass
      // on a failure. A function that returns without calling `done` leaves this pending until the
      // time limit.
      const loading = new Promise<string>((resolve, reject) => {
        Promise.resolve(props.documentLoaderFunction?.(item, resolve)).catch(reject);
      });
      const base64 = await timeoutPromise(loading, LOADING_TIME, 'O documento demorou demais para abrir. Tente novamente.');
      if (!base64) throw new KovError('Não foi possível abrir o documento. Tente novamente.');
      // Stored so that the next press opens the document without loading it. `onChangeDocuments`
      // is called for this too.
      update(item.key, { base64 });
      KovLoaderIndicator.hide();
      show(item, base64);
    } catch (failure) {
      KovLoaderIndicator.hide();
      KovAlert.error(failure);
    }
  }

  function press(item: DocumentItem & { key: string }) {
    // The order matters: an item with its content opens at once, even if it also has a thumbnail.
    // One with only a thumbnail needs the loader function, and without that function a press
    // starts the picker.
    if (item.base64) show(item, item.base64);
    else if (item.thumbnail && props.documentLoaderFunction) void load(item);
    else pick(item.key);
  }

  const mayRemove = (item: DocumentItem) => isEditing && holdsDocument(item) && !item.disableLeftSwipe;
  const rows: (DocumentItem & { key: string })[] = mayAdd(items, props) ? [...items, { key: NEW }] : items;
  // The first name found wins: the item's own, then the screen's, then a default such as
  // `Documento 3` for index 2. `nameForItem` is also called for the extra row, so it must expect
  // an item with little more than a key.
  const nameOf = (item: DocumentItem, index: number) =>
    item.name ?? nameForItem?.(item, index) ?? (item.key === NEW ? 'Adicionar documento' : `Documento ${index + 1}`);
  return (
    <View {...a11y(props)} style={style}>
      {(headerText || showEditOption) && (
        <View style={styles.header}>
          <Title size="xSmall" style={styles.title}>
            {headerText}
          </Title>
          {showEditOption && (
            <KovTouchable type="opacity" debounceTime={0} onPress={() => setIsEditing(!isEditing)} style={styles.edit}>
              <KovText regular link>
                {isEditing ? 'Cancelar' : 'Editar'}
              </KovText>
            </KovTouchable>
          )}
        </View>
      )}
      <KovSwipeListView
        useFlatList
        data={rows}
        keyExtractor={({ key }) => key}
        disableRightSwipe
        disableLeftSwipe={(item) => !mayRemove(item)}
        rightOpenValue={-OPEN}
        closeOnRowPress
        renderSeparator={() => <KovView bottomBorder />}
        renderItem={({ item, index }, open) => (
          <DocumentRow
            item={item}
            name={nameOf(item, index)}
            onPress={() => press(item)}
            onRemove={mayRemove(item) ? () => open[item.key]?.openRow() : undefined}
          />
        )}
        renderHiddenItem={({ item }, open) =>
          mayRemove(item) ? (
            <KovTouchable
              onPress={() => {
                // Closed first, because a required row stays in the list after its document is
                // deleted and would otherwise remain open.
                open[item.key]?.closeRow();
                remove(item);
              }}
              style={styles.remove}
            >
              <KovText secondary style={styles.removeText}>
                Apagar
              </KovText>
            </KovTouchable>
          ) : (
            <View />
          )
        }
      />
    </View>
  );
}
