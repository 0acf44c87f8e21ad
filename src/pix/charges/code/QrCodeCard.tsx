/*
 * Shows the picture of a charge's QR code in a card, with actions to share, save and copy it. The
 * card keeps no state: each press passes the code to a function in qr-actions, which also tells
 * the customer about failures. Share and save work with the picture, copy with the text, so one
 * can work while the other form is missing.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { Image } from '@/design-system/components/icon/Image';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { copyQrCode, type QrCode, saveQrCode, shareQrCode } from './qr-actions';

/**
 * onShare has three cases: left out, the picture is shared under fileName; a function replaces
 * that; null removes the button. Null works because a default parameter only stands in for
 * undefined.
 */
interface Props {
  code: QrCode;
  /** Name for the saved picture, from `qrFileName`. */
  fileName: string;
  /** Replaces the default sharing of the picture. With null there is no button, because the screen has its own. */
  onShare?: (() => void) | null;
  /** Above the QR code. */
  children?: ReactNode;
}

const SIZE = 208;

/** A charge's QR code, with buttons to copy and share it. */
export function QrCodeCard({ code, fileName, onShare = () => void shareQrCode(code, fileName), children }: Props) {
  const styles = useStyles(QrCodeCardStyles);
  // Without a picture just the image is left out. The buttons stay, and pressing share or save
  // then brings up the message that the code couldn't be loaded.
  const { imagemQrcode: base64 } = code;
  return (
    <Card contentStyle={styles.card}>
      {children}
      {base64 ? (
        <Image hideLoading accessibilityLabel="QR Code da cobrança" source={{ base64 }} width={SIZE} height={SIZE} />
      ) : null}
      <View style={styles.actions}>
        {onShare && <Action icon="share2" label="Compartilhar" onPress={onShare} />}
        <Action icon="data-download-8" label="Salvar" onPress={() => void saveQrCode(code, fileName)} />
        <Action icon="crop-1" label="Copiar código" onPress={() => copyQrCode(code)} />
      </View>
    </Card>
  );
}

/**
 * The debounce is there so that an impatient double press doesn't open the share sheet or save the
 * file twice.
 */
function Action({ icon, label, onPress }: { icon: string; label: string; onPress(): void }) {
  const styles = useStyles(QrCodeCardStyles);
  return (
    <PressArea feedback="opacity" debounceTime={500} onPress={onPress} style={styles.action}>
      <Icon name={icon} color={styles.icon} />
      <Label size="small" style={styles.label}>
        {label}
      </Label>
    </PressArea>
  );
}

/**
 * The actions share the row's width and wrap when their labels don't fit. The minimum height keeps
 * them easy to hit. Unlike its neighbours, `icon` is a colour and not a style object, so it goes
 * to the icon's color property.
 */
const QrCodeCardStyles = createStyles((tokens) => ({
  card: { alignItems: 'center', gap: tokens.SizeSpaceSmall },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch', gap: tokens.SizeSpaceSemiregular },
  action: { flexGrow: 1, alignItems: 'center', gap: 4, minHeight: 44, paddingVertical: 4 },
  label: { textAlign: 'center' },
  icon: tokens.ColorIconHighlight,
}));
