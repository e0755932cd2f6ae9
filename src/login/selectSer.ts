import { Component, type Label } from '#engine';
import type { ServerItem } from '../core/records';

/** A server in the list of servers. */
export class selectSer extends Component {
  nameLabel!: Label;

  private contentItem: ServerItem | null = null;
  private finFunc: ((server: ServerItem) => void) | null = null;

  init(server: ServerItem): void {
    this.contentItem = server;
    this.nameLabel.text = server.ServerName;
  }

  set_finish_fun(callback: (server: ServerItem) => void): void {
    this.finFunc = callback;
  }

  click_ok_button(): void {
    if (this.contentItem) this.finFunc?.(this.contentItem);
  }
}
