/*
 * Opens a sheet about the terminals that accept payment by code, and carries on once the customer
 * confirms. Its text comes from the publisher, with a built-in one to fall back on.
 */
import { getFirstNewsTextByTitle } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';

/**
 * Opening and closing must use the same id.
 */
const SHEET = 'qrCodePayment';
const BUILT_IN = 'A leitura do QR Code para efetuar o pagamento é feita apenas em máquinas da TERNIO.';

/**
 * `||` rather than `??`, so that an empty text is replaced too.
 */
const requestText = async () =>
  (await getFirstNewsTextByTitle({ titulo: 'cartaoPagamentoQRCode', diretorio: 505208 })) || BUILT_IN;

/** Shows our built-in text until the editors' text has loaded. */
function Text() {
  const { data = BUILT_IN } = useAnswer(requestText);
  return <Paragraph>{data}</Paragraph>;
}

/** Explains which terminals accept card payments by code. */
export function openTerminalSheet(onGoOn: () => void) {
  // Closes the sheet first, so that it doesn't stay open over whatever `onGoOn` shows.
  const goOn = () => {
    closeBottomSheet(SHEET);
    onGoOn();
  };
  openBottomSheet({
    bottomSheetId: SHEET,
    title: 'Disponível apenas em máquinas Ternio.',
    children: <Text />,
    buttonGroupProps: { children: <Button label="AVANÇAR" onPress={goOn} /> },
  });
}
