import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Message } from '@/journeys/pages/Message';
import { AbroadScreen, LoadedAbroad } from '../frame/AbroadScreen';
import { useRotulos } from '../frame/store';
import { carregarNumerosCadastrados } from './operations';
import { useRelease } from './release';

/** Explains that transfers need a device that has been authorised. */
export default function HabilitarDispositivo({ navigation }: ScreenProps) {
  const rotulos = useRotulos();
  const phones = useAnswer(carregarNumerosCadastrados);
  const active = phones.data?.filter(({ situacao }) => situacao === 'ATIVO') ?? [];
  const [chosen, choose] = useState<string>();
  const phone = active.find(({ value }) => String(value) === chosen) ?? active[0];
  const { enviouSMSATOB, sendLink } = useRelease(navigation.goBack);

  return (
    <AbroadScreen
      title={rotulos.liberarDispositivo}
      footer={
        <Button
          width="auto"
          kind={enviouSMSATOB ? 'secondary' : 'primary'}
          label={enviouSMSATOB ? rotulos.enviarOutroLink : rotulos.enviarLink}
          disabled={!phone}
          onPress={() => phone && void sendLink(phone)}
        />
      }
    >
      {enviouSMSATOB ? (
        <Message iconName="ui-mobile" title={rotulos.linkEnviado} text={rotulos.linkEnviadoTexto} />
      ) : (
        <Paragraph>{rotulos.liberarDispositivoTexto}</Paragraph>
      )}
      <LoadedAbroad query={phones} isPart empty="drawn">
        {() => (
          <>
            <SectionHeading>{rotulos.qualCelular}</SectionHeading>
            <RadioButtonGroup
              accessibilityLabel={rotulos.qualCelular}
              options={active.map(({ value, label }) => ({ id: String(value), label }))}
              selectedId={phone && String(phone.value)}
              onSelect={choose}
            />
          </>
        )}
      </LoadedAbroad>
    </AbroadScreen>
  );
}
