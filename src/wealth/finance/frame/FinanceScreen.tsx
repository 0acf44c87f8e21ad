import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Loader } from '@/design-system/components/feedback/Loader';
import { useBack } from '@/journeys/flow/useBack';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { BankSelectionBar } from '../banks/BankSelectionBar';
import { type Bank, selectedOf } from '../banks/institutions';
import type { RequestView } from '../banks/operations';
import { useLinkedBanks } from '../banks/store';
import { openSynchronization } from '../banks/ways';
import { PeriodBars } from '../period/PeriodBars';
import type { Period } from '../period/period';
import { type ChosenPeriod, type PeriodRules, usePeriod } from '../period/usePeriod';
import { leave } from '../shared/leave';
import { type Host, offerOptions, type ScreenOption } from './options';
import { type OnboardingType, useNotices } from './useNotices';

/** The data that a screen's content needs for its requests. */
export interface Scope {
  /** The selected banks. There is always at least one. */
  banks: Bank[];
  allBanks: Bank[];
  period: Period;
  /** The customer's choice: a whole month, or a range of days. */
  chosen: ChosenPeriod;
  referenceDay: number;
  /** The screen has already shown a warning about an expiring consent, so it shouldn't show another invitation. */
  hasWarned: boolean;
}

interface Props extends Host {
  title: string;
  view: RequestView;
  /** Without it, the customer can't choose a month, and the current one is shown. */
  periods?: PeriodRules;
  /** Used while searching, or if a screen doesn't need these bars. */
  hides?: { banks?: boolean; periods?: boolean };
  options?: ScreenOption[];
  onboarding?: OnboardingType;
  /** Set while the screen shows an inner step, to return to the previous one. */
  onBack?(): void;
  /** Shows a close button instead of the back arrow. */
  isDismissed?: boolean;
  /** Shown above the banks. Like the footer, it only appears together with the content. */
  top?: ReactNode;
  footer?: ReactNode;
  /** The content needs its own scrolling and margins, for example `FinanceEntryList` or `TabPage`. */
  children(scope: Scope): ReactNode;
}

/** Layout of the finance manager's screens: header and options, banks, period, and placeholders until the content has loaded. */
export function FinanceScreen(props: Props) {
  const { navigation, title, periods, hides = {}, options = [], onBack, isDismissed, children } = props;
  const linked = useLinkedBanks(props.view);
  const choice = usePeriod(periods);
  const hasWarned = useNotices(props, linked.data, props.onboarding);
  useBack(onBack ?? (() => leave(navigation)));

  const allBanks = linked.data?.banks;
  const banks = useMemo(() => selectedOf(allBanks ?? []), [allBanks]);
  const isReady = choice !== undefined && banks.length > 0 && !linked.data?.isWaiting;

  const header = (
    <NavbarHeader
      title={title}
      showCloseButtonOnly={isDismissed}
      onClose={isDismissed ? () => leave(navigation) : undefined}
      rightIconButtons={[
        options.length > 0 && {
          iconProps: { name: 'ui-more-vert' },
          accessibilityLabel: 'Opções',
          onPress: () => void offerOptions(options, props),
        },
      ]}
    />
  );

  return (
    <ListScreen header={header} footer={isReady ? props.footer : undefined}>
      <Loaded query={{ ...linked, data: choice && linked.data }}>
        {(loaded) => (
          <>
            {isReady && props.top && <View style={above}>{props.top}</View>}
            {(!hides.banks || banks.length === 0) && (
              <BankSelectionBar
                linked={loaded}
                view={props.view}
                navigation={navigation}
                onPressMoreInfo={() => openSynchronization(props)}
              />
            )}
            {isReady && periods && !hides.periods && <PeriodBars choice={choice} rules={periods} />}
            {isReady ? (
              children({ ...choice, banks, allBanks: loaded.banks, hasWarned })
            ) : banks.length > 0 ? (
              <Loader type="spinner" message="Buscando os dados dos seus outros bancos..." style={{ flex: 1, padding: 24 }} />
            ) : (
              <Message iconName="bank" title="Nenhum banco selecionado" text="Selecione ao menos um banco para ver seus dados." />
            )}
          </>
        )}
      </Loaded>
    </ListScreen>
  );
}

const above = { gap: 12, paddingHorizontal: 16, paddingVertical: 8 };
