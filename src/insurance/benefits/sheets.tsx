/*
 * Builds the sheets and messages for redeemed benefits and reports clicks on them. A benefit's
 * status decides between the voucher and the refusal, and both are shown through `openInfo`.
 */
import { track } from '@/core/analytics';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { isSecurePage } from '@/core/records';
import { withoutAccents } from '@/core/text';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';

// An insured customer's benefit, as the list shows it.

export interface InsuranceBenefit {
  /** 2 if the voucher is available, 3 if it isn't. */
  valorAbrirTelaConsultaStatus: number;
  textoLinkResgate?: string;
  textoMotivoErro?: string;
}

const { BROWSER } = NavigationTypes;

interface Info {
  title: string;
  paragraph?: string;
  /** Adds a button that opens this page. */
  page?: string;
}

/**
 * Without a page, FECHAR is the one button and takes the primary style; with a page, it steps back
 * behind RESGATAR.
 */
const openInfo = ({ page, ...sheet }: Info) => {
  const close = openBottomSheet({
    ...sheet,
    buttonGroupProps: {
      children: [
        page && <Button key="use" label="RESGATAR" onPress={() => void open({ type: BROWSER, target: page })} />,
        <Button key="close" label="FECHAR" kind={page ? 'transparent' : 'primary'} />,
      ],
    },
    // The arrow function delays the call until a press, when `close` has been assigned.
    onPressButton: () => close(),
  });
};

export function openInsuranceBenefitSheet(benefit: InsuranceBenefit): void {
  const { valorAbrirTelaConsultaStatus: status, textoLinkResgate = '', textoMotivoErro = '' } = benefit;
  // A link that fails the check is shown as plain text and gets no button.
  const voucher = {
    title: 'Seu voucher está disponível',
    ...(isSecurePage(textoLinkResgate) ? { page: textoLinkResgate } : { paragraph: textoLinkResgate }),
  };
  // Any status other than 2 ends here, but the reason is shown for 3 alone.
  const refusal = {
    title: 'Este benefício não está disponível agora',
    paragraph: status === 3 ? textoMotivoErro.toLowerCase() : '',
  };
  openInfo(status === 2 ? voucher : refusal);
}

export const showNoRedemption = (navigation: Navigation) =>
  ask({
    title: 'Parece que você ainda não fez nenhum resgate.',
    text: 'Acompanhe de perto os benefícios que você resgatou. Explore todas as vantagens de ser um cliente superprotegido e aproveite nossos benefícios exclusivos.',
    yes: 'FECHAR',
  }).then(navigation.goBack);

/** The event for "Meus Pontos/Dia" is named "HOME||MEUS_BENEFICIOS||MEUS_PONTOS||DIA". */
export function trackMyBenefitsClick(label: string): void {
  // "Desconto na farmácia" becomes "HOME||MEUS_BENEFICIOS||DESCONTO_NA_FARMACIA". Each whitespace
  // character gives its own underscore, so two spaces give two.
  const name = `HOME||MEUS_BENEFICIOS||${label}`.replace(/\s/g, '_').replaceAll('/', '||');
  track({
    category: 'Home',
    action: 'CLICK',
    name: withoutAccents(name).toUpperCase(),
  });
}
