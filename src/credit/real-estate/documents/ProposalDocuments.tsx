import { Fragment } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ask } from '@/journeys/asking/ask';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { CreditPage } from '../../shared/CreditPage';
import { createDrafts, useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { type DocumentItem, documentStates, getProposalDocuments } from './operations';
import { uploadOneByOne } from './upload';

const drafts = createDrafts<DocumentFiles>();

const kinds: ('image' | 'pdf')[] = ['image', 'pdf'];
const options = { showCutView: true, maximumDimension: 1000, maximumFileSizeKB: 2048, mask: null, grayScale: false };

const isWanted = ({ statusCode }: DocumentItem) => statusCode === documentStates.TO_SEND || statusCode === documentStates.WRONG;

const slotOf = ({ id, docName, statusCode, reason }: DocumentItem, files: DocumentFiles) => ({
  id,
  label: docName,
  kinds,
  options,
  ...(statusCode === documentStates.WRONG && !files[id] && { isRefused: true, hint: reason || 'Não foi aceito. Envie outro.' }),
});

const delivered: Record<number, { iconName: string; value: string } | undefined> = {
  [documentStates.WAITING]: { iconName: 'alarm-clock', value: 'Em análise' },
  [documentStates.OK]: { iconName: 'check-custom', value: 'Aceito' },
};

export default function ProposalDocuments({ navigation, route }: ScreenProps<{ proposalNumber: string }>) {
  const { proposalNumber } = route.params;
  const query = useAnswer(getProposalDocuments, { numeroProposta: proposalNumber });
  const { draft: files, change } = useDraft(drafts, proposalNumber, {});
  const documents = (query.data ?? []).flatMap(({ data }) => data);
  const wanted = documents.filter(isWanted);
  const pending = documents.filter(({ statusCode }) => statusCode !== documentStates.OK).length;
  const attached = wanted.flatMap((document) => {
    const file = files[document.id];
    return file ? [{ ...document, file }] : [];
  });

  async function send() {
    const isSure = await ask({
      title: 'Atenção',
      text: 'Deseja enviar os documentos agora?',
      icon: 'interface-alert-diamond',
      yes: 'Enviar',
      no: 'Agora não',
    });
    if (!isSure) return;
    if (!(await saved(() => uploadOneByOne(proposalNumber, attached, (id) => change({ [id]: undefined }))))) return;
    showToast({ message: 'Documentos enviados' });
    if (attached.length === wanted.length) navigation.goBack();
  }

  return (
    <CreditPage
      heading="Documentos"
      text={pending > 0 ? `Aceitos até agora: ${documents.length - pending} de ${documents.length}.` : undefined}
      footer={attached.length > 0 && <Button label="Enviar documentos" onPress={() => void send()} />}
    >
      <Loaded
        query={query}
        empty={{
          iconName: 'file-document',
          title: 'Nenhum documento a enviar',
          text: 'Se o banco precisar de algum para esta proposta, ele aparece aqui.',
        }}
      >
        {(sections) =>
          sections.map(({ title, data }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two groups can have the same name
            <Fragment key={place}>
              {title ? <SectionHeading>{title}</SectionHeading> : null}
              <DocumentSlots
                navigation={navigation}
                slots={data.filter(isWanted).map((document) => slotOf(document, files))}
                files={files}
                // The update function gets an empty object, so that its result contains only the changed document.
                onChange={(update) => change(update({}))}
              />
              <CardRows>
                {data.flatMap(({ id, docName, statusCode }) => {
                  const state = delivered[statusCode];
                  return state ? (
                    <SimpleLine key={id} label={docName} value={state.value} prefixIconProps={{ name: state.iconName }} />
                  ) : (
                    []
                  );
                })}
              </CardRows>
            </Fragment>
          ))
        }
      </Loaded>
    </CreditPage>
  );
}
