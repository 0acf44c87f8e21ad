/*
 * Checks changing the profile picture against the sandbox, and the order in which its sources are
 * tried. The first test follows one upload that works and one that fails; the second adds sources
 * from the weakest to the strongest.
 */
import { expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { pretendKit } from '@/journeys/testing';
import { loginRecords, startSandbox } from '@/sandbox';
import { updatePhotoProfile } from './operations';
import { ProfilePhoto } from './ProfilePhoto';

test('a new photo appears everywhere; after a failure nothing changes', async () => {
  // Records what the customer sees, which is how the failure is noticed below.
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const onChange = vi.fn();
  EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_IMAGE_PROFILE, 'test', onChange);

  await ProfilePhoto.updateProfilePhoto('Zm90bw==');
  expect(ProfilePhoto.profileImageSource()).toEqual({ base64: 'Zm90bw==' });
  expect(accounts.getAllClient()[0]).toMatchObject({ image: 'Zm90bw==', accounts: [{ image: 'Zm90bw==' }] });
  expect(onChange).toHaveBeenCalledOnce();
  // The sandbox bank must have the picture too, not only this device.
  expect(loginRecords.PF(bank.customers.marina).imagemCliente).toBe('Zm90bw=='); // for a login on another phone

  bank.misbehave(updatePhotoProfile, 'fail');
  // A different picture, so that one wrongly kept after the failure would show.
  await ProfilePhoto.updateProfilePhoto('b3V0cmE=');
  await vi.waitFor(() => expect(customer.saw.at(-1)).toMatch(/Serviço indisponível/));
  expect(ProfilePhoto.profileImageSource()).toEqual({ base64: 'Zm90bw==' });
  // Still one call in total, so the failed upload published no event.
  expect(onChange).toHaveBeenCalledOnce();
});

test("the picture is the customer's, otherwise the account's, otherwise the theme's", async () => {
  await startSandbox().logIn('otavio');
  const { currentClient: client, account } = KovUser;
  const shown = () => ProfilePhoto.profileImageSource()?.base64;
  // No picture and no theme yet, so the avatar would show initials.
  expect(shown()).toBeUndefined();
  const theme = { TEMA_PERSONALIZADO: 'true', TEMA_PERSONALIZADO_AVATAR: 'tema' };
  vi.spyOn(QelParametersPersistenceAS, 'qelParameters', 'get').mockReturnValue(theme);
  expect(shown()).toBe('tema');
  // The theme stays switched on, which proves that the account's picture wins over it.
  Object.assign(account as object, { image: 'conta' });
  expect(shown()).toBe('conta');
  Object.assign(client as object, { image: 'cliente' });
  expect(shown()).toBe('cliente');
});
