/*
 * Fills one row of the labour tab from the record of a building: its name and work, its places,
 * the effects its workers bring and what one more would bring. Taps on a place come back here: an
 * open one goes on to the tab, which asks who could work there, and a closed one names the level
 * it waits for. The number of open places depends on the player's level alone, and the tab uses
 * the same count for the room in its picker.
 */
import { Component, copy, type Label, type Node, RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { SlotLevel } from '../../../core/tables/rows';
import { readList } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { buildingName } from '../../../home/town/buildings';
import { phrase } from '../../../texts/phrases';
import type { LaborBuildingRecord } from '../records';
import { buffNameAndValue } from './buffs';
import type { prisonLayer2 } from './prisonLayer2';
import type { prisonLayer2ItemDetail } from './prisonLayer2ItemDetail';
import { openSlots } from './slots';

/** A building in which captives work. */
export class prisonLayer2Item extends Component {
  buildNameLabel!: Label;
  workTypeLabel!: Label;
  /**
   * In the order of the places: the index picks the worker to show and decides whether the place
   * is open.
   */
  headList!: prisonLayer2ItemDetail[];
  /** What the workers bring now: a line for each effect, a copy of `prefabRich`. */
  detailList!: Node;
  prefabRich!: Node;
  /** What one more would bring. */
  tipLabel!: RichText;

  private record!: LaborBuildingRecord;
  private tab!: prisonLayer2;

  initData(record: LaborBuildingRecord, tab: prisonLayer2): void {
    const { CityId, Cfg, Items } = record;
    this.record = record;
    this.tab = tab;
    this.buildNameLabel.text = buildingName(CityId);
    this.workTypeLabel.text = Cfg.workdes;
    const open = getOpenBoxCount();
    // With two places open, indexes 0 and 1 are unlocked and those from 2 on locked. Past the last
    // worker the record gives `undefined`, which hides the head.
    for (const [index, slot] of this.headList.entries()) {
      slot.initData(Items?.SlaveWorkItem[index], this);
      slot.setLock(index >= open);
    }
    this.initRichLabels(record);
  }

  getData(): LaborBuildingRecord {
    return this.record;
  }

  initRichLabels({ Cfg, Items }: LaborBuildingRecord): void {
    const next = readList<number>(Cfg.slot1).map((buff) => describe(NEXT, buff));
    this.tipLabel.text = phrase(ONE_MORE) + next.join('');
    // Otherwise the lines of the record shown before would stay above the new ones.
    this.detailList.destroyChildren();
    for (const buff of Items?.BuffAddItem ?? []) {
      const line = copy(this.prefabRich);
      line.active = true;
      line.need(RichText).text = describe(NOW, buff);
      this.detailList.add(line);
    }
  }

  /** Lets the player choose who is to work here. */
  onClickAdd(): void {
    this.tab.choose(this.record.CityId);
  }

  tellWhenOpen(place: prisonLayer2ItemDetail): void {
    // `Id` counts places from 1 and the index from 0, so for index 3 this finds the first entry
    // with an `Id` of at least 4. If there is none, nothing is told.
    const next = workSlots().find(({ Id }) => Id > this.headList.indexOf(place));
    if (next) toast(this, CommonData.replaceStr(phrase(OPENS), next.Level));
  }
}

/** How many places are open in each building at the player's level. */
export function getOpenBoxCount(): number {
  // Without player info level 1 counts.
  return openSlots(workSlots(), CommonData.getPlayerInfo()?.Level ?? 1);
}

function workSlots(): SlotLevel[] {
  return readList(CommonData.getConstantData('Gongzuocaowei'));
}

/**
 * Name and percent fill `{0}` and `{1}`; an effect with the value 300 reads `+30%`.
 */
function describe(line: string, buff: number): string {
  return CommonData.replaceStr(line, ...buffNameAndValue(buff));
}

const ONE_MORE = [
  '每增加<color=#63ee15>1</c>个冒险者\r\n',
  '每增加<color=#63ee15>1</c>個冒險者\r\n',
  'Each <color=#63ee15>further</c> worker\r\n',
] as const;
const OPENS = ['冒险者{0}级开启', '冒險者{0}級開啟', 'Opens at level {0}'] as const;
const NEXT = '<color=#e2d296>{0}</c> <color=#63ee15>+{1}%</c> ';
const NOW = '<color=#FFEEA2>{0}</c><color=#81ff3d>  +{1}%</color>';
