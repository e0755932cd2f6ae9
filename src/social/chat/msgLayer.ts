import { Component, harmless, type RichText, type Sprite, type ToggleGroup } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { CharUtility, History, type PublicHistory, type StoredMessage } from './CharUtility';
import { getCharType } from './chat-server';
import type { MiddleChatInfo } from './MiddleChatInfo';

/** What the player was told last: in the world, in the legion or in private. */
export class msgLayer extends Component {
  text!: RichText;
  /** The world, the legion and the private talks, in the order of the histories. */
  selectLayer1!: ToggleGroup;
  /** The signs of public and of private messages, and where they show. */
  splist: string[] = [];
  sp!: Sprite;
  chat!: MiddleChatInfo;

  private message: StoredMessage | undefined;

  initData(): void {
    this.updateMsg(this.getCurCharData());
  }

  /** The newest message of the room that is chosen. */
  private getCurCharData(): StoredMessage | undefined {
    const history = this.selectLayer1.chosen + 1;
    const user = CommonData._UserId ?? 0;
    if (history === History.private) return CharUtility.getLastPrivate(user);
    return CharUtility.getCharData(history as PublicHistory, user).at(-1);
  }

  /** Shows a message, in whichever room it was said. Those of the system run along the marquee. */
  updateMsg(message: StoredMessage | undefined): void {
    if (message && getCharType(message) === History.system) return;
    this.message = message;
    this.text.node.active = this.sp.node.active = message !== undefined;
    if (!message) return;
    const history = getCharType(message);
    this.selectLayer1.chosen = history - 1;
    this.sp.image = this.splist[history === History.private ? 1 : 0]!;
    const line = phrase([
      '<color=#ffc13d>{0}说:</c><color=#B3EDF8>{1}</color>',
      '<color=#ffc13d>{0}說:</c><color=#B3EDF8>{1}</color>',
      '<color=#ffc13d>{0}: </c><color=#B3EDF8>{1}</color>',
    ]);
    this.text.text = CommonData.replaceStr(line, harmless(message.SenderName), harmless(message.Msg));
  }

  onClickOpenCharLayer(): void {
    this.chat.openChat(this.message);
  }

  /** Begins a private talk with whoever has written the message. */
  openSiliao(): void {
    if (this.message) CharUtility.answer(CommonData._UserId ?? 0, this.message);
  }
}
