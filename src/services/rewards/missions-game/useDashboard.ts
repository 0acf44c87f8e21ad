import { useEffect, useRef, useState } from 'react';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { isSecurePage } from '@/core/records';
import { KovAsyncStorage } from '@/core/storage';
import { isYes } from '@/core/text';
import { currentLogin } from '@/core/user';
import { defineMark } from '@/journeys/task/mark';
import { run } from '@/journeys/task/run';
import { KovReinforcementAnimation } from '@/ui-kit/overlays/KovReinforcementAnimation';
import { alertGameError, report, tellNoGame } from './messages';
import { acceptInvitation, type Group, getSeasonsGroup, getUseTerms, postUseTerms } from './operations';
import { gameAt, otherGroup, type Place, prepareSeason, stepSeason } from './seasons';

const onboarded = defineMark('TRILHON', 'ONBOARDING_STATUS', 'ONBOARDED');

const DASHBOARD_SHOULD_REFRESH_KEY = 'DASHBOARD_SHOULD_REFRESH';
const DASHBOARD_SHOULD_REFRESH_VALUE = 'true';
const storage = new KovAsyncStorage('TRILHON');

/** Returns true if something has changed on one of the game's web pages, and resets this. */
async function takeRefresh(): Promise<boolean> {
  const isAsked = (await storage.get(DASHBOARD_SHOULD_REFRESH_KEY).catch(() => null)) === DASHBOARD_SHOULD_REFRESH_VALUE;
  if (isAsked) await storage.put(DASHBOARD_SHOULD_REFRESH_KEY, '').catch(() => {});
  return isAsked;
}

interface Dashboard extends Place {
  groupData: Group[];
  useTermsAccepted: boolean;
  useTermsURL: string;
  showOnboarding: boolean;
}

async function load(codigoConvite?: string): Promise<Dashboard> {
  // Customers can play even if the invitation has expired.
  if (codigoConvite) await acceptInvitation({ codigoConvite }).catch(() => {});
  const groupData = await getSeasonsGroup();
  const { indicadorAceiteTermos, textoLinkTermosUso } = await getUseTerms();
  const showOnboarding = !(await onboarded.isSet());
  const useTermsAccepted = isYes(indicadorAceiteTermos);
  // Nobody can agree to terms that they can't read.
  if (!useTermsAccepted && !isSecurePage(textoLinkTermosUso)) throw new KovError('Os termos de uso não estão disponíveis agora.');
  // One of the two groups may have no seasons at the moment.
  const activeGroupIndex = Math.max(
    0,
    groupData.findIndex(({ listaJogo }) => listaJogo?.length),
  );
  return { groupData, useTermsAccepted, useTermsURL: textoLinkTermosUso, showOnboarding, activeGroupIndex, seasonIndex: 0 };
}

/** The content and actions of the game's first page. */
export function useDashboard(navigation: Navigation, invitation?: string) {
  const [state, setState] = useState<Dashboard>();
  const [error, setError] = useState<Error | null>(null);
  const change = (changes: Partial<Dashboard>) => setState((former) => former && { ...former, ...changes });

  /** The opening animation only ends when the whole game is there, and an invitation is accepted only once. */
  async function start() {
    const login = currentLogin();
    setError(null);
    KovReinforcementAnimation.show('Abrindo o Trilhon');
    try {
      const loaded = await load(invitation);
      if (login.isOver) return;
      setState(loaded);
      if (gameAt(loaded.groupData, loaded)) {
        KovReinforcementAnimation.leave();
        if (loaded.showOnboarding) report('VIEW_ONBOARDING_EVENT');
      } else KovReinforcementAnimation.hide(true, tellNoGame);
    } catch (failure) {
      if (login.isOver) return;
      setError(failure as Error);
      KovReinforcementAnimation.hide(false, () => alertGameError(failure as Error));
    }
  }

  const latest = useRef(start);
  latest.current = start;
  useEffect(() => void latest.current(), []);
  useEffect(
    () => navigation.addListener('focus', () => void takeRefresh().then((isAsked) => void (isAsked && bankChanged()))),
    [navigation],
  );

  function finishOnboarding() {
    report('COMPLETE_ONBOARDING_EVENT');
    void onboarded.set();
    change({ showOnboarding: false });
  }

  /** Keeps showing the current group until the first season of the other one has loaded. */
  async function loadNewGame() {
    if (!state) return;
    const place = otherGroup(state);
    const game = gameAt(state.groupData, place);
    const login = currentLogin();
    KovReinforcementAnimation.show('Abrindo o outro jogo');
    try {
      if (game) await prepareSeason(game);
      if (login.isOver) return;
      if (!game) return KovReinforcementAnimation.hide(true, tellNoGame);
      change(place);
      KovReinforcementAnimation.leave();
    } catch (failure) {
      if (!login.isOver) KovReinforcementAnimation.hide(false, () => alertGameError(failure as Error));
    }
  }

  /** Keeps showing the current season until the other one has loaded. */
  async function goTo(place?: Place) {
    const game = state && place && gameAt(state.groupData, place);
    if (!game) return;
    if (await run(() => prepareSeason(game), alertGameError)) change(place);
  }

  return {
    state,
    error,
    retry: () => void start(),
    finishOnboarding,
    /** After the introduction, the customer sees the terms. The introduction only counts as completed once they accept these. */
    goToTerms: () => change({ showOnboarding: false }),
    async onAcceptUseTerms() {
      if (!(await run(() => postUseTerms(), alertGameError))) return;
      finishOnboarding();
      change({ useTermsAccepted: true });
      report('ACCEPT_TERMS_CONDITIONS_EVENT');
    },
    loadNewGame: () => void loadNewGame(),
    previousSeason: () => void (state && goTo(stepSeason(state.groupData, state, -1))),
    nextSeason: () => void (state && goTo(stepSeason(state.groupData, state, 1))),
  };
}
