import { CommonData } from '../../core/CommonData';
import type { TextId } from '../../core/tables/rows';
import { allRows, readList, tables } from '../../core/tables/tables';
import type { RelicAttr, RelicRow, RelicSkillRow, RelicState, RelicUnitRow } from './records';

export const RELICS = 12;

/** The colours of names, by quality from 1 on. */
const QUALITY_COLORS = ['#4def42', '#669cfe', '#e988fc', '#fc9c2b'];

/** A place on a relic and the unit that it is made for, at the unit's present level. */
export interface RelicUnitSlot {
  state: 'locked' | 'canActivate' | 'active';
  unit: RelicUnitRow;
}

/** A sacred relic, as far as the player has come with it. */
export class Relic {
  level = 0;
  isUnlocked = false;
  /** A unit waits to be activated or to rise. */
  hasNews = false;
  /** In the order of their places. */
  readonly slots: readonly RelicUnitSlot[];

  constructor(readonly index: number) {
    const units = allUnits().filter((unit) => unit.shengwuIndex === index && unit.level === 0);
    this.slots = units.sort((one, other) => one.pos - other.pos).map((unit) => ({ state: 'locked', unit }));
  }

  get picture(): string {
    return `sanItem/S_${this.index}`;
  }

  get name(): string {
    return textOf(this.row()?.nameId);
  }

  get about(): string {
    return textOf(this.row()?.desId);
  }

  get quality(): number {
    return this.row()?.pro ?? 1;
  }

  get color(): string {
    return QUALITY_COLORS[this.quality - 1] ?? '';
  }

  get isComplete(): boolean {
    return this.slots.every(({ state }) => state === 'active');
  }

  get isAtTop(): boolean {
    return !this.row(this.level + 1);
  }

  /** Its power, with that of its active units. */
  get power(): number {
    const active = this.slots.filter(({ state }) => state === 'active');
    return active.reduce((sum, { unit }) => sum + unit.CE, this.isUnlocked ? (this.row()?.CE ?? 0) : 0);
  }

  skillName(): string {
    return textOf(this.skill()?.effectNameId);
  }

  /** Empty beyond the last level. */
  skillText(level = this.level): string {
    return textOf(this.skill(level)?.effectDesId);
  }

  private skill(level = this.level): RelicSkillRow | undefined {
    return tables.shengwuSkillData[this.row(level)?.skillId ?? 0];
  }

  private row(level = this.level): RelicRow | undefined {
    return allRows('shengwuData').find((row) => row.type === this.index && row.level === level);
  }
}

function allUnits(): RelicUnitRow[] {
  return allRows('shengwuUnitData');
}

function textOf(id: TextId | undefined): string {
  return id ? CommonData.set_lg_func(id) : '';
}

/** The same unit one level higher; there is none at the top. */
export function nextLevel({ shengwuIndex, pos, level }: RelicUnitRow): RelicUnitRow | undefined {
  return allUnits().find(
    (unit) => unit.shengwuIndex === shengwuIndex && unit.pos === pos && unit.level === level + 1,
  );
}

export function unitName({ nameId }: RelicUnitRow): string {
  return textOf(nameId);
}

export function attributesOf(unit: RelicUnitRow | undefined): RelicAttr[] {
  return readList(unit?.extraAttr);
}

export function attributeName({ id }: RelicAttr): string {
  return textOf(tables.shengwuBuffData[id]?.buffNameId);
}

export function attributeText({ Count, Age }: RelicAttr): string {
  return Age ? `+${Count / 100}` : `+${Count / 10}%`;
}

/** Takes over what the server tells. A place never falls back: what was active stays so. */
export function takeOver(relics: readonly Relic[], { Items, RedItems, LvUpItems }: RelicState): void {
  const relicOf = (unit: number) => relics[(tables.shengwuUnitData[unit]?.shengwuIndex ?? 0) - 1];
  const fill = (id: number, state: RelicUnitSlot['state']): void => {
    const unit = tables.shengwuUnitData[id];
    const slot = unit && relicOf(id)?.slots[unit.pos - 1];
    if (slot && (state === 'active' || slot.state !== 'active')) Object.assign(slot, { state, unit });
  };
  for (const relic of relics) Object.assign(relic, { isUnlocked: false, hasNews: false });
  for (const unit of RedItems) fill(unit, 'canActivate');
  for (const unit of [...RedItems, ...LvUpItems]) {
    const relic = relicOf(unit);
    if (relic) relic.hasNews = true;
  }
  for (const { Id, Level, UnitItems } of Items) {
    const relic = relics[Id - 1];
    if (relic) Object.assign(relic, { isUnlocked: true, level: Level });
    for (const unit of UnitItems) fill(unit, 'active');
  }
}
