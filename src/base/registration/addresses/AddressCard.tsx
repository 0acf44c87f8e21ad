/*
 * Draws one address as a card that can be pressed, with a tag on top if something about it is open
 * or refused. The tag comes from the notification code or, when the address carries a delivery
 * notification, from the company status helpers. The address lines are put together from whichever
 * parts the bank has filled in.
 */
import { View } from 'react-native';
import { isYes } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { Tag, type TagPropsType } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { formatZipCode, NotificationCode } from './address';
import { getStatusText, isRefused, lacksProof } from './company/status';
import type { BankAddress } from './operations';

/**
 * Tags by notification code. A code without an entry here, such as the normal one, gives no tag.
 */
const states: Record<number, Pick<TagPropsType, 'label' | 'type'>> = {
  [NotificationCode.PENDING]: { label: 'Falta o comprovante', type: 'highlight' },
  [NotificationCode.REFUSED]: { label: 'Não confirmado', type: 'critical' },
  [NotificationCode.ANALYSIS]: { label: 'Em análise', type: 'status' },
  [NotificationCode.RESEND]: { label: 'Envie o comprovante de novo', type: 'highlight' },
  [NotificationCode.OCCURRENCE_VALIDATE_ADDRESS]: { label: 'Em confirmação', type: 'status' },
};

/**
 * Chooses the tag, or undefined if the address needs none.
 */
function stateOf(address: BankAddress): (typeof states)[number] | undefined {
  // A missing code, null or undefined, counts as normal.
  if (!address.notificacaoEntregaDocumento) return states[address.codigoNotificacao ?? NotificationCode.NORMAL];
  // From here on the code is ignored. A status text comes first, and only without one does a
  // lacking proof show the same tag as a pending code.
  const label = getStatusText(address);
  if (label) return { label, type: isRefused(address) ? 'critical' : 'status' };
  return lacksProof(address) ? states[NotificationCode.PENDING] : undefined;
}

interface Props {
  address: BankAddress;
  onPress(): void;
}

export function AddressCard({ address, onPress }: Props) {
  const styles = useStyles(AddressCardStyles);
  const state = stateOf(address);
  // Empty parts are dropped before joining, so a missing complement leaves no stray comma.
  const street = [address.textoLogradouro, address.textoComplemento].filter(Boolean).join(', ');
  const city = [address.textoMunicipioEndereco, address.siglaUf].filter(Boolean).join(' - ');
  // "Centro", "Recife" and "PE" give "Centro, Recife - PE". Without a district only "Recife - PE"
  // remains.
  const place = [address.textoBairro, city].filter(Boolean).join(', ');
  return (
    <Card onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.texts}>
          {state && <Tag {...state} light />}
          <Label>{address.textoTipoEndereco}</Label>
          <Caption soft>{street}</Caption>
          <Caption soft>{[place, formatZipCode(address.numeroCep)].filter(Boolean).join(' · ')}</Caption>
          {isYes(address.indicadorCorrespondencia) && (
            <View style={styles.mail}>
              <Icon name="ui-mail" size="small" color={styles.soft} />
              <Caption soft>Recebe sua correspondência</Caption>
            </View>
          )}
        </View>
        <Icon name="ui-chevron-small-right" color={styles.soft} />
      </View>
    </Card>
  );
}

/**
 * soft is a plain colour rather than a style, since the icons take it as a prop.
 */
const AddressCardStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  texts: { flex: 1, gap: 4 },
  mail: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  soft: tokens.ColorTextSoft,
}));
