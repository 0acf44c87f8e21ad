import { useEffect, useEffectEvent, useState } from 'react';
import { customerText, lacksConnection } from '@/core/errors';
import { useAskedOnce } from '@/core/query';
import type { Navigation } from '@/core/records';
import { untilUncovered } from '@/design-system/overlay';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { alertError } from '@/journeys/task/run';
import { executeAction } from '../actions/actions';
import type { Screen } from '../actions/screen';
import { type BaseParams, firstAddress, journeyStack } from '../actions/stack';
import { type Configuration, LOADING_TYPES, type Params } from '../description/configuration';
import { defaultErrorConfiguration, embeddedConfigurations, inItsPlace } from '../description/embedded';
import { fetchScreen, screenRequest } from '../description/operations';
import { entryOf } from '../description/reading';

/** More consecutive descriptions without a screen than this must be an endless loop. */
const MAX_ACTS_IN_A_ROW = 5;

/** This template runs an action instead of showing something. */
const onlyActs = (configuration: Configuration) => configuration.parameters?.name === 'PerformAction';

const isDrawn = (configuration?: Configuration) => configuration !== undefined && !onlyActs(configuration);

function givenConfiguration({ error, configuration }: BaseParams) {
  return error ? defaultErrorConfiguration(customerText(error)) : configuration;
}

function createScreen(navigation: Navigation, key: string, params: BaseParams, onShow: (shown: Configuration) => void) {
  const { journey } = params;
  const address = params.firstScreen ? firstAddress(journey) : params;
  let shown = givenConfiguration(params);
  let storedRefreshParams: Params = {};
  let requests = 0;
  /** The descriptions without a screen since the last one that was drawn. `areResult`: an order has led to them. */
  const acts = { inARow: isDrawn(shown) ? 0 : (params.actsInARow ?? 0), areResult: params.isResult };
  /** Number of descriptions that are still being processed. One may request the next. */
  let resolving = 0;

  function draw(configuration: Configuration) {
    shown = configuration;
    acts.inARow = 0;
    acts.areResult = false;
    onShow(configuration);
  }

  async function take(configuration: Configuration) {
    resolving += 1;
    await screen.resolve(configuration, draw);
    resolving -= 1;
    // A screen that only ran an action has nothing to show when the customer comes back.
    if (resolving === 0 && !isDrawn(shown)) screen.leave();
  }

  const screen: Screen = {
    ...journeyStack(navigation, key, params, acts),
    executeAction(action, entries) {
      acts.inARow = 0;
      return executeAction(screen, action, entries);
    },
    getNavigation: () => navigation,
    getOstrelParams: () => journey,
    getParameters: () => shown?.parameters ?? {},
    getPreviousScreen: () => ({ configName: params.configName, templateName: shown?.parameters?.name }),
    callBack: () => params.callbackActionsPerformer?.(),

    async resolve(configuration, show) {
      if (!screen.isThere()) return;
      if (!onlyActs(configuration)) return show(configuration);
      if (++acts.inARow > MAX_ACTS_IN_A_ROW) return show(inItsPlace(acts.areResult));
      await executeAction(screen, configuration.parameters?.performAction?.action);
    },

    navigateToEmbedded(name, parameters) {
      const build = entryOf(embeddedConfigurations, name);
      if (!build) throw new Error(`${name} não é uma embedded config disponivel em embeddedConfigurations`);
      const configuration = build(parameters);
      void screen.executeAction({ name: 'navigation', params: { type: LOADING_TYPES.PREDEFINED_SCREEN, configuration } });
    },

    async refreshScreen(added, once) {
      const before = storedRefreshParams;
      storedRefreshParams = { ...before, ...added };
      const requestParams = { ...address.requestParams, ...storedRefreshParams, ...once };
      const own = ++requests;
      const configuration = await fetchScreen(screenRequest(journey, { ...address, requestParams })).catch((failure) => {
        // The screen still shows what was requested before.
        if (own === requests) storedRefreshParams = before;
        throw failure;
      });
      // Only the latest request counts. We don't wait for its actions, because they may ask the customer something.
      if (own === requests) void take(configuration);
    },
  };

  /**
   * The error screen itself only leads home, so an alert offers another try. What lacks the line comes by itself. If a message is already
   * open, customers read it first: it may say that nobody knows whether they have paid.
   */
  async function fail(failure: Error, again: () => void) {
    void take(inItsPlace(params.isResult, customerText(failure)));
    if (isRefusedQuestion(failure) || lacksConnection(failure)) return;
    await untilUncovered();
    if (screen.isThere()) alertError(failure, { title: 'Não foi possível carregar', again });
  }
  const load = () => fetchScreen(screenRequest(journey, address));
  return { screen, load, take, fail };
}

/** Returns the description to show, or undefined while it is loading, and the functions for its actions. */
export function useScreen(navigation: Navigation, key: string, params: BaseParams) {
  const [given] = useState(() => givenConfiguration(params));
  const [configuration, show] = useState(() => [given].find(isDrawn));
  const [{ screen, load, take, fail }] = useState(() => createScreen(navigation, key, params, show));
  const [isLoaded, setLoaded] = useState(given !== undefined);
  const { data = given, error, refetch } = useAskedOnce(load, { enabled: !isLoaded });

  const begin = useEffectEvent((loaded: Configuration) => {
    setLoaded(true);
    void take(loaded);
  });
  useEffect(() => {
    if (data) begin(data);
  }, [data]);
  useEffect(() => {
    if (error) void fail(error, refetch);
  }, [error, fail, refetch]);
  return { configuration, screen };
}
