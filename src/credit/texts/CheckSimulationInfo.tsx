import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { Note } from '@/journeys/pages/Note';
import { shareClauses } from '../authorisation/clauses';
import { joinLines } from '../shared/joinLines';

export interface ReaderParams {
  title?: string;
  text?: string;
  /** `text` as lines from the bank. */
  textList?: object[];
  /** Highlighted below the text. */
  info?: string;
  /** Set for the general terms, which can be downloaded. */
  showDownloadBtn?: boolean;
}

/** A screen that shows a long text. */
export default function CheckSimulationInfo({ route }: ScreenProps<ReaderParams>) {
  const { title, textList, text = joinLines(textList), info, showDownloadBtn } = route.params;
  return (
    <ScreenContainer
      header={<NavbarHeader />}
      footer={showDownloadBtn && <Button label="SALVAR OU COMPARTILHAR" kind="secondary" onPress={() => void shareClauses()} />}
    >
      {title ? <Title size="large">{title}</Title> : null}
      <Paragraph>{text}</Paragraph>
      {info ? <Note>{info}</Note> : null}
    </ScreenContainer>
  );
}
