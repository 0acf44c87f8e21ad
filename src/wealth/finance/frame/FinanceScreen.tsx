import { type ReactNode, useMemo } from 'react';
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
import { type Choice, type PeriodRules, usePeriod } from '../period/usePeriod';
import { leave } from '../shared/leave';
import { type Host, offerOptions, type ScreenOption } from './options';
import { type OnboardingType, useNotices } from './useNotices';

/** All that a screen's content needs for its questions. */
export interface Scope {
  /** The selected ones: there is at least one. */
  banks: Bank[];
  allBanks: Bank[];
  period: Period;
  /** The month, uncut, or the customer's own days. */
  chosen: Choice;
  referenceDay: number;
  /** The screen has warned that a consent expires, and should invite to no other one. */
  hasWarned: boolean;
}

interface Props extends Host {
  title: string;
  view: RequestView;
  /** Absent: there are no months to choose from, and the period is the current one. */
  periods?: PeriodRules;
  /** For a search, or for a screen that takes the banks as they are. */
  hides?: { banks?: boolean; periods?: boolean };
  options?: ScreenOption[];
  onboarding?: OnboardingType;
  /** While the screen is on an inner step: the way to the one before. */
  onBack?(): void;
  /** A close mark stands in the place of the arrow. */
  isDismissed?: boolean;
  /** Above the banks, and like the footer only together with the content. */
  top?: ReactNode;
  footer?: ReactNode;
  /** It scrolls by itself and brings its own margins: an `EntryList`, a `TabPage`. */
  children(scope: Scope): ReactNode;
}

/** The frame of the manager's screens: header and options, the banks, the period, and what shows until there is content. */
export function FinanceScreen(props: Props) {
  const { navigation, title, periods, hides = {}, options = [], onBack, isDismissed, children } = props;
  const linked = useLinkedBanks(props.view);
  const choice = usePeriod(periods);
  const hasWarned = useNotices(props, linked.data, props.onboarding);
  useBack(navigation, onBack ?? (() => leave(navigation)));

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
      <Loaded query={{ ...linked, data: choice && linked.data }} shapes={3} isList>
        {(loaded) => (
          <>
            {isReady && props.top}
            {(!hides.banks || banks.length === 0) && (
              <BankSelectionBar linked={loaded} navigation={navigation} onPressMoreInfo={() => openSynchronization(props)} />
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
