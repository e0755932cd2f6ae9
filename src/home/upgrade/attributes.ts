import type { TextKey } from '#engine';
import { Building, type BuildingRow } from '../town/records';

/** Something that a building's levels change. */
export interface Attribute {
  name: TextKey;
  field: keyof BuildingRow &
    ('HelpCount' | 'FreeTime' | 'store' | 'speed' | 'maxitem' | 'CatchGL' | 'WorkTime' | 'SpeedAdd');
  /** What the table counts in, where the name does not tell it. */
  unit?: TextKey;
}

export interface Attributes {
  /** What each level raises. */
  growing: readonly Attribute[];
  /** What only some levels raise. */
  opening?: readonly Attribute[];
  /** The columns of the table of levels, where they stand in another order. */
  columns?: readonly Attribute[];
}

const seconds: TextKey = 'Battle.miao';
const perMille: TextKey = ['‰', '‰', '‰'];

const speed: Attribute = { name: 'AutoTrans.3dc0b30', field: 'speed' };
const experience: Attribute = { name: 'AutoTrans.3ddb950', field: 'store' };
const places: Attribute = { name: 'AutoTrans.3dca4a0', field: 'maxitem' };

const production: Attributes = { growing: [speed, { name: 'Home_tribal_scene.ccsx', field: 'store' }] };

/** By building type. The others have levels that bring nothing to tell of. */
export const buildingAttributes: Partial<Record<number, Attributes>> = {
  [Building.mainCity]: {
    growing: [
      { name: 'AutoTrans.3ddb560', field: 'HelpCount' },
      { name: 'AutoTrans.3ddbf50', field: 'FreeTime', unit: seconds },
    ],
  },
  [Building.altar]: { growing: [places] },
  [Building.camp]: { growing: [experience, speed], opening: [places], columns: [speed, experience] },
  [Building.prison]: {
    growing: [
      { name: 'AutoTrans.3ddbe00', field: 'CatchGL', unit: perMille },
      { name: 'AutoTrans.3ce7f08', field: 'WorkTime', unit: seconds },
    ],
    opening: [places],
  },
  [Building.sunflower]: production,
  [Building.lumberYard]: production,
  [Building.quarry]: production,
  [Building.researchCentre]: { growing: [{ name: 'AutoTrans.3ddb638', field: 'SpeedAdd', unit: perMille }] },
};
