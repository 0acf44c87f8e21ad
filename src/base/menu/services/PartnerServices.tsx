import { useEffect, useId, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { FeatureFlag } from '@/core/features';
import { useAnswer } from '@/core/query';
import { journeyRecord, type Navigation } from '@/core/records';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { fetchServices } from '@/templates/description/operations';

/** Services of the bank's partners. If they can't be loaded, this part is missing. */
export function PartnerServices({ entryPoint, navigation }: { entryPoint: 'welcome' | 'container'; navigation: Navigation }) {
  const id = useId();
  const [, redraw] = useState({});
  // On a new phone, the first parameters may arrive after this screen has been opened.
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.PARAMETERS_CHANGED, id, () => redraw({})), [id]);
  const enabled = FeatureFlag.isFeatureEnabled('FACILIDADES_SUPERAPP');
  const query = useAnswer(fetchServices, undefined, { enabled });
  if (!enabled || query.error) return null;
  return (
    <Loaded query={query} isPart empty="left out">
      {(services) => (
        <EntryList
          title="Facilidades"
          navigation={navigation}
          entries={services.map(({ title, description, icon, loginRequired, partnerName, serviceName, versionFlow }) => ({
            id: `${partnerName}/${serviceName}`,
            label: title,
            description,
            iconName: icon,
            target: { ...journeyRecord({ partnerName, serviceName, versionFlow, entryPoint }), loginRequired },
          }))}
        />
      )}
    </Loaded>
  );
}
