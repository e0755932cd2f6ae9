import { copy, type Label, type Node, type RichText, type Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TotemStat } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { tellAbout } from '../../ui/information/tell-about';
import { growUpAttri } from '../../ui/monsters/growUpAttri';
import { totemAttributes } from '../totems/attributes';
import { colon } from '../totems/set-bonus';
import { totemItemPos } from '../totems/totemItemPos';
import type { TotemSetGroup } from './totem-sets';
import { showSet } from './tutengdiwen';

declare module '../../core/panels' {
  interface Panels {
    totemInfoMap: totemInfoMap;
  }
}

/** The colours of what two, four and six totems of a set add. */
const BONUS_COLORS = ['f9c035', 'e1853a', 'ec1a15'];

/** Tells about a set of totems: what each of them raises, and what they do together. */
export class totemInfoMap extends LayerCommon {
  /** Holds the six places, in their order. */
  toTemNode!: Node;
  /** Adds up all six. */
  toggleBtn!: Toggle;
  /** What the lines about attributes are copies of, and what holds them. */
  attItemNode!: Node;
  content_1!: Node;
  strLabelList: RichText[] = [];
  /** What the set is good for, and its name. */
  titleLabel!: Label;
  titleName!: Label;

  private group!: TotemSetGroup;
  /** Which of the six is chosen, from 0; -1 for none. */
  private chosen = -1;

  override onLoad(): void {
    super.onLoad();
    for (const place of this.places) place.setCallBack((name) => this.onClickTotemPos(name));
  }

  override onEnable(): void {
    // The totems come in once the box is there.
    this.toTemNode.active = false;
    this.after(0.1, () => {
      this.toTemNode.active = true;
    });
  }

  initData(group: TotemSetGroup): void {
    this.group = group;
    showSet(this.places, group);
    const row = tables.totemSuggestData[group.Id];
    const set = phrase(['套装', '套裝', ' set']);
    this.titleLabel.text = CommonData.set_lg_func(row?.DesId ?? 0);
    this.titleName.text = CommonData.set_lg_func(row?.TotemNameId ?? 0) + set;
    const bonuses = allRows('TutenSkillData').filter((bonus) => bonus.type === group.Id);
    for (const [index, label] of this.strLabelList.entries()) {
      const bonus = bonuses[index];
      const format = `<color=#{2}>{0}${colon()}</color><color=#464958>{1}</color>`;
      const title = phrase(['套装', '套裝', 'Set ']) + (index + 1);
      label.text = bonus
        ? CommonData.replaceStr(format, title, CommonData.set_lg_func(bonus.DesId), BONUS_COLORS[index]!)
        : '';
    }
    this.chosen = -1;
    this.onClickTotemPos(1);
  }

  /** Tells about one of the six, from 1. */
  onClickTotemPos(name: string | number): void {
    const index = Number(name) - 1;
    if (index === this.chosen) return;
    this.chosen = index;
    for (const [at, place] of this.places.entries()) place.setAddButtonVisible(at === index ? 1 : 0);
    if (!this.toggleBtn.on) this.updataAttNode();
  }

  onClickToggle(): void {
    this.updataAttNode();
  }

  onClickBtn(): void {
    const totem = this.group.Items[this.chosen];
    if (totem) tellAbout(this, totem.Id);
  }

  override onClose(): void {
    this.toggleBtn.on = false;
    super.onClose();
  }

  private get places(): totemItemPos[] {
    return this.toTemNode.children.map((place) => place.need(totemItemPos));
  }

  private updataAttNode(): void {
    const { Items } = this.group;
    const told = this.toggleBtn.on ? Items : Items.slice(this.chosen, this.chosen + 1);
    this.content_1.destroyChildren();
    for (const [name, amount] of sumOf(told.map(({ Id }) => Id))) {
      const line = copy(this.attItemNode);
      line.active = true;
      line.need(growUpAttri).initData2(name, '', amount);
      this.content_1.add(line);
    }
  }
}

/** What totems of these kinds raise at their last level, in the order in which their rows tell it. */
function sumOf(kinds: readonly number[]): Map<string, number> {
  const sums = new Map<string, number>();
  for (const kind of kinds) {
    for (const [column, amount] of Object.entries(tables.TotemMAXData[kind] ?? {})) {
      const attribute = totemAttributes.find((one) => one.column === (column as TotemStat));
      if (!attribute || amount <= 0) continue;
      const name = phrase(attribute.name);
      sums.set(name, Math.round(100 * ((sums.get(name) ?? 0) + amount)) / 100);
    }
  }
  return sums;
}
