import { answer } from '@/sandbox';
import { updatePhotoProfile } from './operations';

export const answers = [answer(updatePhotoProfile, ({ body }) => body)];
