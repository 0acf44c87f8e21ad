import { AnalyticsCentral } from '@/core/analytics';

/** In reports, these names start without a blank. */
export function sendUpperCasePiwikEvent(category: string, action: string, name: string): void {
  const [upperCategory, upperAction, upperName] = [category, action, name].map((text) => text.toUpperCase());
  AnalyticsCentral.getInstance().sendPiwikEvent(upperCategory, upperAction, upperName.replace(' ', ''));
}
