import type { FeatureList } from '../../src/activities/records';
import type { GoodsEntry, RedItems } from '../../src/core/records';
import type { FeatureRow } from '../../src/core/tables/rows';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player } from '../state';
import { featureTask } from '../tables/taskMXSCRWData';
import { changeOffering, ownOfferings } from './altar';
import { findBuilding, repairs } from './buildings';
import { give } from './goods';
import { isAtAltar } from './whereabouts';

declare module '../state' {
  interface Player {
    /** The features whose opening the player has taken the gift for. */
    celebrated: number[];
  }
}

export const newPlayer = () => ({ celebrated: [] });

/** Of a feature, and of the gift for its opening. */
const progress = { toCome: 0, open: 1, celebrated: 2 } as const;

export const game: GameHandlers = {
  /** The features that open one after the other; at the altar the player's offerings. */
  2077: (call) => (isAtAltar(call.player) ? ownOfferings(call) : featureList(call.player)),

  /** Takes the gift for the opening of the feature `Id`; with `Type` it is an offering. */
  2078: (call) => {
    const { fields, state, player } = call;
    if (fields.has('Type')) return changeOffering(call);
    const feature = fields.number('Id');
    if (!openedFeatures(player).includes(feature)) throw new Refusal('还不能领取');
    const goods: GoodsEntry[] = JSON.parse(table('MainOpenData')[feature]?.getgoods || '[]');
    player.celebrated.push(feature);
    give(state, player, goods);
    return goods;
  },
};

export const redDots = ({ player }: PlayerCall): Partial<RedItems> => ({
  MainOpen: openedFeatures(player).length > 0,
});

function featureList(player: Player): FeatureList {
  return {
    Items: announced().map((feature) => {
      const State = progressOf(player, feature.rowid);
      return { Id: feature.rowid, State, CurTaskItems: { State, TaskItems: [taskOf(player, feature)] } };
    }),
    RedItems: openedFeatures(player),
  };
}

/** How far the player has come towards a feature. */
function taskOf(player: Player, feature: FeatureRow) {
  const { rowid, openlev, islock } = feature;
  const Progress = hasOpened(player, feature) ? openlev || 1 : islock ? 0 : player.person.Level;
  return { TaskId: featureTask(rowid), Progress };
}

/** The features that have opened for the player, and whose gift still waits. */
function openedFeatures(player: Player): number[] {
  const open = announced().filter((feature) => hasOpened(player, feature));
  return open.map(({ rowid }) => rowid).filter((id) => !player.celebrated.includes(id));
}

function hasOpened(player: Player, { openlev, guaideid }: FeatureRow): boolean {
  return guaideid ? findBuilding(player, guaideid).Level > 0 : player.person.Level >= openlev;
}

/** Those that a level opens, and those that stand broken at first. */
function announced(): FeatureRow[] {
  return allRows('MainOpenData').filter(({ lva, guaideid, islock }) => {
    return islock ? repairs.has(guaideid) : lva > 0;
  });
}

function progressOf(player: Player, id: number): number {
  if (player.celebrated.includes(id)) return progress.celebrated;
  return openedFeatures(player).includes(id) ? progress.open : progress.toCome;
}
