import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { type GuardRow, mineInfoItem } from './mineInfoItem';

/** Who the player is that a popup tells about. */
export class playerInfoLayer extends mineInfoItem {
  /** Nothing in it changes with time. */
  override onLoad(): void {}

  override initData(player: GuardRow): void {
    this.showPerson(player);
    this.selectButton.active = false;
    this.ZdlRichtext.text = CommonData.replaceStr(
      '<color=#DCECF8>{0}</color><color=#ffff00> {1}</color>',
      phrase(['战斗力:', '戰鬥力:', 'Power:']),
      player.CE,
    );
  }
}
