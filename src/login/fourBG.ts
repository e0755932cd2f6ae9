import { type Button, type Clips, type EditBox, type Node, Spine, type Sprite } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { OneAtATime } from '../core/common/OneAtATime';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { ErrorCode, type PlayerRecord } from '../core/records';
import { apkSDK } from '../core/SDKs/apkSDK';
import { tables } from '../core/tables/tables';
import { toast } from '../core/toast';
import { phrase } from '../texts/phrases';
import { LayerCommon } from '../ui/boxes/LayerCommon';

declare module '../core/records' {
  interface GameReplies {
    1006: PlayerRecord;
    1007: { Name: string };
  }
}

/** How wide a name may get: Chinese signs count as 2, Latin ones as 1. */
const WIDEST_NAME = 10;

/** Lets a new player choose an adventurer and a name, and tells the opening story. */
export class fourBG extends LayerCommon {
  nameEditBox!: EditBox;
  /** The adventurers are numbered from 1 to one more than this. */
  zhujueMax = 1;
  /** Shows the adventurer. */
  zhujueBones!: Node;
  sexIcon!: Sprite;
  /** For a boy and for a girl. */
  sexSpriteFrame!: [string, string];
  leftBtn!: Clips;
  rightBtn!: Clips;
  mSkill1!: Sprite;
  mSkill2!: Sprite;
  mSkill3!: Sprite;

  private _currenSun = 1;
  private readonly throws = new OneAtATime();
  private serverId = 0;
  /** The role is there, or will be unless the server refuses it. Asked again, the server would. */
  private isCreated = false;

  override onLoad(): void {
    super.onLoad();
    this.showAdventurer();
    Scut.events.add(1007, ({ Name }) => this.after(0, () => this.useName(Name)));
    Scut.events.addErrorShow((code, text) => this.onRefused(code, text), this);
    Scut.send({ ActionId: 1007 });
    this.leftBtn.play('choose');
    this.rightBtn.play('choose');
  }

  get_serverId_func(serverId: number): void {
    this.serverId = serverId;
  }

  // The adventurer

  upOrDownHeaderChange(_button: Button, direction: string): void {
    AudioMng.running.playButton();
    const count = this.zhujueMax + 1;
    if (direction === 'up') this._currenSun = (this._currenSun % count) + 1;
    else this._currenSun = this._currenSun === 1 ? 2 : this._currenSun - 1;
    this.showAdventurer();
  }

  private showAdventurer(): void {
    const row = tables.BulidPlayerData.find((candidate) => candidate?.BId === this._currenSun);
    if (!row) return;
    const figure = this.zhujueBones.get(Spine) ?? this.zhujueBones.attach(Spine);
    KovData._set_player_model({ AdvenId: row.BId }, figure);
    this.zhujueBones.scale = 0.3;
    this.zhujueBones.y = row.BId === 1 ? -120 : -130;
    this.sexIcon.image = this.sexSpriteFrame[row.xb === 1 ? 0 : 1];
  }

  petSkillSp(name: string, index: number): void {
    const icon = [this.mSkill1, this.mSkill2, this.mSkill3][index];
    if (icon) KovData._set_loader_photo(icon, `monsterKill/${name}`);
  }

  // The name

  randClickButton(): void {
    AudioMng.running.playSezi();
    this.throws.run(() => Scut.send({ ActionId: 1007 }));
  }

  private useName(name: string): void {
    this.nameEditBox.text = name;
  }

  /** A name that is wide enough gets no longer. */
  editBoxChange(): void {
    const { text } = this.nameEditBox;
    if (this.strlen(text) > WIDEST_NAME) this.nameEditBox.limit = text.length;
  }

  strlen(text: string): number {
    let width = 0;
    for (const sign of text) width += isNarrow(sign) ? 1 : 2;
    return width;
  }

  // The role

  confirmClickButton(): void {
    AudioMng.running.playButton();
    const name = this.nameEditBox.text;
    if (name === '') {
      toast(this, phrase('LogRegister.nick'));
      return;
    }
    if (!this.isCreated) this.create(name);
  }

  private async create(name: string): Promise<void> {
    this.isCreated = true;
    const NickName = Scut.Utils.encodeUtf8(name);
    const role = { ActionId: 1006, NickName, HeadId: this._currenSun, ServerId: this.serverId } as const;
    const { ErrorCode: refusal } = await Scut.send(role, (player) => this.onCreated(player));
    this.isCreated = refusal === 0;
  }

  private onCreated(role: PlayerRecord): void {
    apkSDK.ins.setUserInfo(role, true, 2);
    AudioMng.running.stopAllMusic();
    // Without its story the game goes on.
    KovData.panelLoadFunc(this, 'prefabs/loginAction', 'showAction', goHome).catch(goHome);
  }

  private onRefused(code: number, text: string): void {
    toast(this, text);
    if (code === ErrorCode.hasRole) goHome();
  }
}

function isNarrow(sign: string): boolean {
  return (sign > '\0' && sign < '\x7f') || (sign >= '\uff60' && sign <= '\uff9f');
}

function goHome(): void {
  CommonData.onShowNextScene('Home_tribal_scene');
}
