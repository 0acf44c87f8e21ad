import { registerJourneyOpener } from '@/core/ports';

// Pushed, because one journey may open another.
registerJourneyOpener((journey, navigation) => {
  navigation.push('Ostrel', journey);
  return true;
});
