import { type PetRecord, PetState } from '../../src/core/records';
import { skillIdsOf } from '../../src/core/tables/ids';
import type { DnaCost } from '../../src/monsters/tables';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { constant, table } from '../rows';
import type { Player, State } from '../state';
import { dnaStages } from '../tables/monsterJinHuaData';
import { pay } from './goods';
import { hireOut, mercenaryCamp } from './mercenaries';
import { addMonster, gainMonsterExperience, letGo, ownedMonster } from './monsters';
import { newPage, type Path, pathOf } from './paths';
import { playerRecord } from './person';
import { petRecord, petRecords } from './totems';
import { isAtAssociation } from './whereabouts';
import { bossEnding } from './world-boss';

const lastStage = dnaStages - 1;
const smallLevels = 5;
const skillLevels = 5;
/** What opens a path, beside skills at their last level. */
const opens = { level: 30, stars: 3 };

const blueSlime = 30002;
const goldSlime = 30001;
const worths = ['EvolutionExp_N', 'EvolutionExp_R', 'EvolutionExp_SR', 'EvolutionExp_SSR'] as const;
/** Whom the big nodes eat, by `needtype`: attackers, defenders, supporters. */
const roles = [1, 0, 2];

export const game: GameHandlers = {
  /** The path of the monster `Id`; without one how the world boss has ended. */
  2137: (call) => {
    const { fields, state, player } = call;
    if (!fields.has('Id')) return bossEnding(call);
    const pet = ownedMonster(player, fields.number('Id'));
    const { stage, nodes } = pathOf(state, player, pet);
    return {
      Items: nodes,
      EvolveLv: stage,
      EvolveMaxLv: lastStage,
      OpenLimit: [opens.level, opens.stars, hasFullSkills(pet) ? 1 : 0],
    };
  },

  /**
   * The node `Id` of the monster `PetId` rises: a small one for genes, a big one by eating the monsters `MIds`. Without
   * a monster the player looks at the mercenary camp.
   */
  2138: (call) => {
    const { fields, state, player, time } = call;
    if (!fields.has('PetId')) return mercenaryCamp(call);
    const pet = ownedMonster(player, fields.number('PetId'));
    const path = openPath(state, player, pet);
    const page = path.nodes.slice(-5);
    const node = page.find(({ Id }) => Id === fields.number('Id'));
    const row = node && table('monsterJinHuaData')[node.EvolveId];
    if (!node || !row) throw new Refusal('没有这个基因');
    const eaten = [...new Set(fields.numbers('MIds'))].map((id) => ownedMonster(player, id));
    const isBig = node === page[4];
    if (node.EvolveLv >= (isBig ? 1 : smallLevels)) throw new Refusal('该基因已满级');

    if (isBig) {
      if (page.slice(0, 4).some(({ EvolveLv }) => EvolveLv < smallLevels))
        throw new Refusal('请先提升其他基因');
      if (eaten.length === 0) throw new Refusal('请选择要吞噬的怪兽');
      if (eaten.some((food) => food === pet || !isFood(food, row.needtype)))
        throw new Refusal('无法吞噬该怪兽');
      letGo(player, eaten);
      node.EvolveExp += eaten.reduce((sum, food) => sum + worthOf(food), 0);
      const [need]: DnaCost[] = JSON.parse(row.needexpList2);
      if (need && node.EvolveExp >= need.Cost) node.EvolveLv = 1;
    } else {
      const costs: DnaCost[] = JSON.parse(row.needexpList);
      pay(player, { Gene: costs[node.EvolveLv]?.Cost ?? 0 });
      node.EvolveLv += 1;
    }
    return {
      Player: playerRecord(player, time),
      CE: petRecord(player, pet).CE,
      MItems: eaten.length > 0 ? petRecords(player) : [],
    };
  },

  /** The monster `Id` has filled its page: it takes its next form, if it has one, and the next page opens. */
  2139: (call) => {
    const { fields, state, player } = call;
    if (isAtAssociation(player)) return hireOut(call);
    const pet = ownedMonster(player, fields.number('Id'));
    const path = openPath(state, player, pet);
    const page = path.nodes.slice(-5);
    const isFull = page.every(({ EvolveLv }, index) => EvolveLv === (index < 4 ? smallLevels : 1));
    if (!isFull || path.stage >= lastStage) throw new Refusal('还不能进化');
    path.stage += 1;
    path.nodes.push(...newPage(state, path.stage));
    const [next = 0]: number[] = JSON.parse(table('MonsterData')[pet.MonsterId]?.EvolIds || '[]');
    if (next) takeForm(pet, next);
    return { CE: petRecord(player, pet).CE, MonsterId: next, MItems: petRecords(player) };
  },
};

/** Two monsters at the beginning of their path, one of which has another form, and slimes for their big nodes. */
export function equip(state: State, player: Player): void {
  for (const kind of [10001, 10004]) {
    const pet = addMonster(state, player, kind, opens.stars);
    gainMonsterExperience(pet, 1e6, opens.level + 10);
    learnAll(pet);
  }
  for (let slime = 0; slime < 10; slime += 1) addMonster(state, player, blueSlime, 1);
}

/** The next form can do all that the last one could, as well as that. */
function takeForm(pet: PetRecord, MonsterId: number): void {
  const row = table('MonsterData')[MonsterId]!;
  Object.assign(pet, { MonsterId, AttackHeighType: row.attackheightype });
  learnAll(pet);
  gainMonsterExperience(pet, 0, pet.Level);
}

function learnAll(pet: PetRecord): void {
  const row = table('MonsterData')[pet.MonsterId]!;
  Object.assign(pet, skillIdsOf(row, skillLevels));
}

function hasFullSkills({ Skill1Id, Skill2Id, Skill3Id }: PetRecord): boolean {
  return [Skill1Id, Skill2Id, Skill3Id].every((skill) => skill === 0 || skill % 10 >= skillLevels);
}

function openPath(state: State, player: Player, pet: PetRecord): Path {
  const isOpen = pet.Level >= opens.level && pet.Star >= opens.stars && hasFullSkills(pet);
  if (!isOpen) throw new Refusal('还未满足进化条件');
  return pathOf(state, player, pet);
}

function isFood({ MonsterId, IsLock, ST }: PetRecord, type: number): boolean {
  const isWanted = MonsterId === blueSlime || table('MonsterData')[MonsterId]?.pos === roles[type - 1];
  const isBusy = ST === PetState.defending || ST === PetState.gathering;
  return isWanted && !IsLock && MonsterId !== goldSlime && !isBusy;
}

function worthOf({ MonsterId }: PetRecord): number {
  const worth = worths[table('MonsterData')[MonsterId]?.pro ?? 0] ?? 'EvolutionExp_N';
  return Number(constant(MonsterId === blueSlime ? 'EvolutionExp_Slim' : worth));
}
