/*
 * Opens unpublished work from a developer's machine or from the Ostrel platform. The screen first
 * rules out production, then shows one of two forms. The Ostrel form hands its values straight to
 * openOstrel, while the local one parses the typed JSON, finds the server's address and reports
 * failures in an alert.
 */
import { useState } from 'react';
import { environment, isProductionNow } from '@/core/bundles';
import type { KovError } from '@/core/errors';
import { NavigationTypes, type ScreenProps } from '@/core/navigation';
import { canOpen } from '@/journeys/entries';
import { Message } from '@/journeys/pages/Message';
import { KovActivityIndicator } from '@/ui-kit/basics/KovActivityIndicator';
import { KovButtonGroup } from '@/ui-kit/basics/KovButtonGroup';
import { KovContainer } from '@/ui-kit/basics/KovContainer';
import { KovStatusBar } from '@/ui-kit/basics/KovStatusBar';
import { KovView } from '@/ui-kit/basics/KovView';
import { KovInput } from '@/ui-kit/form/KovInput';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { Configuration, ParametersInput } from './Configuration';
import { openOstrel } from './openOstrel';
import { openServedBundle } from './openServedBundle';
import { parseParameters } from './parseParameters';

const OstrelConfiguration = () => (
  <Configuration
    title="Configurações para testes na plataforma Ostrel"
    info="Preencha o formulário abaixo com o nome do parceiro, do serviço e o nome do ponto de entrada (os padrões são: menu, container, widget, welcome)."
    actionName="ABRIR JORNADA"
    onSubmit={openOstrel}
  >
    <KovInput label="Nome do Parceiro" formID="partnerName" {...asTyped} />
    <KovInput label="Nome do Serviço" formID="serviceName" {...asTyped} />
    <KovInput label="Entry point" formID="entryPoint" {...asTyped} />
    <ParametersInput formID="requestParams" />
  </Configuration>
);

/**
 * Spread into the three name fields so that the keyboard doesn't alter what is typed. It is read
 * on rendering, so it may stand below the component that uses it.
 */
const asTyped = { type: 'no-mask', autoCorrect: false, autoCapitalize: 'none' } as const;

/** Lets developers open bundles and journeys that haven't been published yet. */
export default function LocalBundleConfig({ navigation }: ScreenProps) {
  return (
    <KovContainer safebarTemplate={KovContainer.SAFE_AREA_TEMPLATE.SAFE_AREA_TEMPLATE_ONLY_NAVIGATION}>
      <KovStatusBar translucent backgroundColor="transparent" />
      <KovNavigationHeader title="Área do Desenvolvedor" navigation={navigation} />
      {/* No entry leads here in production, but somebody might still find a way. */}
      {isProductionNow() ? <Message title="Disponível só em versões de desenvolvimento" /> : <Configurations />}
    </KovContainer>
  );
}

const LOCAL = 'BUNDLES LOCAL';
const OSTREL = 'OSTREL';

function Configurations() {
  const [chosen, choose] = useState(LOCAL);
  // Keeps the typed JSON here because the form is unmounted while the indicator shows. Without it,
  // a failed attempt would bring back an empty field.
  const [json, setJson] = useState('');
  const [requesting, setRequesting] = useState(false);

  async function openBundle(typed: string) {
    setJson(typed);
    setRequesting(true);
    try {
      // The address and the parsing are inside the try as well, so an error from either also ends
      // in the alert.
      await openServedBundle(await getURL(), parseParameters(typed));
    } catch (error) {
      const { message, title } = error as KovError;
      // The title is left out when it only repeats the message, so the same sentence isn't shown
      // twice.
      KovAlert.alert(message, 'ERROR', title === message ? undefined : title);
    }
    // Reached after success and failure alike, since the catch doesn't throw again; the form then
    // returns.
    setRequesting(false);
  }

  // Replaces the whole form, so a second press can't start another opening meanwhile.
  if (requesting) {
    return (
      <KovView style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <KovActivityIndicator />
      </KovView>
    );
  }
  // Without permission to open Ostrel the buttons are missing, and chosen stays at its first
  // value, the local form.
  return (
    <>
      {canOpen({ type: NavigationTypes.OSTREL }) && (
        <KovButtonGroup items={[LOCAL, OSTREL]} selected={chosen} onPressItem={choose} style={{ padding: 16 }} />
      )}
      {chosen === LOCAL ? (
        <Configuration
          title="Configurações do Bundle Local de Desenvolvimento"
          info="Preencha o formulário abaixo, se necessário, para fornecer algumas informações para que o bundle seja aberto corretamente."
          actionName="ABRIR BUNDLE"
          onSubmit={(values) => openBundle(values.JSON)}
        >
          <ParametersInput formID="JSON" value={json} />
        </Configuration>
      ) : (
        <OstrelConfiguration />
      )}
    </>
  );
}

/** Address from which a developer's machine serves bundles. */
const getURL = async () => (await environment()).localServer || 'localhost:8081';
