import type { Label, Tile } from '#engine';
import { phrase } from '../../../texts/phrases';
import { nameWithLegion } from '../../../ui/information/player-texts';
import type { LegionMap } from '../map/LegionMap';
import type { GarrisonReply, WarMapItem } from '../records';
import { isFriendly } from './friendly';
import { fact, TileLayer } from './TileLayer';

/** The camp of a legion, and who guards it. */
export class campInfoLayer extends TileLayer {
  /** What the button does: joins the own side, or attacks. */
  labelActBut!: Label;

  private map!: LegionMap;
  private tilePos!: Tile;
  private IsAlly = false;

  initData(
    { Num, CE, AbbName, GroupName, Items }: GarrisonReply,
    map: LegionMap,
    tile: Tile,
    item: WarMapItem | null,
  ): void {
    const IsAlly = isFriendly(item);
    Object.assign(this, { map, tilePos: tile, IsAlly });
    this.labelMineName.text = nameWithLegion({ AbbName, Name: GroupName });
    this.richtext1.text = fact(phrase(['驻守人数:', '駐守人數:', 'Guards:']), Num);
    this.richtext2.text = fact(phrase(['总战斗力:', '總戰鬥力:', 'Total power:']), CE);
    this.labelActBut.text = phrase(IsAlly ? 'AutoTrans.3dd2998' : 'AutoTrans.3dc0a28');
    this.labeltip.active = Num === 0;
    this.setAllMonster(Items.map((guard) => ({ ...guard, IsAlly })));
  }

  onAddYinDi(): void {
    this.map.requests.ask(this.IsAlly ? 2192 : 2213, this.tilePos);
  }
}
