/*
 * Shows the field for a bill's code with hints while the customer types, and offers pasting, the
 * camera or a PDF instead. The text and the ways to enter it belong to the `capture` object that
 * the caller gets from `useCapture`, so the field, the alternatives and the caller's button work
 * on the same state.
 */
import { View } from 'react-native';
import { findBarCodeType, formatTypedLine, mistypedBlock, toBarCode } from '@/core/text/bill-code';
import { TextAreaField } from '@/design-system/components/field/TextAreaField';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Capture } from './useCapture';

const kinds = { TITULO: 'Boleto: 47 números', CONVENIO: 'Conta de consumo ou imposto: 48 números' };

/** Checks the part that has been typed. Whether the bill can be paid is up to the bank. */
function problemOf(text: string): string | undefined {
  // A complete code needs no block check.
  if (toBarCode(text)) return undefined;
  // The block's number goes straight into the message: 2 gives "Confira o 2º bloco de números".
  // Without such a block, the half-typed text is not an error.
  const block = mistypedBlock(text);
  return block ? `Confira o ${block}º bloco de números` : undefined;
}

/** The field for the code, with buttons for the alternatives to typing. */
export function CodeForm({ capture, onCamera }: { capture: Capture; onCamera?(): void }) {
  const kind = findBarCodeType(capture.text);
  // The camera is offered only if the caller can switch to it. A sheet that lies above the camera
  // leaves `onCamera` out.
  const ways = [
    { label: 'Colar código copiado', icon: 'ui-copy', onPress: capture.pasteClipboardBarCode },
    ...(onCamera ? [{ label: 'Ler com a câmera', icon: 'camera', onPress: onCamera }] : []),
    { label: 'Ler de um PDF', icon: 'arq-pdf', onPress: capture.openFilePdf },
  ];
  // A mistyped block takes precedence over the general message for refused text, because it tells
  // the customer where to look.
  return (
    <View style={{ gap: 12 }}>
      <TextAreaField
        isNumber
        name="code"
        label="Código de barras"
        value={capture.text}
        format={formatTypedLine}
        onChangeText={capture.setText}
        hint={kind && kinds[kind]}
        error={problemOf(capture.text) ?? (capture.isRefused && 'Informe os números do boleto ou da conta.')}
      />
      <CardRows>
        {ways.map(({ label, icon, onPress }) => (
          <NavigationLine key={label} label={label} prefixIconProps={{ name: icon }} onPress={() => void onPress()} />
        ))}
      </CardRows>
    </View>
  );
}
