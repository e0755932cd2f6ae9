import type { TotemAttr } from '../../src/core/records';
import type { BuffConfig } from '../../src/core/tables/rows';
import type { SetBonusRow } from '../../src/monsters/tables';
import { buff, ownedBy } from './buffs';
import { filled, keyed, type Rows, type Words, type WriteText } from './write';

interface Bonus {
  /** {0} is the amount. */
  about: Words;
  amount: number;
  /** The attribute that it raises by so many percent, numbered like those of totems. */
  raises?: number;
  /** What the battle goes by. The way in which a bonus works depends on its id alone. */
  fight?: Partial<Pick<SetBonusRow, 'pro' | 'trivalue' | 'addvalue' | 'bonename' | 'effectheight'>> & {
    own?: BuffConfig;
    enemy?: BuffConfig;
  };
}

const stronger = (amount: number): Bonus => ({
  about: ['攻击提高{0}%', '攻擊提高{0}%', '+{0}% attack'],
  amount,
  raises: 2,
});
const healthier = (amount: number): Bonus => ({
  about: ['生命提高{0}%', '生命提高{0}%', '+{0}% health'],
  amount,
  raises: 8,
});

/** What two, four and six pieces of each set add, by the sets' numbers from 1. */
const bonuses: readonly (readonly Bonus[])[] = [
  [stronger(10), leech(8), leech(15)],
  [stronger(10), execute(15), execute(30)],
  [stronger(10), ambush(15), ambush(30)],
  [healthier(10), revenge(15), revenge(30)],
  [healthier(10), confuse(10), confuse(18)],
  [stronger(10), stun(10), stun(18)],
  [healthier(15), reflect(20), reflect(40)],
  [healthier(15), guard(10), guard(20)],
];

function leech(amount: number): Bonus {
  return {
    about: ['攻击时恢复伤害{0}%的生命', '攻擊時恢復傷害{0}%的生命', 'Each blow heals by {0}% of its damage'],
    amount,
    fight: { addvalue: amount },
  };
}

function execute(amount: number): Bonus {
  return {
    about: ['对残血敌人的伤害提高{0}%', '對殘血敵人的傷害提高{0}%', '+{0}% damage to badly wounded enemies'],
    amount,
    fight: { trivalue: 35, addvalue: amount },
  };
}

function ambush(amount: number): Bonus {
  return {
    about: ['对健康敌人的伤害提高{0}%', '對健康敵人的傷害提高{0}%', '+{0}% damage to healthy enemies'],
    amount,
    fight: { trivalue: 75, addvalue: amount },
  };
}

function revenge(amount: number): Bonus {
  return {
    about: ['队友倒下后攻击提高{0}%', '隊友倒下後攻擊提高{0}%', '+{0}% attack once a friend has fallen'],
    amount,
    fight: { addvalue: amount, bonename: 'buff_attackUp', effectheight: 0.36 },
  };
}

function confuse(amount: number): Bonus {
  return {
    about: [
      '攻击时有{0}%机会使敌人混乱',
      '攻擊時有{0}%機會使敵人混亂',
      '{0}% chance to confuse the enemy hit',
    ],
    amount,
    fight: { pro: amount, enemy: buff('confusion', 2, 0) },
  };
}

function stun(amount: number): Bonus {
  return {
    about: ['攻击时有{0}%机会使敌人眩晕', '攻擊時有{0}%機會使敵人眩暈', '{0}% chance to stun the enemy hit'],
    amount,
    fight: { pro: amount, enemy: buff('stun', 1.5, 0) },
  };
}

function reflect(amount: number): Bonus {
  return {
    about: [
      '受击时有机会反弹{0}%的伤害',
      '受擊時有機會反彈{0}%的傷害',
      'May throw back {0}% of the damage taken',
    ],
    amount,
    fight: { pro: 30, addvalue: amount },
  };
}

function guard(amount: number): Bonus {
  return {
    about: [
      '开战后受到的伤害减少{0}%',
      '開戰後受到的傷害減少{0}%',
      '-{0}% damage taken when a battle begins',
    ],
    amount,
    fight: { own: buff('damageCut', 15, amount) },
  };
}

/** What the bonus with this id raises, before any battle. */
export function raisedBy(id: number): Pick<TotemAttr, 'TypeId' | 'Value'>[] {
  const { raises: TypeId, amount: Value = 0 } = bonuses[Math.floor((id - 1) / 3)]?.[(id - 1) % 3] ?? {};
  return TypeId ? [{ TypeId, Value }] : [];
}

export function TutenSkillData(text: WriteText): Rows<'TutenSkillData'> {
  return keyed(
    'Id',
    bonuses.flatMap((set, index) =>
      set.map(({ about, amount, fight = {} }, step): SetBonusRow => {
        const { own, enemy, ...more } = fight;
        const Id = 3 * index + step + 1;
        const effect = (config?: BuffConfig) => (config ? JSON.stringify(ownedBy(Id, [config])) : '');
        return {
          Id,
          type: index + 1,
          count: 2 * (step + 1),
          DesId: text(...filled(about, amount)),
          pic: `tutengIcon/tuteng${String(index + 1).padStart(2, '0')}`,
          pro: 0,
          trivalue: 0,
          addvalue: 0,
          buffaddvalue: effect(own),
          buffsubvalue: effect(enemy),
          bonename: '',
          effectheight: 0,
          bonename2: '',
          effectheight2: 0,
          ...more,
        };
      }),
    ),
  );
}
