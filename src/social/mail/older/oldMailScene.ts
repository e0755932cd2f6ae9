import { type Button, Component, type Label, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { ask } from '../../../core/ask';
import { Latest } from '../../../core/common/Latest';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { GoodsEntry } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { celebrate } from '../../../ui/rewards/celebrate';
import { askForSums } from '../../../ui/UIControls/bars';
import type { MailDots, MailRecord } from '../records';
import { mailContent } from './mailContent';
import type { rightContent } from './rightContent';

declare module '../../../core/panels' {
  interface Panels {
    oldMailScene: oldMailScene;
  }
}

/** The kinds of mail, in the order of their buttons: of the game, notices, and what players write. */
export const MailKind = { system: 1, notice: 0, player: 2 } as const;
const KINDS = [MailKind.system, MailKind.notice, MailKind.player];

/** The earlier mail window. Nothing in the game opens it. */
export class oldMailScene extends Component {
  scrollView!: infScrollView<MailRecord>;
  mailCount!: Label;
  rightContent!: rightContent;
  /** One for each kind of mail, with the mark "Sprite" of the pressed one and a red dot. */
  topLayoutButton: Node[] = [];

  private type: number = MailKind.system;
  /** What the player has chosen last. It may still be on its way. */
  private chosen: number = MailKind.system;
  private mails: readonly MailRecord[] = [];
  private opened: MailRecord | null = null;
  private readonly lists = new Latest();
  private readonly changes = new OneAtATime();

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, mail) => {
      const item = row.need(mailContent);
      item.window = this;
      item.initData(mail, mail === this.opened);
    });
  }

  initData(): void {
    this.node.active = true;
    this.open(MailKind.system);
  }

  onClickKind(_button: Button, kind: string): void {
    AudioMng.running.playButton();
    if (Number(kind) !== this.chosen) this.open(Number(kind));
  }

  private async open(type: number): Promise<void> {
    const isNewest = this.lists.begin();
    this.chosen = type;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 1010, Type: type });
    if (!isNewest() || !this.exists) return;
    if (ErrorCode !== 0) {
      this.chosen = this.type;
      return;
    }
    this.type = type;
    for (const [index, button] of this.topLayoutButton.entries()) {
      button.at('Sprite').active = KINDS[index] === type;
    }
    this.initMailData(Data.Items);
    this.updataRedIcon(Data.MailItems);
  }

  /** Shows how things stand, unless the player has gone on to another kind. */
  private async refresh(type: number): Promise<void> {
    if (this.exists && type === this.chosen) await this.open(type);
  }

  private initMailData(mails: readonly MailRecord[]): void {
    this.mails = mails;
    this.opened = null;
    this.rightContent.clear();
    this.mailCount.text = `${mails.length}/50`;
    this.scrollView.initItems(mails);
  }

  private updataRedIcon({ IsSystem, IsNotice, IsFriend }: MailDots): void {
    for (const [index, isNew] of [IsSystem, IsNotice, IsFriend].entries()) {
      this.topLayoutButton[index]!.at('red').active = isNew;
    }
  }

  /** What a mail brings is taken with its button; one without anything is read as soon as it is open. */
  touchstartMailContent(mail: MailRecord): void {
    if (mail === this.opened) return;
    this.opened = mail;
    this.show();
    if (this.type !== MailKind.player && mail.Tools.length === 0 && mail.IsRead === 0) this.empty(mail);
  }

  private show(): void {
    if (this.opened) this.rightContent.initData(this.opened, this.type);
    this.scrollView.reload_data(this.mails);
  }

  /** Reads the open mail, and takes what it brings. */
  read(): void {
    const { opened: mail } = this;
    if (mail) this.changes.run(() => this.empty(mail));
  }

  private async empty(mail: MailRecord): Promise<void> {
    const { type } = this;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 1011, Id: mail.Id, Type: type, IsTake: 1 });
    if (ErrorCode !== 0) return this.refresh(type);
    Object.assign(mail, { IsRead: 1, IsTake: false });
    if (this.exists) {
      this.updataRedIcon(Data.MailItems);
      this.show();
    }
    this.receive(Data.getGoods);
  }

  private receive(goods: readonly GoodsEntry[]): void {
    if (goods.length === 0) return;
    askForSums();
    celebrate(this, goods);
  }

  /** Answers an invitation: 1 agrees, 0 does not. */
  inviteFriend(answer: 0 | 1): void {
    const { opened: mail, type } = this;
    if (!mail) return;
    this.changes.run(async () => {
      const { ErrorCode } = await Scut.ask({ ActionId: 1012, Id: mail.Id, Type: answer });
      if (ErrorCode !== 0) return this.refresh(type);
      mail.IsRead = 1;
      if (!this.exists || type !== this.type) return;
      this.show();
      this.topLayoutButton[KINDS.indexOf(MailKind.player)]!.at('red').active = this.mails.some(
        ({ IsRead }) => IsRead === 0,
      );
    });
  }

  onReceiveButtonClick(): void {
    const { type } = this;
    this.changes.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2090, Type: type });
      if (ErrorCode === 0) this.receive(Data.getGoods);
      await this.refresh(type);
    });
  }

  onDeleteButtonClick(): void {
    const { type } = this;
    const question = [
      '是否删除所有已读邮件？',
      '是否刪除所有已讀郵件？',
      'Delete all mail that you have read?',
    ] as const;
    ask(this, phrase(question), () => {
      this.changes.run(async () => {
        await Scut.ask({ ActionId: 2099, Type: type });
        await this.refresh(type);
      });
    });
  }

  closeButton(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
  }
}
