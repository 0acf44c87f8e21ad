import { Fragment } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { Money, writeMoney } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { cellsOf, fieldOf, getUpdatedLimits, KINDS, type LimitCell, type Typed } from './limits';
import type { Limits } from './operations';
import { sendLimits } from './sendLimits';
import { PixLimitsTexts } from './texts';

type Props = ScreenProps<{ limitsData?: Limits; limitsDataAgendado?: Limits; limitsDataPessoasCadastradas?: Limits }>;

const hintOf = ({ current, pending }: LimitCell) =>
  `Limite atual: ${writeMoney(current)}${pending === undefined ? '' : `. ${PixLimitsTexts.pendingConfimation}: ${writeMoney(pending)}`}`;

/** Fields for all limits. Only changed ones are sent to the bank. */
export default function PixLimitsChange({ navigation, route: { params } }: Props) {
  const limits = {
    limitesPIX: params.limitsData,
    limitesPIXAgendado: params.limitsDataAgendado,
    limitesPIXPessoasCadastradas: params.limitsDataPessoasCadastradas,
  };
  const sections = KINDS.map(({ name, title }) => ({ name, title, cells: cellsOf(limits[name]) })).filter(
    ({ cells }) => cells.length,
  );
  return (
    <ScreenContainer
      header={<NavbarHeader title="Alterar limites" />}
      footer={sections.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {sections.length === 0 ? (
        <Message iconName="file-dollar" title="Sua conta ainda não tem limites Pix" />
      ) : (
        <ScreenForm onSubmit={(typed) => void sendLimits(getUpdatedLimits(limits, typed as unknown as Typed), navigation)}>
          <Note>Uma redução vale na hora. Um aumento vale 24h depois de confirmado em outro canal.</Note>
          {sections.map(({ name, title, cells }) => (
            <Fragment key={title}>
              <SectionHeading>{title}</SectionHeading>
              {cells.map((cell) => (
                <MoneyField
                  key={cell.id}
                  name={fieldOf(name, cell.id)}
                  label={cell.label}
                  hint={hintOf(cell)}
                  initialValue={Money.reais(cell.current)}
                  required
                />
              ))}
            </Fragment>
          ))}
        </ScreenForm>
      )}
    </ScreenContainer>
  );
}
