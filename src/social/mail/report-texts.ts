import { harmless, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import { ItemId } from '../../core/tables/ids';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { nameWithLegion } from '../../ui/information/player-texts';
import type { MailRecord, MonsterReport, PvpReport, ResourceReport } from './records';
import { hasGift } from './tabs';

/** What is gathered at the sites, by their kind. */
const SITES: Record<number, { name: TextKey | Words; resource: number }> = {
  1: { name: 'AutoTrans.3dca998', resource: ItemId.wood },
  2: { name: 'AutoTrans.3db6e18', resource: ItemId.stone },
  3: { name: 'AutoTrans.3ce7530', resource: ItemId.sun },
  4: { name: ['孢子', '孢子', 'Spores'], resource: ItemId.genes },
};

export function siteName(kind: number): string {
  const site = SITES[kind];
  return site ? phrase(site.name) : '';
}

export function sitePicture(kind: number): string {
  return `goods/ui_${SITES[kind]?.resource ?? ItemId.sun}`;
}

/** How a fight has ended, as one side sees it. */
export interface Result {
  isWon: boolean;
  textKey: TextKey;
}

const DEFENCE: [Result, Result] = [
  { isWon: false, textKey: 'arena.ts5' },
  { isWon: true, textKey: 'AutoTrans.3db93c8' },
];
const ATTACK: [Result, Result] = [
  { isWon: false, textKey: 'AutoTrans.3db9860' },
  { isWon: true, textKey: 'AutoTrans.3dcd698' },
];

export function colorOf({ isWon }: Pick<Result, 'isWon'>): string {
  return isWon ? '#68f50e' : '#ff2b01';
}

export function hasAttacked({ UserIdC }: PvpReport): boolean {
  return CommonData.getPlayerInfo()?.UserId === UserIdC;
}

export function resultFor({ Winner, UserIdC, UserIdD }: PvpReport, isAttacker: boolean): Result {
  if (Winner !== UserIdC && Winner !== UserIdD) return DEFENCE[0];
  const isWon = Winner === (isAttacker ? UserIdC : UserIdD);
  return (isAttacker ? ATTACK : DEFENCE)[isWon ? 1 : 0];
}

export function isOverSite({ NewsType }: PvpReport): boolean {
  return NewsType === 3;
}

/** What a row of the list says: rich text. */
export interface Row {
  text: string;
  icon: string;
  result?: Result;
  note?: string;
}

const [PLAIN, DEED, GOOD, BAD] = ['#dcecf8', '#ffc13d', '#81ff3d', '#f72c6a'];
const paint = (color: string, text: string): string => `<color=${color}>${text}</color>`;

export function monsterRow({ Result, Level, Name }: MonsterReport): Row {
  const [you, attacked] = [phrase('AutoTrans.3db9a70'), phrase('AutoTrans.3dc0950')];
  return {
    icon: 'ui/battle',
    result: ATTACK[Result === 0 ? 0 : 1],
    text: `${paint(PLAIN, ` ${you}`)}${paint(DEED, attacked)}${paint(PLAIN, `Lv.${Level}${phrase(['', '', ' '])}${harmless(Name)}`)}`,
  };
}

export function playerRow(report: PvpReport): Row {
  const isAttacker = hasAttacked(report);
  const isSite = isOverSite(report);
  const { MinesLv, TypeId, AbbNameD } = report;
  const site = siteName(TypeId);
  const row = {
    icon: isAttacker ? 'ui/battle' : 'ui/state_3',
    result: resultFor(report, isAttacker),
  };
  if (isAttacker) {
    const holder = AbbNameD ? `[${harmless(AbbNameD)}] ` : '';
    const target = isSite ? `${MinesLv} ${holder}${site}` : nameOf(report, 'D');
    const [you, attacked] = [phrase('AutoTrans.3db9a70').trim(), phrase('AutoTrans.3dc0950').trim()];
    return { ...row, text: `${paint(PLAIN, you)} ${paint(DEED, attacked)} ${paint(PLAIN, `Lv.${target}`)}` };
  }
  const yours = isSite ? phrase(['您的', '您的', 'Your']) : phrase('AutoTrans.3db9a70').trim();
  const defended = paint(GOOD, phrase(['防御了', '防禦了', 'faced']));
  const what = isSite ? ` ${paint(DEED, site)}` : '';
  return {
    ...row,
    text: `${paint(PLAIN, yours)}${what} ${defended} ${paint(PLAIN, `Lv.${nameOf(report, 'C')}`)}`,
  };
}

function nameOf(report: PvpReport, side: 'C' | 'D'): string {
  const { Level, AbbName, Name } = sideOf(report, side);
  return `${Level} ${harmless(nameWithLegion({ AbbName, Name }))}`;
}

export function resourceRow({ Lv, Type, Lose }: ResourceReport): Row {
  const done = `${siteName(Type)}${phrase('AutoTrans.3dd2d40')}`;
  const robbed = Lose > 0 ? paint(BAD, phrase(['(被掠夺)', '(被掠奪)', ' (plundered)'])) : '';
  return {
    icon: sitePicture(Type),
    text: `${paint(PLAIN, phrase('AutoTrans.3dcd1d0'))}${paint(GOOD, `Lv.${Lv} `)}${paint(PLAIN, done)}${robbed}`,
  };
}

export function mailRow(mail: MailRecord): Row {
  const waits = hasGift(mail);
  return {
    icon: waits ? 'ui/gift' : 'ui/mail',
    note: waits ? phrase(['未领取', '未領取', 'Not taken yet']) : '',
    text: paint(PLAIN, ` ${harmless(mail.Title)}`),
  };
}

/** One of the two players of a fight. */
export function sideOf(report: PvpReport, side: 'C' | 'D') {
  if (side === 'C') {
    const { UserIdC, NameC, AbbNameC, LevelC, CEC, MCountC, HpNumC, HeadIdC, HeadPicC } = report;
    return {
      UserId: UserIdC,
      Name: NameC,
      AbbName: AbbNameC,
      Level: LevelC,
      CE: CEC,
      MCount: MCountC,
      HpNum: HpNumC,
      HeadId: HeadIdC,
      HeadPic: HeadPicC,
    };
  }
  const { UserIdD, NameD, AbbNameD, LevelD, CED, MCountD, HpNumD, HeadIdD, HeadPicD } = report;
  return {
    UserId: UserIdD,
    Name: NameD,
    AbbName: AbbNameD,
    Level: LevelD,
    CE: CED,
    MCount: MCountD,
    HpNum: HpNumD,
    HeadId: HeadIdD,
    HeadPic: HeadPicD,
  };
}
