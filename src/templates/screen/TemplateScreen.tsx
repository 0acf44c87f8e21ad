/*
 * Gets a screen's description through `useScreen`, checks whether it can be drawn and hands it to
 * the component registered under its name. A description with a fault is replaced by one from
 * `inItsPlace` that is given the reason. The performer and the parameters reach the template
 * through contexts.
 */
import { useEffect } from 'react';
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/records';
import { ParametersContext, PerformerContext } from '../actions/screen';
import type { BaseParams } from '../actions/stack';
import type { Configuration } from '../description/configuration';
import { inItsPlace } from '../description/embedded';
import { asText, entryOf, isRecord } from '../description/reading';
import { GatheringProvider } from '../frame/gathering';
import { TemplateHostScreen } from '../frame/TemplateHostScreen';
import { Net } from '../items/Net';
import { isBlank } from './blank';
import { useOverlay } from './overlay';
import { templates } from './templates';
import { useScreen } from './useScreen';

export interface TemplateScreenProps {
  navigation: Navigation;
  route: { key: string; params: BaseParams };
}

const NO_NAME = 'Não foi possível recuperar o nome do template na configuração';
const UNKNOWN_NAME = 'Esta tela precisa de uma versão mais nova do aplicativo.';
const NOTHING_TO_SHOW = 'Esta tela veio sem conteúdo. Tente novamente mais tarde.';

/** Why a description can't be shown. Undefined if it can. */
function faultOf({ parameters }: Configuration): string | undefined {
  // The order matters: `isBlank` takes templates it doesn't list for filled, so an unknown name
  // has to be caught before it.
  if (!parameters?.name) return NO_NAME;
  if (!entryOf(templates, parameters.name)) return UNKNOWN_NAME;
  return isBlank(parameters) ? NOTHING_TO_SHOW : undefined;
}

/** Draws every screen of a server-driven journey. */
export function TemplateScreen({ navigation, route: { key, params } }: TemplateScreenProps) {
  const { configuration, screen } = useScreen(navigation, key, params);
  useOverlay(configuration, screen);
  // Runs again when `params` changes, not when a refresh brings another description.
  useEffect(() => {
    const { partnerName, serviceName } = params.journey;
    track({ category: 'OSTREL', action: `${partnerName}/${serviceName}`, name: params.configName ?? params.entryPoint ?? '' });
  }, [params]);

  // The hooks have to stay above this return. Until there is something to draw, the title is taken
  // from `nextTemplate`.
  if (!configuration) return <TemplateHostScreen headerTitle={asText(params.nextTemplate?.title)} />;
  const fault = faultOf(configuration);
  // `isResult` is passed on because the replacement may have to differ after an order.
  const shown = fault ? inItsPlace(params.isResult, fault) : configuration;
  return (
    <PerformerContext value={screen}>
      <Net description={configuration} fallback={<Template configuration={inItsPlace(params.isResult)} />}>
        <Template configuration={shown} />
      </Net>
    </PerformerContext>
  );
}

/**
 * Expects a name that `templates` knows, which `faultOf` has checked for descriptions from
 * `useScreen`. The provider encloses the template, because hooks such as `useChosenValues` are
 * called inside it.
 */
function Template({ configuration: { parameters = {} } }: { configuration: Configuration }) {
  const Drawing = templates[parameters.name ?? ''];
  return (
    <ParametersContext value={parameters}>
      <GatheringProvider>
        <Drawing params={isRecord(parameters.templateParams) ? parameters.templateParams : {}} />
      </GatheringProvider>
    </ParametersContext>
  );
}
