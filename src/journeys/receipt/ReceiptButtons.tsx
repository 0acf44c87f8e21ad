import { KovFileSystem, KovShare } from '@/core/files';
import { upperFirst } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { choose } from '../asking/choose';
import { run } from '../task/run';
import { ReceiptTypeFile } from './fetchReceiptFile';
import { namedFile, type Receipt } from './receipt';

const { PDF, PNG } = ReceiptTypeFile;

interface Props {
  receipt: Receipt;
  /** Name of the document if it isn't a receipt, such as "termo". */
  name?: string;
  /** Called when the customer has chosen a file to share, even if sharing it then fails. */
  onShare?(type: ReceiptTypeFile): void;
  /** What customers read if sharing fails, instead of the reason. */
  failure?: string;
}

export function ReceiptButtons({ receipt, name = 'comprovante', onShare, failure }: Props) {
  async function share() {
    const type = await choose<ReceiptTypeFile>({
      title: `Compartilhar ${name}`,
      options: [
        { label: 'Imagem', iconName: 'photo-gallery', value: PNG },
        { label: 'PDF', iconName: 'arq-pdf', value: PDF },
      ],
    });
    if (!type) return;
    onShare?.(type);
    await run(
      async () => {
        const file = await namedFile(receipt, type, name);
        await (type === PNG ? KovShare.shareBase64Image(file) : KovShare.shareBase64(file));
      },
      { text: failure },
    );
  }
  const save = () =>
    run(async () => {
      await KovFileSystem.writeBase64ToDocuments(await namedFile(receipt, PDF, name));
      // Browsers show the file, but phones save it without a word.
      showToast({ message: `${upperFirst(name)} salvo nos arquivos do seu celular` });
    });

  return (
    <>
      <Button iconName="ui-share" label={`Compartilhar ${name}`} onPress={() => void share()} />
      <Button label="Salvar em PDF" kind="transparent" onPress={() => void save()} />
    </>
  );
}
