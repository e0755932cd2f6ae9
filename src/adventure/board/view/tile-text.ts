import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';

/** Tells in a line what tiles with a picture are; nothing where the tables know none. */
export function describeTile(picture: number): string {
  const kind = tables.GridInfoData[picture];
  if (!kind) return '';
  const name = CommonData.set_lg_func(kind.NameId);
  const about = CommonData.set_lg_func(kind.DesId);
  return `<color=#00ff00>${name}:</c><color=#ffffff>${about}</color>`;
}
