import { Component } from '#engine';
import type { MEitem } from '../../../ui/cells/MEitem';
import type { Mercenary } from '../records';

/** A monster that is for hire, or can be. */
export class MercenaryCell extends Component {
  MEitem!: MEitem;

  initData({ MonsterId, Star, Level }: Mercenary): void {
    this.MEitem.initData(MonsterId);
    this.MEitem.setMoonNumber(Star);
    this.MEitem.setlevel(Level);
    this.MEitem.show_Item_Btn(false);
  }
}
