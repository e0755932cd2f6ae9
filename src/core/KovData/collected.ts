import { type Component, clock, type Node, resources, Sprite, scenes } from '#engine';
import { dymaicLoader, type Owner } from '../common/dymaicLoader';
import type { Panels } from '../panels';
import { logged } from './promises';

const BUILDINGS = 'Canvas/Home_amphibious_scene/view/contentFirst';
const SECONDS = 5;

/** The picture of what a building of the town makes. */
const ICONS: Record<number, string> = { 12: 'ui_10004', 13: 'ui_10014', 14: 'ui_10015' };

/** Lets what was collected fly from its building to its counter in the home's upper bar. */
export function flyCollected(owner: Owner, building: number, picturePath: string, text: string): void {
  logged(fly(owner, building, picturePath, text));
}

async function fly(owner: Owner, building: number, picturePath: string, text: string): Promise<void> {
  const source = scenes.running.find(`${BUILDINGS}/${building}`);
  if (!source) return;
  const loader = dymaicLoader.instance;
  const prefab = await loader.asyncLoadPrefabEx('prefabs/aniResCollection', owner);
  const bar = await loader.load('prefabs/playerInfomationForMain', owner);
  const picture = await resources.loadPicture(picturePath);
  const counter = bar?.exists && findCounter(bar, ICONS[building]);
  if (!counter) return;
  const canvas = scenes.running.at('Canvas');
  const flight = prefab.create();
  canvas.add(flight);
  flight.active = true;
  clock.after(SECONDS, () => flight.destroy());
  const start = source.toWorld();
  const place = canvas.fromWorld(start.x, start.y);
  flight.moveTo(place.x, place.y);
  const end = counter.toWorld();
  const target = flight.fromWorld(end.x, end.y);
  flight
    .need<Component & Panels['aniResCollection']>('aniResCollection')
    .playAnimation(target.x, target.y, picture, text);
}

function findCounter(bar: Node, icon: string | undefined): Node | undefined {
  const { layoutNode } = bar.need<Component & Panels['playerInfomationForMain']>('playerInfomationForMain');
  return layoutNode.children.find((entry) => entry.find('icon', Sprite)?.picture?.name === icon);
}
