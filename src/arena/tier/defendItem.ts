/*
 * Fills one row of the defence records from an attack and the time at which the server answered.
 * The points decide between held and lost, and with that the sign, the wording and the colour.
 */
import { Component, type Label, type RichText } from '#engine';
import { phrase } from '../../texts/phrases';
import type { headerSp } from '../../ui/cells/headerSp';
import type { ArenaDefenceRecord } from './records';

const HELD = '#81ff3d';
const LOST = '#ff0000';

const minute = 60;
const hour = 3600;
const day = 86400;

/** An attack on the player's team. */
export class defendItem extends Component {
  headerSp!: headerSp;
  userName!: Label;
  zhadouli!: Label;
  lv!: Label;
  count!: Label;
  ifSuccess!: Label;
  onlineTime!: RichText;

  /**
   * `now` comes from the same reply as the attack, so a wrong clock on the device doesn't distort
   * the age.
   */
  updataItem(_index: number, attack: ArenaDefenceRecord, now: number): void {
    const { Name, RivalCE, Level, Point, DefenTimeStamp } = attack;
    const isHeld = Point > 0;
    this.headerSp.initPhoto(attack);
    this.userName.text = Name;
    this.zhadouli.text = RivalCE;
    this.lv.text = `Lv.${Level}`;
    this.count.text = isHeld ? `+${Point}` : Point;
    this.ifSuccess.text = phrase(isHeld ? 'arena.ts4' : 'arena.ts5');
    this.count.color = this.ifSuccess.color = isHeld ? HELD : LOST;
    this.onlineTime.text = ageText(now - DefenTimeStamp);
  }
}

/**
 * Each limit belongs to the smaller unit, and fractions are cut off: 300 seconds count as online,
 * 301 as 5 minutes, 86400 as 24 hours.
 */
function ageText(seconds: number): string {
  if (seconds <= 5 * minute) return phrase('arena.ts6');
  const since = (unit: number): string => `<color=${HELD}>${Math.floor(seconds / unit)}`;
  if (seconds <= hour) return since(minute) + phrase('arena.ts7');
  if (seconds <= day) return since(hour) + phrase('arena.ts8');
  return since(day) + phrase('arena.ts9');
}
