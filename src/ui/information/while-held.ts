import type { Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import type { playerInfoBox } from './playerInfoBox';

/** Answers for as long as a finger lies on an area. */
export function whileHeld(area: Node, open: () => void, close: () => void): void {
  area.on('touchStart', () => {
    AudioMng.running.playButton();
    open();
  });
  area.on('touchEnd', close);
  area.on('touchCancel', close);
}

/** Tells below an area what its item is. */
export function explainItem(area: Node, item: number, box: playerInfoBox): void {
  const text = CommonData.set_lg_func(tables.PropsItemsData[item]?.DesId ?? 0);
  whileHeld(
    area,
    () => box.showAt(box.node.parent?.fromWorld(area.toWorld().x, 0).x ?? 0, text),
    () => box.hide(),
  );
}
