import { Component, type Label, type Node } from '#engine';
import type { MailRecord } from '../records';
import type { oldMailScene } from './oldMailScene';

/** A mail in the earlier list. */
export class mailContent extends Component {
  /** Shows until it is read. */
  mailSprite!: Node;
  /** It brings something. */
  gift!: Node;
  titleLabel!: Label;
  timer!: Label;
  /** Shows on the one that is open. */
  sprite!: Node;
  window!: oldMailScene;

  private mail!: MailRecord;

  initData(mail: MailRecord, isOpen: boolean): void {
    this.mail = mail;
    this.titleLabel.text = mail.Title;
    this.timer.text = mail.Time;
    this.mailSprite.active = mail.IsRead === 0;
    this.gift.active = mail.Tools.length > 0;
    this.gift.opacity = mail.IsTake ? 255 : 110;
    this.sprite.active = isOpen;
  }

  onClick(): void {
    this.window.touchstartMailContent(this.mail);
  }
}
