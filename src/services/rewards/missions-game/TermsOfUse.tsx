import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { isSecurePage } from '@/core/records';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { PREVIEW_TYPES } from '@/ui-kit/document/kinds';
import { BUTTON_MODE, type PreviewParams } from '@/ui-kit/document/preview-params';

interface Props {
  /** Opens the text of the terms. */
  link?: string;
  navigation: Navigation;
  onAccept(): void;
}

export function TermsOfUse({ link = '', navigation, onAccept }: Props) {
  const [agreed, setAgreed] = useState(new Set<string>());
  const preview = { documentType: PREVIEW_TYPES.PDF_URL, buttonMode: BUTTON_MODE.DOWNLOAD_PDF, resource: link };
  return (
    <ScreenContainer
      header={<NavbarHeader title="Trilhon" />}
      footer={<Button label="Aceitar e jogar" width="auto" disabled={agreed.size === 0} onPress={onAccept} />}
    >
      <Title size="large">Antes de começar</Title>
      <Paragraph>Para contar suas missões, o Trilhon olha o que você faz no Kov.</Paragraph>
      {isSecurePage(link) && (
        <CardRows>
          <NavigationLine
            chevron
            label="Termos de uso"
            prefixIconProps={{ name: 'file-document' }}
            onPress={() => navigation.navigate('DocumentPreviewScreen', preview satisfies PreviewParams)}
          />
        </CardRows>
      )}
      <CheckboxGroup
        options={[{ id: 'agreed', label: 'Li os termos de uso e concordo com eles' }]}
        checkedIds={agreed}
        onCheck={setAgreed}
      />
    </ScreenContainer>
  );
}
