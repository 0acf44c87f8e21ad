import { KovListSheet, type MenuOption } from './KovListSheet';
import { KovModal, showOnStack } from './KovModal';

const ID = 'options';

/** A menu at the bottom of the screen. */
export class KovOptionsModal {
  // biome-ignore lint/complexity/noUselessConstructor: screens hand it properties that it has no use for
  constructor(_props?: object) {}

  showOptions(options: MenuOption[]): void {
    this.showOptionsTitle(options, '');
  }

  showOptionsTitle(options: MenuOption[], title: string): void {
    const close = () => KovModal.closeModal(ID);
    const data = options.map((option) => ({
      ...option,
      onPress() {
        close();
        option.onPress?.();
      },
    }));
    showOnStack(ID, <KovListSheet is35Style title={title} data={data} onPressDismiss={close} />, {
      position: 'bottom',
      backgroundTransparent: true,
      closeOnClick: true,
    });
  }
}
