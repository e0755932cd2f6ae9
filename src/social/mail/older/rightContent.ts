import { Arrange, type Button, Component, type Label, type Node, type Prefab } from '#engine';
import { phrase } from '../../../texts/phrases';
import { showGoods } from '../../../ui/information/show-goods';
import type { MailRecord } from '../records';
import { MailKind, type oldMailScene } from './oldMailScene';

const CAPTIONS = {
  [MailKind.notice]: 'Home_tribal_scene.ggyj',
  [MailKind.system]: 'Home_tribal_scene.xtyj',
  [MailKind.player]: 'Home_tribal_scene.wjyj',
} as const;

/** The open mail of the earlier window. */
export class rightContent extends Component {
  /** Shows before any mail is open. */
  firstLabel!: Node;
  eMail!: Node;
  titleLabel!: Label;
  contentLabel!: Label;
  /** What kind of mail it is. */
  spriteLabel!: Label;
  /** Holds what it brings. */
  giftLayout!: Node;
  gitfItem!: Prefab;
  /** Takes that. */
  btnLabel!: Button;
  /** To agree to an invitation, or not. */
  inviteNode!: Node;
  window!: oldMailScene;

  clear(): void {
    this.firstLabel.active = true;
    this.eMail.active = false;
  }

  initData({ Title, Content, Tools, IsRead, IsTake }: MailRecord, kind: number): void {
    const isInvitation = kind === MailKind.player;
    this.firstLabel.active = false;
    this.eMail.active = true;
    this.titleLabel.text = Title;
    this.contentLabel.text = Content;
    this.spriteLabel.text = phrase(CAPTIONS[kind as keyof typeof CAPTIONS] ?? CAPTIONS[MailKind.system]);
    showGoods(this, this.giftLayout, this.gitfItem, Tools);
    this.giftLayout.need(Arrange).arrange();
    this.btnLabel.node.active = !isInvitation && Tools.length > 0;
    this.btnLabel.interactable = IsTake;
    this.inviteNode.active = isInvitation && IsRead === 0;
  }

  get_Button_click_goods(): void {
    this.window.read();
  }

  get_button_click_agree(): void {
    this.window.inviteFriend(1);
  }

  get_button_click_reject(): void {
    this.inviteNode.active = false;
    this.window.inviteFriend(0);
  }
}
