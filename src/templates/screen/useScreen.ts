import { useEffect, useState } from 'react';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/records';
import { executeAction } from '../actions/actions';
import { immaterialOf } from '../actions/immaterial';
import type { Screen } from '../actions/screen';
import { type BaseParams, firstAddress, journeyStack } from '../actions/stack';
import { type Configuration, LOADING_TYPES, type Params } from '../description/configuration';
import { defaultErrorConfiguration, embeddedConfigurations } from '../description/embedded';
import { fetchScreen, screenRequest } from '../description/operations';
import { entryOf } from '../description/reading';

const isDrawn = (configuration?: Configuration) => configuration !== undefined && !immaterialOf(configuration);

function givenConfiguration({ error, configuration }: BaseParams) {
  return error ? defaultErrorConfiguration(error.message) : configuration;
}

function createScreen(navigation: Navigation, key: string, params: BaseParams, onShow: (shown: Configuration) => void) {
  const { journey } = params;
  const address = params.firstScreen ? firstAddress(journey) : params;
  let shown = givenConfiguration(params);
  let storedRefreshParams: Params = {};
  let requests = 0;

  async function resolve(configuration: Configuration) {
    const immaterial = immaterialOf(configuration);
    if (!immaterial) {
      shown = configuration;
      return onShow(configuration);
    }
    await immaterial(screen);
    // A screen that only acted has nothing to come back to.
    if (!isDrawn(shown)) screen.leave();
  }

  const screen: Screen = {
    ...journeyStack(navigation, key, params),
    executeAction: (action, entries) => executeAction(screen, action, entries),
    getNavigation: () => navigation,
    getOstrelParams: () => journey,
    getParameters: () => shown?.parameters ?? {},
    getPreviousScreen: () => ({ configName: params.configName, templateName: shown?.parameters?.name }),
    callBack: () => params.callbackActionsPerformer?.(),

    navigateToEmbedded(name, parameters) {
      const build = entryOf(embeddedConfigurations, name);
      if (!build) throw new Error(`${name} não é uma embedded config disponivel em embeddedConfigurations`);
      const configuration = build(parameters);
      void screen.executeAction({ name: 'navigation', params: { type: LOADING_TYPES.PREDEFINED_SCREEN, configuration } });
    },

    async refreshScreen(added, once) {
      storedRefreshParams = { ...storedRefreshParams, ...added };
      const requestParams = { ...address.requestParams, ...storedRefreshParams, ...once };
      const own = ++requests;
      const configuration = await fetchScreen(screenRequest(journey, { ...address, requestParams }));
      // Only the latest request may write its answer. What that answer does is not waited for: it may ask the customer.
      if (own === requests) void resolve(configuration ?? {});
    },
  };

  function setUp() {
    if (shown) void resolve(shown);
    else screen.refreshScreen().catch((failure) => resolve(defaultErrorConfiguration(customerText(failure))));
  }
  return { screen, setUp };
}

/** The description that a screen shows, none while it is on its way, and the performer of its actions. */
export function useScreen(navigation: Navigation, key: string, params: BaseParams) {
  const [configuration, show] = useState(() => [givenConfiguration(params)].find(isDrawn));
  const [{ screen, setUp }] = useState(() => createScreen(navigation, key, params, show));
  useEffect(setUp, [setUp]);
  return { configuration, screen };
}
