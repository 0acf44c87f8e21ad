/*
 * Draws one line of a document list: a thumbnail or an icon, the document's name, a hint about
 * what a press does, and a bin if the row can be removed. It keeps no state: the caller passes the
 * item and the handlers, and the appearance follows from what the item holds.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovTouchable } from '../basics/KovTouchable';
import { KovImage } from '../picture/KovImage';
import { type DocumentItem, holdsDocument } from './document-items';
import { isPdf } from './kinds';

interface Props {
  item: DocumentItem;
  name: string;
  onPress(): void;
  /**
   * The bin appears only when this is given. `KovDocumentList` uses it to swipe the row open, so
   * the bin alone deletes nothing.
   */
  onRemove?(): void;
}

const DocumentRowStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 72,
    paddingHorizontal: tokens.SizeSpaceRegular,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, paddingVertical: 12 },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: tokens.SizeBorderRadiusRegular,
    backgroundColor: tokens.ColorBackgroundHighlightSoft,
  },
  texts: { flex: 1 },
}));

/** A document with its thumbnail, or an empty place for one that is still missing. */
export function DocumentRow({ item, name, onPress, onRemove }: Props) {
  const styles = useStyles(DocumentRowStyles);
  const { base64, thumbnail, type } = item;
  const isThere = holdsDocument(item);
  // A thumbnail wins over the full content. An item with `base64`, a PDF type and no thumbnail
  // gives undefined, so the row shows an icon, because PDF data isn't an image.
  const picture = thumbnail ?? (base64 && !isPdf(type) ? { base64 } : undefined);
  const state = isThere ? 'Toque para ver' : 'Toque para enviar';
  // The bin sits beside the touchable, not inside it, so that it has its own press and isn't
  // merged into the row's single accessible element.
  return (
    <View style={styles.row}>
      <KovTouchable accessible onPress={() => onPress()} style={styles.open}>
        {picture ? (
          <KovImage source={picture} resizeMode="cover" style={styles.picture} />
        ) : (
          <View style={styles.picture}>
            <KovIcon name={isThere ? 'arq-pdf' : 'ui-camera'} />
          </View>
        )}
        <View style={styles.texts}>
          <KovText smallTitle>{name}</KovText>
          <KovText small secondaryText>
            {state}
          </KovText>
        </View>
      </KovTouchable>
      {onRemove && <KovIcon name="bin" accessibilityLabel={`Apagar ${name}`} onPress={onRemove} />}
    </View>
  );
}
