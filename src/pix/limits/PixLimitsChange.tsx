import { Fragment } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { cellsOf, fieldOf, getUpdatedLimits, KINDS, type LimitCell, type Typed } from './limits';
import type { ByKind, Limits } from './operations';
import { loadChangeable } from './queries';
import { sendLimits } from './sendLimits';
import { PixLimitsTexts } from './texts';

const hintOf = ({ current, pending }: LimitCell) =>
  `Limite atual: ${writeMoney(current)}${pending === undefined ? '' : `. ${PixLimitsTexts.pendingConfimation}: ${writeMoney(pending)}`}`;

const sectionsOf = (limits: ByKind<Limits>) =>
  KINDS.map(({ name, title }) => ({ name, title, cells: cellsOf(limits[name]) })).filter(({ cells }) => cells.length);

/** Fields for all limits. Only changed ones are sent to the bank. */
export default function PixLimitsChange({ navigation }: ScreenProps) {
  const query = useAnswer(loadChangeable);
  const isEmpty = sectionsOf(query.data ?? {}).length === 0;
  return (
    <ScreenContainer header="Alterar limites" footer={!isEmpty && <Button label="Continuar" onPressFormBehavior="submit" />}>
      <Loaded query={query} listIn={sectionsOf} empty={{ iconName: 'file-dollar', title: 'Sua conta ainda não tem limites Pix' }}>
        {(limits, sections) => (
          <ScreenForm onSubmit={(typed) => void sendLimits(getUpdatedLimits(limits, typed as unknown as Typed), navigation)}>
            <Note>Uma redução vale na hora. Um aumento vale 24h depois de confirmado em outro canal.</Note>
            {sections.map(({ name, title, cells }) => (
              <Fragment key={title}>
                <SectionHeading>{title}</SectionHeading>
                {cells.map((cell) => (
                  <MoneyField
                    // After a lost answer, the limit may turn out to be the one that was typed.
                    key={`${cell.id} ${cell.current}`}
                    name={fieldOf(name, cell.id)}
                    label={cell.label}
                    hint={query.reloadError ? 'Não foi possível consultar o limite atual' : hintOf(cell)}
                    initialValue={Money.reais(cell.current)}
                    required
                  />
                ))}
              </Fragment>
            ))}
          </ScreenForm>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
