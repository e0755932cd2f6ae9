import { keyed, type Rows, type Words, type WriteText } from './write';

const shown = { bare: 0, plain: 1, percent: 2 } as const;
const unit = { none: 0, times: 1, minutes: 2 } as const;

interface Kind {
  id: number;
  name: Words;
  as: keyof typeof shown;
  in: keyof typeof unit;
}

/** What VIP levels bring. */
// biome-ignore format: one privilege a line reads like a table
export const privileges = {
  stamina: { id: 1, as: 'plain', in: 'times', name: ['每日购买体力', '每日購買體力', 'Stamina purchases'] },
  active: { id: 2, as: 'plain', in: 'times', name: ['每日购买行动力', '每日購買行動力', 'Action purchases'] },
  free: { id: 3, as: 'plain', in: 'minutes', name: ['免费加速时间', '免費加速時間', 'Free speed-up'] },
  harvest: { id: 4, as: 'percent', in: 'none', name: ['收集资源', '收集資源', 'Harvest'] },
  signIn: { id: 5, as: 'bare', in: 'none', name: ['签到双倍奖励', '簽到雙倍獎勵', 'Double sign-in gifts'] },
} satisfies Record<string, Kind>;

export function VIPInfoData(text: WriteText): Rows<'VIPInfoData'> {
  const kinds: Kind[] = Object.values(privileges);
  return keyed(
    'rowid',
    kinds.map((kind) => ({
      rowid: kind.id,
      NameId: text(...kind.name),
      value: shown[kind.as],
      value2: unit[kind.in],
    })),
  );
}
