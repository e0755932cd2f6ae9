import type { BuffConfig } from '../../src/core/tables/rows';
import { isHarm, type Look, looks } from './buffs';
import { ConstantData } from './ConstantData';
import { monsterNewSkillData } from './monsterNewSkillData';
import { TutenSkillData } from './TutenSkillData';
import type { Rows, WriteText } from './write';

/** Arrows that tell of a change once. All others show as long as they last. */
const changes = /^(attack|defence|magicDefence|healing|health|aim)(Up|Down)$|^(haste|slow|armourBreak)$/;

/** The middle of a body, as a share of the height of its bar. */
const middle = 0.36;

/** A row for each effect that somebody has, with one of the looks. */
export function battleBuffData(text: WriteText): Rows<'battleBuffData'> {
  const owners = [monsterNewSkillData(text), TutenSkillData(text)].flatMap((rows) => Object.values(rows));
  const lists = owners.flatMap(({ buffaddvalue, buffsubvalue }) => [buffaddvalue, buffsubvalue]);
  const effects = [...lists, ConstantData(text).mianshangbuff!.EnvValue].flatMap((list): BuffConfig[] =>
    list ? JSON.parse(list) : [],
  );
  const names = new Map((Object.keys(looks) as Look[]).map((name) => [looks[name] % 100, name]));
  return Object.fromEntries(
    effects.map(({ Buffid }) => {
      const name = names.get(Buffid % 100)!;
      const row = {
        isnegative: isHarm(name) ? 1 : 0,
        ename: `buff_${name}`,
        height: middle,
        playtime: changes.test(name) ? 1 : 0,
        textname: name,
        icon: name,
        rowid: looks[name],
      };
      return [Buffid, row];
    }),
  );
}
