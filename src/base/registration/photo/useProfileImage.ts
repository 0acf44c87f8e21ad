import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { ProfilePhoto } from './ProfilePhoto';

/** The customer's profile picture. Updates when it changes. */
export function useProfileImage() {
  const [, draw] = useState({});
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_IMAGE_PROFILE, draw, () => draw({})), []);
  return ProfilePhoto.profileImageSource();
}
