import type { Navigation } from '@/core/navigation';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { type DocumentFiles, DocumentSlots } from '@/journeys/documents/DocumentSlots';

interface Props {
  navigation: Navigation;
  nomeDocumento: string;
  /** A removed file keeps its id, so that no later file is taken for one that the bank already has. */
  arquivos: DocumentFiles;
  onChange(change: (files: DocumentFiles) => DocumentFiles): void;
}

/** A document that the bank asks for. It can have several files, for example a photo of each page. */
export function DocumentBlock({ navigation, nomeDocumento, arquivos, onChange }: Props) {
  const ids = Object.keys(arquivos);
  const slots = [
    { id: `${ids.length}`, label: 'Adicionar documento', hint: 'Foto ou PDF', icon: 'add-2' },
    ...ids.filter((id) => arquivos[id]).map((id, place) => ({ id, label: `Documento ${place + 1}` })),
  ];
  return (
    <>
      <SectionHeading>{nomeDocumento}</SectionHeading>
      <DocumentSlots
        navigation={navigation}
        slots={slots.map((slot) => ({ ...slot, kinds: ['image', 'pdf'] }))}
        files={arquivos}
        onChange={onChange}
      />
    </>
  );
}
