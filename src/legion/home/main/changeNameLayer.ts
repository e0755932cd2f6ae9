import type { EditBox } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { Scut } from '../../../core/net/Scut';
import { payIn } from '../../../ui/boxes/pay-in';
import type { GroupBasicData } from '../../records';
import { PaidEditor } from './PaidEditor';

/** Gives the legion another name. It stays open until the server has agreed. */
export class changeNameLayer extends PaidEditor {
  editBoxShort!: EditBox;
  editBoxLong!: EditBox;

  protected readonly price = 'Group.NameCost';

  initData(legion: GroupBasicData): void {
    this._data = legion;
    this.editBoxShort.text = legion.GroupAddName;
    this.editBoxLong.text = legion.GroupName;
    this.onTextChange();
  }

  /** Nobody pays for the name that the legion has. */
  onTextChange(): void {
    const { GroupAddName, GroupName } = this._data ?? {};
    this.btn.interactable = this.editBoxShort.text !== GroupAddName || this.editBoxLong.text !== GroupName;
  }

  onClick(): void {
    AudioMng.running.playButton();
    const { encodeUtf8 } = Scut.Utils;
    const AbbrName = encodeUtf8(this.editBoxShort.text);
    const GroupName = encodeUtf8(this.editBoxLong.text);
    this.changes.run(() => payIn(this, Scut.send({ ActionId: 2116, AbbrName, GroupName })));
  }
}
