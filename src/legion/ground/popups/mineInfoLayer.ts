import type { RichText, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import { mineKinds } from '../mine-kinds';
import type { Gatherer, MinesItems, WarMapItem } from '../records';
import { isFriendly } from './friendly';
import { fact, TileLayer } from './TileLayer';

/** A mine, and who gathers there. */
export class mineInfoLayer extends TileLayer {
  mineLogImg!: Sprite;
  BuffRichtext!: RichText;

  initData(mine: MinesItems, item: WarMapItem | null): void {
    const { TypeId, Level, Product, Speed, SpeedAdd, Items } = mine;
    const kind = mineKinds[TypeId - 1];
    const name = kind ? phrase(kind.name) : '';
    showPicture(this.mineLogImg, kind?.image);
    this.labelMineName.text = phrase([`Lv: ${Level}${name}`, `Lv: ${Level}${name}`, `Lv: ${Level} ${name}`]);
    this.richtext1.text = fact(phrase(['资源总量:', '資源總量:', 'Left:']), Product);
    this.richtext2.text = `${phrase(['采集速度:', '採集速度:', 'Speed:'])} ${Speed}/h`;
    this.BuffRichtext.text = CommonData.replaceStr(
      '{0}<color=#42ff00> {1}</color>{2}<color=#42ff00> {3}</color>{4}',
      phrase(['速度增益: 当前采集人数(', '速度增益: 目前採集人數(', 'Bonus: gatherers (']),
      Items.length,
      '/5)+',
      SpeedAdd,
      '/h',
    );
    this.labeltip.active = Items.length === 0;
    const IsAlly = isFriendly(item);
    this.setAllMonster(Items.map((gatherer) => ({ ...gatherer, ...workOf(gatherer, Speed), IsAlly })));
  }
}

/** When somebody has begun to gather, and when he will be done; both now where nothing can be gathered. */
function workOf({ CurProduct, ProductLimit }: Gatherer, speed: number): { sTime: number; eTime: number } {
  const now = CommonData.get_server_CurTime();
  if (speed <= 0) return { sTime: now, eTime: now };
  const gone = Math.floor((CurProduct * 3600) / speed);
  const left = Math.max(0, Math.floor((ProductLimit * 3600) / speed - gone));
  return { sTime: now - gone, eTime: now + left };
}
