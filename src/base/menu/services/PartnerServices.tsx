/*
 * Fetches the partners' services if their feature is on and shows them as entries above the
 * children. AfterOptional holds the children back until the services, an error or a definite "off"
 * is known. The feature depends on parameters that can change while the screen is open, so an
 * event draws it again and the feature is read anew.
 */
import { type ReactNode, useEffect, useId, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { FeatureFlag } from '@/core/features';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { journeyRecord, type Navigation } from '@/core/records';
import { QelParametersPersistenceAS } from '@/core/storage';
import { bankIcon } from '@/design-system/icons/bankIcon';
import { EntryList } from '@/journeys/entries';
import { fetchServices } from '@/templates/description/operations';
import { AfterOptional } from './AfterOptional';

interface Props {
  entryPoint: 'welcome' | 'container';
  navigation: Navigation;
  /** The rest of the screen. */
  children: ReactNode;
}

const areOffered = () => FeatureFlag.isFeatureEnabled('FACILIDADES_SUPERAPP');

/**
 * Uses the same condition and the same fetchServices as the component, so nothing is requested in
 * advance while the feature is off.
 */
export const askForServices = () => (areOffered() ? prefetchAnswer(fetchServices) : undefined);

/** Services of the bank's partners. If they can't be loaded, this part is missing. */
export function PartnerServices({ entryPoint, navigation, children }: Props) {
  const id = useId();
  // Each call passes a new object, which React never takes for the old state, so the screen is
  // drawn again.
  const [, redraw] = useState({});
  // On a new phone, the first parameters may arrive after this screen has been opened.
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.PARAMETERS_CHANGED, id, () => redraw({})), [id]);
  const enabled = areOffered();
  // Without any parameters, a disabled feature may only mean that they haven't arrived. Then isOff
  // is false and AfterOptional keeps waiting, up to its own limit. With parameters present, the
  // same "disabled" is final and the children appear at once.
  const isOff = !enabled && Object.keys(QelParametersPersistenceAS.qelParameters).length > 0;
  const { data: services, error } = useAnswer(fetchServices, undefined, { enabled });
  const entries = (services ?? []).map(({ title, description, icon, loginRequired, partnerName, serviceName, versionFlow }) => ({
    id: `${partnerName}/${serviceName}`,
    label: title,
    description,
    iconName: bankIcon(icon, 'fin-services'),
    target: { ...journeyRecord({ partnerName, serviceName, versionFlow, entryPoint }), loginRequired },
  }));
  return (
    <AfterOptional
      isKnown={Boolean(isOff || services || error)}
      part={<EntryList title="Facilidades" navigation={navigation} entries={entries} />}
    >
      {children}
    </AfterOptional>
  );
}
