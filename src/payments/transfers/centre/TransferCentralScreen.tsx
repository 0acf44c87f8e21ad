/*
 * Lets the customer choose who receives a transfer, through a form, the favourites or the recent
 * ones. When the route carries a name, the voice screen takes over and the tabs aren't drawn.
 * Otherwise a choice in a tab either goes straight on to the screen for the value or fills the
 * form in the first tab. The value and date from the route are passed along in both cases.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getDeviceStatusAlertBoxTemplate } from '@/base';
import { AccessibilityUtil } from '@/core/device';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { useInFront } from '@/ui-kit/useInFront';
import { TransferDestinationForm } from '../destination/TransferDestinationForm';
import type { SavedDestination, TransferFlowParameters } from '../draft';
import VoiceTransferScreen from '../entries/VoiceTransferScreen';
import { FavoriteTransfersTab, LastTransfersTab } from './SavedTabs';
import type { SavedTransfer } from './saved';
import { TabIcon } from './TabIcon';

interface Parameters extends Pick<TransferFlowParameters, 'value' | 'date'> {
  /** A transfer to another bank that still has to be completed. */
  formParameters?: SavedDestination;
  /** The recipient's name, as recognised by the menu's assistant. */
  name?: string;
}

/**
 * The order must match the scenes in Tabs, which are looked up by position. The first tab has no
 * pulse, so it gets no dot.
 */
const routes = [
  { key: 'new', title: 'Nova Transferência', heading: 'NOVA TRANSFERÊNCIA', icon: 'add-2' },
  { key: 'favourites', title: 'Favoritos', heading: 'FAVORITOS', icon: 'vote-star', pulse: 'PULSE_TRANSFERENCIAS_FAVORITAS' },
  { key: 'recents', title: 'Recentes', heading: 'RECENTES', icon: 'clock-later', pulse: 'PULSE_TRANSFERENCIAS_RECENTES' },
];

/** First screen of a transfer: to a new, a saved or a recent account. */
export default function TransferCentralScreen({ navigation, route }: ScreenProps<Parameters>) {
  const { name, value, date, formParameters } = route.params;
  // Redraw when the customer returns, because the phone's status may have changed.
  useInFront();
  if (name) {
    // The voice screen expects other names, so name becomes nomeDestino and value becomes valor.
    const params = { nomeDestino: name, valor: value, date };
    return <VoiceTransferScreen navigation={navigation} route={{ ...route, params }} />;
  }
  // Here value and date come after the chosen parameters, so those of the route win.
  return (
    <ListScreen
      header={
        <>
          <NavbarHeader title="Transferências" />
          {getDeviceStatusAlertBoxTemplate(navigation)}
        </>
      }
    >
      <Tabs saved={formParameters} onNext={(chosen) => navigation.navigate('TransferSettingValue', { ...chosen, value, date })} />
    </ListScreen>
  );
}

/**
 * Holds the selected tab and the form's contents, because choosing in one tab can change another.
 * The saved prop only sets the form's first contents; later ones come from select.
 */
function Tabs({ saved, onNext }: { saved?: SavedDestination; onNext(parameters: TransferFlowParameters): void }) {
  const [index, setIndex] = useState(0);
  // A new saved transfer resets the form.
  const [form, setForm] = useState({ saved, round: 0 });

  function select({ formParameters, profileUserDataParms }: SavedTransfer) {
    // These transfers need nothing more from the form, so they skip it. The others go through it
    // to be completed.
    if (formParameters.entreContasKov) return onNext({ formParameters, profileUserDataParms });
    // The round serves as the form's key: going from 0 to 1 makes React build a new form. Without
    // it, choosing a second recipient, or the same one again, would leave the old input in place.
    setForm({ saved: formParameters, round: form.round + 1 });
    setIndex(0);
  }
  // Scene 0 must remain the form, since select jumps to index 0 to show it.
  const scenes = [
    <TransferDestinationForm key={form.round} saved={form.saved} onNext={onNext} />,
    <FavoriteTransfersTab key="favourites" onSelect={select} />,
    <LastTransfersTab key="recents" onSelect={select} />,
  ];

  // Swiping is off, so tabs change by the bar or by select. The bar shows icons only, so each
  // tab's title is given as its accessibility label.
  return (
    <KovTabView
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      swipeEnabled={false}
      renderHeader={(bar) => (
        <KovTabView.TabBar
          {...bar}
          accessibilityLabel={({ route }) => route.title ?? ''}
          renderLabel={({ route, focused }) => <TabIcon name={route.icon} pulse={route.pulse} isSelected={focused} />}
        />
      )}
      renderScene={({ route, index: place }) => (
        <Headed title={route.heading} isSelected={place === index}>
          {scenes[place]}
        </Headed>
      )}
    />
  );
}

/** With a screen reader, the focus moves to the heading of the selected tab. */
function Headed({ title, isSelected, children }: { title: string; isSelected: boolean; children: ReactNode }) {
  // The ref is on the View around the heading, which is marked accessible so that it can take the
  // focus.
  const heading = useRef<View>(null);
  useEffect(() => {
    // Runs on first display and whenever the selection changes, and only the selected tab asks for
    // the focus. Without a screen reader nothing moves.
    if (isSelected && AccessibilityUtil.isScreenReaderEnabled()) AccessibilityUtil.focusOnView(heading);
  }, [isSelected]);
  return (
    <View style={{ flex: 1 }}>
      <View ref={heading} accessible style={{ marginHorizontal: 16, marginTop: 4 }}>
        <SectionHeading>{title}</SectionHeading>
      </View>
      {children}
    </View>
  );
}
