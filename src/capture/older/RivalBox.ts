import type { Label, Sprite } from '#engine';
import type { RivalRecord } from '../../core/records';
import { monsterItem } from '../../core/tables/ids';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import type { MEitem } from '../../ui/cells/MEitem';
import { showHead } from '../../ui/cells/refill';
import { tellAbout } from '../../ui/information/tell-about';

/** Another player with the first five of his monsters. */
export abstract class RivalBox extends BoxLayer {
  header!: Sprite;
  nameLabel!: Label;
  levelLabel!: Label;
  fightLabel!: Label;
  monsterLayout: MEitem[] = [];

  protected showRival(rival: RivalRecord): void {
    showHead(this.header, rival);
    this.nameLabel.text = rival.Name;
    this.levelLabel.text = `Lv.${rival.Level}`;
    this.fightLabel.text = rival.RivalCE;
    for (const [place, cell] of this.monsterLayout.entries()) {
      const pet = rival.pets?.[place];
      cell.node.active = pet !== undefined;
      if (!pet) continue;
      cell.initData(pet.MonsterId, null, monsterItem(pet.MonsterId, pet.Star));
      cell.setMoonNumber(pet.Star);
      cell.setlevel(pet.Level);
      cell.set_finish_fun((id) => tellAbout(this, id));
    }
  }
}
