import { useEffect, useState } from 'react';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { ProfilePhoto } from './ProfilePhoto';

/** The picture of the customer's profile, also after it has changed. */
export function useProfileImage() {
  const [, draw] = useState({});
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_IMAGE_PROFILE, draw, () => draw({})), []);
  return ProfilePhoto.profileImageSource();
}
