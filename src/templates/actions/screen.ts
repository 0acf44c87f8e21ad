import { createContext, useContext } from 'react';
import type { Journey, Navigation } from '@/core/records';
import type { Action, Configuration, Parameters, Params } from '../description/configuration';
import { isNamed } from '../description/reading';
import type { journeyStack } from './stack';

/** What the customer adds to an action. */
export interface Entries {
  values?: Params;
  /** Secrets and files: they go with this one request, and are kept for no later one. */
  once?: Params;
  /** The customer signs the action with a password, asked for under this title. */
  signedAs?: string;
}

/** The screen as its templates know it. They never act themselves. */
export interface ActionPerformer {
  executeAction(action?: Action, entries?: Entries): Promise<void>;
  navigateToEmbedded(name: string, parameters: Parameters): void;
  /** Asks for the screen's description again. `parameters` stay for later times, `once` don't. Fails when the request does. */
  refreshScreen(parameters?: Params, once?: Params): Promise<void>;
  getNavigation(): Navigation;
  getOstrelParams(): Journey;
}

/** The screen as its actions know it. */
export interface Screen extends ActionPerformer, ReturnType<typeof journeyStack> {
  /** Of the description on show. */
  getParameters(): Parameters;
  getPreviousScreen(): { configName?: string; templateName?: string };
  /** Performs a description that only acts, or shows any other by `show`. Nothing, once the customer has left the screen. */
  resolve(configuration: Configuration, show: (drawn: Configuration) => void): Promise<void>;
  /** Has the screen below perform its `callbackActions`. */
  callBack(): void;
}

export const PerformerContext = createContext<ActionPerformer | null>(null);
export const usePerformer = () => useContext(PerformerContext) as ActionPerformer;

export const ParametersContext = createContext<Parameters>({});
export const useParameters = () => useContext(ParametersContext);

/** Gives the press handler of an action; of one without a name none, so that nothing looks pressable. */
export function useBindAction() {
  const performer = usePerformer();
  return (action?: Action, values?: Params) =>
    isNamed(action) ? () => void performer.executeAction(action, { values }) : undefined;
}
