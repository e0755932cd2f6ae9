import type { DnaNode, PetRecord } from '../../src/core/records';
import type { DnaValue } from '../../src/monsters/tables';
import { table } from '../rows';
import type { Player, State } from '../state';
import { dnaKind } from '../tables/monsterJinHuaData';
import { range } from '../tables/write';

declare module '../state' {
  interface Player {
    /** How far monsters have come on their paths of evolution, by their own ids. */
    paths: Record<number, Path>;
  }
}

export interface Path {
  /** The page that it has reached, from 0. */
  stage: number;
  /** Five on each page. */
  nodes: DnaNode[];
}

export const newPlayer = () => ({ paths: {} });

export function pathOf(state: State, player: Player, pet: PetRecord): Path {
  player.paths[pet.Id] ??= { stage: 0, nodes: newPage(state, 0) };
  return player.paths[pet.Id]!;
}

export function newPage(state: State, stage: number): DnaNode[] {
  return range(1, 5).map((place) => ({
    Id: ++state.lastId,
    EvolveId: dnaKind(stage + 1, place),
    EvolveLv: 0,
    EvolveExp: 0,
  }));
}

/** A monster with all that its path has given it. */
export function evolved({ paths }: Player, pet: PetRecord): PetRecord {
  const path = paths[pet.Id];
  if (!path) return pet;
  const [attack, health, armour, wards, all] = range(1, 5).map((place) => raisedBy(path, place));
  const raise = (value: number, percent = 0) => Math.round(value * (1 + (percent + all!) / 100));
  const raised = {
    Hp: raise(pet.Hp, health),
    FAttack: raise(pet.FAttack, attack),
    MAttack: raise(pet.MAttack, attack),
    FDef: raise(pet.FDef, armour),
    MDef: raise(pet.MDef, wards),
  };
  return { ...pet, ...raised, CE: powerIn(raised) };
}

/** What the attributes of a monster amount to. */
export function powerIn(pet: Pick<PetRecord, 'Hp' | 'FAttack' | 'MAttack' | 'FDef' | 'MDef'>): number {
  return Math.round(pet.Hp / 10 + pet.FAttack + pet.MAttack + pet.FDef + pet.MDef);
}

/** The percents that the nodes in one place of all pages add up to. */
function raisedBy({ nodes }: Path, place: number): number {
  return nodes
    .filter((_, index) => index % 5 === place - 1)
    .reduce((sum, { EvolveId, EvolveLv }) => {
      const values: DnaValue[] = JSON.parse(table('monsterJinHuaData')[EvolveId]?.desValue1 ?? '[]');
      return sum + (values[EvolveLv]?.Value ?? 0);
    }, 0);
}
