/*
 * Finds the customer's profile picture and lets them replace it. A picked image goes to the bank
 * first; the version the bank returns is then put on the customer and the account in memory,
 * stored on the device and announced by an event, at which listeners read the picture again.
 */
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { track } from '@/core/analytics';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { FeatureFlag } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { KovColors } from '@/ui-kit/theme/KovColors';
import { updatePhotoProfile } from './operations';

/** During special campaigns, customers without a picture get one that fits the theme. */
const themeAvatar = () =>
  FeatureFlag.isFeatureEnabled('TEMA_PERSONALIZADO') ? FeatureFlag.getFeatureValue('TEMA_PERSONALIZADO_AVATAR') : undefined;

export const ProfilePhoto = {
  /** Undefined if there is no picture. The avatar then shows the initials. */
  profileImageSource(): { base64: string } | undefined {
    // Uses || so that an empty image also falls through to the next source.
    const base64 = KovUser.currentClient?.image || KovUser.account?.image || themeAvatar();
    return base64 ? { base64 } : undefined;
  },

  editProfilePhoto(navigation: Navigation): void {
    track({ category: 'INTERACAO||APP_CLIENTE', action: 'CLICK', name: 'EDITPROFILE||CLICOU_EM_EDITAR_FOTO' });
    setTimeout(async () => {
      // Loads the document selector only when a picture is to be edited.
      const { KovDocumentSelector } = await import('@/ui-kit/document/KovDocumentSelector');
      new KovDocumentSelector(navigation, 'DocumentPreviewScreen').beginPicker(
        [KovDocumentSelector.DOCUMENT_TYPES.IMAGE],
        (base64) => void ProfilePhoto.updateProfilePhoto(base64),
        {
          showCutView: false,
          titleHTML: `Foto do <b><font color="${KovColors.KovYellow}">perfil</font></b>`,
          maximumDimension: 4096,
          maximumFileSizeKB: 4096,
          qualityPreset: 0,
          frontCamera: true,
        },
      );
    }, 100);
  },

  /** The new picture appears only after the bank has stored it. */
  updateProfilePhoto: (base64: string): Promise<void> =>
    run(async () => {
      // Remembers who was logged in when the upload began, to compare after the wait.
      const { currentClient: client, account } = KovUser;
      // If the upload fails, nothing below runs and the former picture stays.
      const { imagemEmBase64: image } = await updatePhotoProfile({ imagemEmBase64: base64 });
      if (!client || !account || KovUser.currentClient !== client) return; // the customer has logged out in the meantime
      // Both records change before the event, because profileImageSource reads them when listeners
      // draw again.
      client.image = image;
      account.image = image;
      await AccountManagerPersistenceAS.updateCurrentClient();
      await AccountManagerPersistenceAS.updateAccount({ ...account, image });
      EventBus.publish(LIRRA_CONSTANTS.UPDATE_IMAGE_PROFILE);
    }),
};
