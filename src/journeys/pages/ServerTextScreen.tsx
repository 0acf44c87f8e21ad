import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { useBack } from '../flow/useBack';
import { Loaded } from './Loaded';

/** The texts of one screen, as the bank's servers send them. Empty ones aren't shown. */
export interface ScreenTexts {
  textoTituloTela?: string;
  textoSubtituloTela?: string;
  textoSubtituloInformativo?: string;
  textoParagrafoPrimeiro?: string;
  textoParagrafoSegundo?: string;
  textoParagrafoTerceiro?: string;
  /** Of the page on which the attendance can be rated. */
  urlAvaliacao?: string;
}

interface Props {
  navigation: Navigation;
  /** Names the screen's texts. */
  code: string | number;
  load(): Promise<ScreenTexts>;
  /** The texts that the screen has room for; without it all. */
  shown?: (keyof ScreenTexts)[];
  /** The first one is the obvious next step. */
  buttons: { label: string; onPress(): void }[];
  onBack(): void;
  /** Leaves the whole journey. */
  onClose?(): void;
  onFailure?(error: Error): void;
  /** Without its texts the screen still lets the customer go on. */
  worksWithoutTexts?: boolean;
  /** Stands between the texts and the buttons. */
  children?: ReactNode;
  /** Follows the children. */
  renderEnd?(texts: ScreenTexts): ReactNode;
}

/** A screen whose texts the bank writes: the application knows only what can be done there. */
export function ServerTextScreen(props: Props) {
  const { navigation, code, load, shown, buttons, onBack, onClose, onFailure, worksWithoutTexts, children } = props;
  const query = useQuery({ queryKey: ['screen texts', code], queryFn: load }, queryClient);
  useBack(navigation, onBack);

  const report = useRef(onFailure);
  report.current = onFailure;
  useEffect(() => {
    if (query.error) report.current?.(query.error);
  }, [query.error]);

  const data = query.data ?? (query.error && worksWithoutTexts ? {} : undefined);
  return (
    <ScreenContainer
      header={<NavbarHeader onClose={onClose} />}
      footer={
        data && (
          <View style={{ gap: 8 }}>
            {buttons.map(({ label, onPress }, index) => (
              <Button key={label} label={label} kind={index ? 'transparent' : 'primary'} width="auto" onPress={onPress} />
            ))}
          </View>
        )
      }
    >
      <Loaded query={{ data, error: query.error, refetch: query.refetch }} shapes={1}>
        {(texts) => (
          <>
            <Texts texts={shown ? Object.fromEntries(shown.map((name) => [name, texts[name]])) : texts} />
            {children}
            {props.renderEnd?.(texts)}
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}

function Texts({ texts }: { texts: ScreenTexts }) {
  const { ColorTextSoft } = useTokens();
  const paragraphs = [texts.textoParagrafoPrimeiro, texts.textoParagrafoSegundo, texts.textoParagrafoTerceiro];
  return (
    <>
      {texts.textoTituloTela && <Title size="large">{texts.textoTituloTela}</Title>}
      {texts.textoSubtituloTela && <Paragraph size="large">{texts.textoSubtituloTela}</Paragraph>}
      {texts.textoSubtituloInformativo && <Paragraph color={ColorTextSoft}>{texts.textoSubtituloInformativo}</Paragraph>}
      {paragraphs.map((paragraph) => paragraph && <Paragraph key={paragraph}>{paragraph}</Paragraph>)}
    </>
  );
}
