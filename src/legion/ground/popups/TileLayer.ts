import type { Label, Node, RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { PersonRow } from './mineInfoItem';

/** A place on the war map, and who is there. */
export abstract class TileLayer extends ListLayer<PersonRow> {
  labelMineName!: Label;
  richtext1!: RichText;
  richtext2!: RichText;
  /** Says that nobody is there. */
  labeltip!: Node;
}

/** What is known of a place, with its value in green. */
export function fact(name: string, value: string | number): string {
  return CommonData.replaceStr('{0}<color=#42ff00> {1}</color>', name, value);
}
