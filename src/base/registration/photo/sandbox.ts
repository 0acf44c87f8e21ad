/*
 * Stores the picture with the user and returns it unchanged.
 */
import { answer } from '@/sandbox';
import { updatePhotoProfile } from './operations';

export const answers = [
  answer(updatePhotoProfile, ({ body, user }) => {
    user.photo = body.imagemEmBase64;
    return body;
  }),
];
