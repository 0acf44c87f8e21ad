import { View } from 'react-native';
import { KovClipboard } from '@/core/files';
import { useAnswer } from '@/core/query';
import { Image } from '@/design-system/components/icon/Image';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovIcon } from '@/ui-kit/basics/KovIcon';
import type { Payment } from '../../shared/payment-state';
import { registerCCKEvent } from '../../shared/tracking';
import { getPixQrCode } from '../operations';
import { usePixPaid } from './usePixPaid';

export function usePixCode(idQrcode?: string) {
  return useAnswer(getPixQrCode, { idQrcode: idQrcode ?? '' }, { enabled: idQrcode !== undefined });
}

export function copyPixCode(code: string, event: 'COPY_CODE' | 'COPY_CODE_ACCORDION') {
  KovClipboard.setString(code);
  showToast({ message: 'Código copiado.', iconName: 'check-circle-closed', position: 'top' });
  registerCCKEvent('PAYMENT_PIX', event);
}

interface Props {
  pixId: string;
  /** Used inside the list of payment methods, which needs its own button for copying. */
  isAccordion?: boolean;
  onPaid(payment: Payment): void;
}

const SIZE = 200;

/** The charge's Pix code, which can be paid with any bank's application. */
export function PixCopyCodeAccordion({ pixId, isAccordion, onPaid }: Props) {
  const styles = useStyles(PixCodeStyles);
  const query = usePixCode(pixId);
  usePixPaid(pixId, onPaid);
  return (
    <View style={styles.block}>
      <Loaded query={query} what="o QR Code">
        {({ imagemQrcodePix: base64, urlPix }) => (
          <View style={styles.code}>
            <Image hideLoading accessibilityLabel="QR Code da cobrança" source={{ base64 }} width={SIZE} height={SIZE} />
            <Caption style={styles.hint}>Leia o QR Code ou cole o código na área Pix de qualquer banco.</Caption>
            {isAccordion && (
              <PressArea
                testID="button-accordion-copy-code"
                style={styles.copy}
                onPress={() => copyPixCode(urlPix, 'COPY_CODE_ACCORDION')}
              >
                <KovIcon name="move-to-front" size={20} color={styles.color} />
                <Label color={styles.color}>Copiar código</Label>
              </PressArea>
            )}
          </View>
        )}
      </Loaded>
    </View>
  );
}

const PixCodeStyles = createStyles((tokens) => ({
  block: { paddingBottom: tokens.SizeSpaceSmall },
  code: { alignItems: 'center', gap: tokens.SizeSpaceSmall },
  hint: { textAlign: 'center' },
  copy: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall, minHeight: 44 },
  color: tokens.ColorLinkDefault,
}));
