/*
 * Shows a list of documents to provide, checks that the required ones are there and adds their
 * contents to what is sent. The list lives in component state while the screen is open, and each
 * change is copied to a session store. On opening, the stored copy is used if it belongs to the
 * same place, otherwise the list starts from the description.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { scopedStore } from '@/core/state';
import { useAlert } from '@/design-system/accessibility';
import { useComponentForm } from '@/design-system/components/field/useComponentForm';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { type DocumentItem, holdsDocument } from '@/ui-kit/document/document-items';
import { KovDocumentList } from '@/ui-kit/document/KovDocumentList';
import { usePerformer } from '../actions/screen';
import type { TemplateProps } from '../description/configuration';
import { recordsOf } from '../description/reading';
import { Frame } from '../frame/Frame';
import { useManipulateParams } from '../frame/gathering';
import { ScreenHead } from '../frame/ScreenHead';

/** The latest documents, so that customers who go back to correct something don't have to photograph them again. */
const latestDocuments = scopedStore('session', () => ({ place: '', items: [] as DocumentItem[] }));

/** Documents that the customer has to provide. They are sent as a list under `name`, in Base64. */
export const DocumentListTemplate = ({ params }: TemplateProps) => (
  <Frame isList>
    <Documents params={params} />
  </Frame>
);

function Documents({ params }: TemplateProps) {
  const { name = 'documents' } = params;
  const styles = useStyles(DocumentsStyles);
  const performer = usePerformer();
  // The key combines the place, the field name and the described items. If the description asks
  // for different documents next time, the key differs and the stored list isn't reused. It's
  // computed once, so a later change of `params` doesn't affect it.
  const [place] = useState(() => JSON.stringify([performer.getPlace(), name, params.items]));
  const [items, setItems] = useState(() => {
    const latest = latestDocuments.getState();
    return latest.place === place ? latest.items : recordsOf<DocumentItem>(params.items);
  });
  const { errorMessage, clearError } = useComponentForm({
    id: name,
    componentParams: { value: undefined },
    // Reports only the first required item without a document, so customers see one message at a
    // time. Optional items are skipped.
    validationHandler() {
      const missing = items.find((item) => item.required && !holdsDocument(item));
      return missing ? `Falta adicionar: ${missing.name ?? 'documento'}.` : '';
    },
  });
  const alert = useAlert(errorMessage);
  useManipulateParams(({ values, once }) => {
    // Items without content are left out, and the others are reduced to four properties. Inside
    // `map`, `name` is the document's own name, while the key `[name]` below is that of the field.
    const files = items
      .filter(({ base64 }) => base64)
      .map(({ key, name, base64, mimetype }) => ({ key, name, base64, mimetype }));
    return { values, once: { ...once, [name]: files } };
  });

  return (
    <>
      <View style={styles.head}>
        <ScreenHead />
        {errorMessage ? (
          <Caption {...alert} color={styles.critical}>
            {errorMessage}
          </Caption>
        ) : null}
      </View>
      <KovDocumentList
        items={items}
        headerText={params.headerText}
        showEditOption={params.showEditOption}
        multiFormat={params.multiFormat}
        maxItems={params.maxItems}
        maxItemsPDF={params.maxItemsPDF}
        config={params.config}
        navigation={performer.getNavigation()}
        previewRouteName="DocumentPreviewScreen"
        style={styles.list}
        onChangeDocuments={(next) => {
          setItems(next);
          // The store has room for one place, so a change here replaces what another list had
          // stored.
          latestDocuments.setState({ place, items: next });
          clearError();
        }}
      />
    </>
  );
}

const DocumentsStyles = createStyles((tokens) => ({
  head: { gap: tokens.SizeSpaceSemiregular, padding: tokens.SizeSpaceRegular, paddingBottom: 0 },
  list: { flex: 1 },
  critical: tokens.ColorTextCritical,
}));
