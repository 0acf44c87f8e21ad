/*
 * Shows a file in a bubble through the stages of its download: offered, loading, failed or
 * complete. The state lives in the message's `file`, and this component only reads it and asks the
 * conversation to download. Once `fileBase64` is there, a press opens the file instead and a
 * picture shows a preview in place of its icon.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { PressArea } from '@/design-system/press/PressArea';
import type { Side } from './bubble-styles';
import type { Conversation } from './conversation';
import { checkFiles } from './files';
import type { ChatFile, ShownMessage } from './message';

interface Props {
  conversation: Conversation;
  message: ShownMessage;
  file: ChatFile;
  side: Side;
  onOpen(file: ChatFile): void;
}

const FILE_DOWNLOAD_STATUS = {
  IS_DOWNLOADING: { ICON: 'clock-later', MESSAGE: 'Baixando o arquivo...' },
  ASK_FOR_DOWNLOAD: { ICON: 'ui-download', MESSAGE: 'Clique aqui para baixar o arquivo em seu dispositivo.' },
  FAILED: { ICON: 'ui-update', MESSAGE: 'O arquivo não chegou. Toque para baixar de novo.' },
};

/**
 * The order of the checks matters. Content that has arrived needs no line at all, and a running
 * download wins over an earlier error, so a retry shows the clock rather than the failure.
 */
function downloadLine({ fileBase64, isDownloading, downloadError }: ChatFile) {
  if (fileBase64) return undefined;
  return FILE_DOWNLOAD_STATUS[isDownloading ? 'IS_DOWNLOADING' : downloadError ? 'FAILED' : 'ASK_FOR_DOWNLOAD'];
}

/** The file inside a bubble. Pressing it downloads the file or, if that's already done, opens it. */
export function ChatFileMessage({ conversation, message, file, side, onOpen }: Props) {
  // The length is divided by 1000, so 2500 shows as 2.5 KB. Without progress the value is 0, and
  // the bar appears only strictly between 0 and 100.
  const { name, length, fileBase64, progress = 0 } = file;
  const { isImage, isOtherFile, title } = checkFiles(file);
  // Runs again whenever the message object is replaced, not just once per file. Its result is
  // handed to React as the effect's cleanup, so `downloadByItself` may return only a function or
  // undefined.
  useEffect(() => conversation.downloadByItself?.(message), [conversation, message]);

  const line = downloadLine(file);
  // Files that can't be displayed keep the "received" wording even after the download.
  const received = fileBase64 && !isOtherFile ? 'Download concluído com sucesso:' : 'Você recebeu um arquivo:';
  return (
    <>
      <PressArea
        feedback="opacity"
        debounceTime={500}
        onPress={() => (fileBase64 ? onOpen(file) : conversation.download?.(message))}
        style={content}
      >
        <Text style={side.text}>{message.from === 'customer' ? title : received}</Text>
        {isImage && fileBase64 ? <Image source={{ base64: fileBase64 }} width={160} height={120} style={picture} /> : null}
        <View style={row}>
          {!(isImage && fileBase64) && <Icon name={isImage ? 'image-page' : 'file-document'} color={side.color} />}
          <Text style={[side.detail, shrinking]}>
            Nome: {name}
            {length && message.from === 'bank' ? `\nTamanho: ${length / 1000} KB` : ''}
          </Text>
        </View>
        {line && (
          <View style={row}>
            <Icon name={line.ICON} color={side.color} />
            <Text style={[side.name, shrinking]}>{line.MESSAGE}</Text>
          </View>
        )}
      </PressArea>
      {progress > 0 && progress < 100 && <ProgressBar half value={progress} />}
    </>
  );
}

const content = { gap: 8 };
const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;
/**
 * Lets a long file name wrap beside the icon instead of running out of the bubble.
 */
const shrinking = { flexShrink: 1 };
const picture = { borderRadius: 8 };
