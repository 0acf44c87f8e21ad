/*
 * Decides which message a focused screen shows, using stored marks to avoid repeating them. The
 * effect runs when the screen gains focus or the linked banks bring a reason. It tries the
 * introduction first and stops there if that opened. The expiry warning then gets its turn on a
 * later run, for example when the customer returns to the screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { KovDeviceInfo } from '@/core/device';
import type { Navigation } from '@/core/navigation';
import { today } from '@/design-system/calendar/months';
import { defineMark } from '@/journeys/task/mark';
import { closeSmallBanner, showSmallBanner } from '@/ui-kit/overlays/smallBanner';
import type { LinkedBanks } from '../banks/store';
import { linkBank } from '../banks/ways';
import type { FinanceProps } from '../shared/leave';

export type OnboardingType = 'Extrato' | 'Agenda' | 'FinancialPlannings' | 'Meus gastos';

const seen = (what: string) => defineMark('BANKS_FS', what, 'true');

const warnOfDueDate = (navigation: Navigation) =>
  showSmallBanner({
    title: 'Atenção!',
    description: 'O compartilhamento de dados de um dos seus outros bancos está prestes a vencer.',
    primaryButton: { label: 'Vamos lá!', onPress: () => linkBank(navigation) },
    duration: 10_000,
    positionOffset: KovDeviceInfo.safeAreaInsets.bottom + (Platform.OS === 'ios' ? 0 : 20),
  });

/**
 * Shows a screen's messages one at a time: first its introduction, and later, at most once a day, a warning that a consent is
 * about to expire. Returns true after the warning was shown.
 */
export function useNotices({ navigation, route }: FinanceProps, linked?: LinkedBanks, onboarding?: OnboardingType): boolean {
  const isFocused = useIsFocused();
  const [hasWarned, setWarned] = useState(false);
  const type = linked?.wantsOnboarding ? onboarding : undefined;
  const closeBundleOnBack = !route.params.goBack;
  const isExpiring = linked?.isConsentExpiring;

  useEffect(() => {
    if (!isFocused || !(type || isExpiring)) return;
    // The marks are awaited, so the customer may have left in the meantime. The cleanup clears
    // this flag, and both callbacks check it before they show anything.
    let isInFront = true;
    async function tell() {
      let isOnboarding = false;
      if (type) {
        await seen(`ONBOARDING_${type}`).once(() => {
          if (isInFront) navigation.navigate('OnboardingHandler', { type, closeBundleOnBack });
          isOnboarding = isInFront;
          return isOnboarding;
        });
      }
      if (isOnboarding || !isExpiring) return;
      // The day is part of the mark's name, so tomorrow's warning has a mark of its own.
      await seen(`DUE_DATE_WARNING_${today()}`).once(() => {
        if (!isInFront) return false;
        setWarned(true);
        warnOfDueDate(navigation);
      });
    }
    // A failure here only costs the message. The screen itself carries on.
    tell().catch(() => {});
    return () => {
      isInFront = false;
      closeSmallBanner();
    };
  }, [isFocused, type, isExpiring, navigation, closeBundleOnBack]);

  return hasWarned;
}
