export const cameraReaderTypes = { BAR_CODE: 'barCode', QR_CODE: 'qrCode', CHECK_DEPOSIT: 'checkDeposit' } as const;

export type CameraType = (typeof cameraReaderTypes)[keyof typeof cameraReaderTypes];

export interface Mode {
  /** The name that customers see. */
  itemName: string;
  type?: string;
}

export const defaultModes: Mode[] = [
  { itemName: 'QR Code', type: 'qrCode' },
  { itemName: 'Código de barras', type: 'barCode' },
];

export const hints: Record<CameraType, string> = {
  barCode: 'Deixe todo o código de barras dentro da moldura',
  qrCode: 'Aponte a câmera para o QR Code',
  checkDeposit: 'Deixe a frente do cheque dentro da moldura',
};

export function typeOf({ itemName, type }: Mode): CameraType {
  if (type && type in hints) return type as CameraType;
  return /qr/i.test(itemName) ? 'qrCode' : /cheque/i.test(itemName) ? 'checkDeposit' : 'barCode';
}

/** The area for the code. Bar codes and cheques are turned by 90 degrees, so that they appear as large as possible. */
export function readerRectangle(type: CameraType, { width, height }: { width: number; height: number }) {
  if (type === 'barCode') return { width: 140, height: (height < 700 ? 0.75 : 0.8) * height };
  if (type === 'checkDeposit') return { width: width / 4, height: 0.8 * height };
  const side = Math.min(0.8 * width, 0.6 * height);
  return { width: side, height: side };
}
