import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useBack } from '@/journeys/flow/useBack';
import { Loaded } from '@/journeys/pages/Loaded';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { SecurityQuestionnaireService } from '../SecurityQuestionnaireService';
import { SecurityFlowTexts } from '../texts';

/** Texts of a screen that the bank's servers provide. Empty ones aren't shown. */
export interface ScreenTexts {
  textoTituloTela?: string;
  textoSubtituloTela?: string;
  textoSubtituloInformativo?: string;
  textoParagrafoPrimeiro?: string;
  textoParagrafoSegundo?: string;
  textoParagrafoTerceiro?: string;
  /** Address of the page for rating the service. */
  urlAvaliacao?: string;
}

interface Props {
  navigation: Navigation;
  /** The bank's number for the screen. */
  code?: number;
  /** The texts, if another screen has already loaded them. */
  known?: ScreenTexts;
  /** The texts that the screen shows. By default all. */
  shown?: (keyof ScreenTexts)[];
  /** The first button is the main one. */
  buttons: { label: string; onPress(): void }[];
  /** Between the texts and the buttons. */
  children?: ReactNode;
  /** After the children. */
  renderEnd?(texts: ScreenTexts): ReactNode;
}

/**
 * A screen whose texts come from the bank's servers. Only its actions are defined here, and customers can use them even if the
 * texts can't be loaded.
 */
export function ServerTextScreen(props: Props) {
  const { navigation, code, known, shown, buttons, children } = props;
  const query = useAskedOnce(async () => known ?? SecurityQuestionnaireService.getScreenTexts(code), { of: known ?? code });
  useBack(() => navigation.navigate('HomeTabContainer')); // at the tab from which the message was opened
  useErrorAlert(query.error, {
    title: SecurityFlowTexts.TITLE.OOOPS,
    // The bank only names the next screen once it has the customer's answer.
    text: code ? 'Recebemos sua resposta, mas não foi possível mostrar o que acontece agora.' : undefined,
    again: () => void query.refetch(),
  });

  const isReady = !query.isLoading;
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={
        isReady &&
        buttons.map(({ label, onPress }, index) => (
          <Button key={label} label={label} kind={index ? 'transparent' : 'primary'} onPress={onPress} />
        ))
      }
    >
      {!query.error && (
        <Loaded query={query} isPart>
          {(texts) => <Texts texts={shown ? Object.fromEntries(shown.map((name) => [name, texts[name]])) : texts} />}
        </Loaded>
      )}
      {isReady && children}
      {query.data && props.renderEnd?.(query.data)}
    </ScreenContainer>
  );
}

function Texts({ texts }: { texts: ScreenTexts }) {
  const paragraphs = [texts.textoParagrafoPrimeiro, texts.textoParagrafoSegundo, texts.textoParagrafoTerceiro];
  return (
    <>
      {texts.textoTituloTela && <Title size="large">{texts.textoTituloTela}</Title>}
      {texts.textoSubtituloTela && <Paragraph size="large">{texts.textoSubtituloTela}</Paragraph>}
      {texts.textoSubtituloInformativo && <Paragraph soft>{texts.textoSubtituloInformativo}</Paragraph>}
      {paragraphs.map((paragraph) => paragraph && <Paragraph key={paragraph}>{paragraph}</Paragraph>)}
    </>
  );
}
