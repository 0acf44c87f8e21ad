import { AccessibilityInfo as Incomplete } from 'react-native-web';

export const AccessibilityInfo = {
  ...Incomplete,
  announceForAccessibility(text: string) {
    const line = document.createElement('div');
    line.textContent = text;
    document.getElementById('spoken')?.append(line); // tests don't have it
    setTimeout(() => line.remove(), 5000); // so that nobody finds it at the end of the page later
  },
};
