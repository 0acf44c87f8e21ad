/*
 * Shows the basic components side by side in their main variants, grouped into titled samples. It
 * holds no state and passes no handlers, so it serves for judging looks and not behaviour.
 */
import { Sample } from '@/design-system/gallery';
import { KovActivityIndicator } from './KovActivityIndicator';
import { KovBadge } from './KovBadge';
import { KovButton } from './KovButton';
import { KovIcon } from './KovIcon';
import { KovText } from './KovText';
import { KovView } from './KovView';

/**
 * One caption for all the text sizes, so that differences between the lines come from the switches
 * alone.
 */
const text = 'Comprovante de pagamento';
/**
 * Contains a link and bold text, which gives `convertHtml` two kinds of tag to turn into
 * formatting.
 */
const link = 'Fale com a gente no <a href="tel:40040001">4004 0001</a> ou veja a <b>central de ajuda</b>.';

/**
 * Switches can be combined: `pill thin light` yields the light kind in the small size with pill
 * corners, while `primary bordered` yields an outlined badge. The disabled button names no kind
 * and therefore falls back to primary. `KovButton` calls its handler optionally, so pressing one
 * here does nothing.
 */
export default () => (
  <>
    <Sample title="KovText">
      <KovText largeTitle>{text}</KovText>
      <KovText title>{text}</KovText>
      <KovText mediumTitle>{text}</KovText>
      <KovText smallTitle>{text}</KovText>
      <KovText regular>{text}</KovText>
      <KovText small secondaryText>
        {text}
      </KovText>
      <KovText tiny error>
        {text}
      </KovText>
      <KovText convertHtml>{link}</KovText>
    </Sample>
    <Sample title="KovButton">
      <KovButton primary title="AVANÇAR" />
      <KovButton secondary title="AVANÇAR" />
      <KovButton transparentSecondary title="AVANÇAR" />
      <KovButton error title="EXCLUIR" />
      <KovButton disabled title="AVANÇAR" />
      <KovButton pill thin light title="VER TODOS" />
    </Sample>
    <Sample title="KovButton full" dark>
      <KovButton full topBorder title="CONFIRMAR" />
    </Sample>
    <Sample title="KovBadge" row>
      <KovBadge>Novo</KovBadge>
      <KovBadge primary>12</KovBadge>
      <KovBadge secondary>Em análise</KovBadge>
      <KovBadge primary bordered>
        Pago
      </KovBadge>
    </Sample>
    <Sample title="KovView, KovIcon">
      <KovView cell bottomBorder style={{ flexDirection: 'row', gap: 16 }}>
        <KovIcon name="bank-2" />
        <KovIcon name="credit-card" secondary />
        <KovIcon name="interface-alert-diamond" customColor="#B23525" size={32} />
        <KovIcon chevron />
        <KovIcon name="sem-desenho" />
        <KovActivityIndicator />
      </KovView>
    </Sample>
  </>
);
