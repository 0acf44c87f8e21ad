/*
 * Lets the customer agree to the game's terms: a row opens them through a link, and a checkbox
 * must be ticked before the footer button works. The ticked ids are kept in this component and
 * aren't passed on; the button just calls onAccept. If the link can't be opened, an alert appears
 * and the checkbox stays as it was.
 */
import { useState } from 'react';
import { KovLinking } from '@/core/files';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { alertError } from '@/journeys/task/run';

interface Props {
  /** The address of the terms, which may be a page or a PDF. The browser shows both. */
  link: string;
  onAccept(): void;
}

export function TermsOfUse({ link, onAccept }: Props) {
  // Empty at first, so the button is disabled. Ticking the single option gives a set of size 1,
  // which enables it.
  const [agreed, setAgreed] = useState(new Set<string>());
  return (
    <ScreenContainer header="Trilhon" footer={<Button label="Aceitar e jogar" disabled={agreed.size === 0} onPress={onAccept} />}>
      <Title size="large">Antes de começar</Title>
      <Paragraph>Para contar suas missões, o Trilhon olha o que você faz no Kov.</Paragraph>
      <CardRows>
        <NavigationLine
          label="Termos de uso"
          prefixIconProps={{ name: 'file-document' }}
          onPress={() => void KovLinking.openURL(link).catch(alertError)}
        />
      </CardRows>
      <CheckboxGroup
        options={[{ id: 'agreed', label: 'Li os termos de uso e concordo com eles' }]}
        checkedIds={agreed}
        onCheck={setAgreed}
      />
    </ScreenContainer>
  );
}
