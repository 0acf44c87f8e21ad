import { registerJourneyOpener } from '@/core/ports';

// `push`, because a journey may open another one.
registerJourneyOpener((journey, navigation) => {
  navigation.push('Ostrel', journey);
  return true;
});
