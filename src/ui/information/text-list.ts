import { log } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TextId } from '../../core/tables/rows';

/** The entries of a text of the data tables that is the JSON text of a list. Any other text has none. */
export function textList<Entry>(id: TextId): Entry[] {
  const text = id && CommonData.set_lg_func(id);
  if (!text) return [];
  try {
    const list: unknown = JSON.parse(text);
    if (Array.isArray(list)) return list;
  } catch (error) {
    log.error(`the text ${id} is no list`, error);
  }
  return [];
}
