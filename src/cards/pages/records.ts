import { type Navigation, type ScreenProps, unchecked } from '@/core/navigation';
import { onLoginEnd } from '@/core/user';
import type { Result } from '@/journeys/pages/ResultScreen';

export interface Feedback extends Result {
  titleHeader?: string;
  /** By default, closing returns to the first screen. */
  onClose?(): void;
}

export interface Onboarding {
  /** `image` is the name of an illustration. */
  items: { image: string; title: string; description?: string }[];
  labelButton: string;
  /** Continue with `navigation.replace`, so that the customer can't return to these pages. */
  onPress(): void;
}

export interface SecretRequest {
  titleHeader: string;
  title: string;
  description?: string;
  label: string;
  accessibilityLabel?: string;
  labelButton: string;
  length: 3 | 4 | 6 | 8;
  /** Gets a handle for the typed text, to use with `reveal`. */
  onClick(secret: string): Promise<void>;
}

interface Records {
  FeedbackFlow: Feedback;
  OnboardingCarousel: Onboarding;
  LumenoPassword: SecretRequest;
  CVV: SecretRequest;
}

// Records contain functions, which can't be passed through a route, so the route only gets a number.
const records = new Map<number, Records[keyof Records]>();
let count = 0;
onLoginEnd(() => records.clear());

/** Opens one of the screens whose content is a record. A result replaces the form, so that nobody returns to it and orders again. */
export function showPage<Name extends keyof Records>(navigation: Navigation, name: Name, record: Records[Name]) {
  records.set(++count, record);
  const how = name === 'FeedbackFlow' && (record as Feedback).kind !== 'failed' ? 'replace' : 'push';
  unchecked(navigation)[how](name, { record: count });
}

export type PageProps = ScreenProps<{ record?: number }>;

export const recordOf = <R>({ params }: PageProps['route']) => records.get(params?.record ?? 0) as R | undefined;
