import { log } from '../log';
import { keepForScene, resources, shareLoad } from '../resources/resources';
import { loadSkeleton } from '../skeleton/skeletons';
import { tileMaps } from '../tiles/tile-maps';
import type { Class, Component } from '../tree/component';
import { isPrefab, keepPrefab, keptPrefab } from './build';
import type { ComponentElement, Element, NodeElement } from './element';
import { Prefab } from './prefab';

/** What the file of a layout exports. */
export interface LayoutFile {
  default: Element;
}

export type Layouts = Record<string, () => Promise<LayoutFile>>;

/** A component class that shows pictures or skeletons tells which; they are there when its layout shows. */
interface Needing {
  needs?(fields: Record<string, unknown>): string[];
}

const modules = new Map<string, Layouts[string]>();

/** Takes the files that `import.meta.glob` found. A layout is known by its file name: "PromptBox.prefab". */
export function addLayouts(found: Layouts): void {
  for (const [file, load] of Object.entries(found)) {
    const name = file.slice(file.lastIndexOf('/') + 1).replace(/\.tsx$/, '');
    if (modules.has(name)) throw new Error(`two layouts are called ${name}`);
    modules.set(name, load);
  }
}

/** Whether there is a layout of this file name, without its "tsx". */
export function hasLayout(name: string): boolean {
  return modules.has(name);
}

/** Whether there is a prefab at a path such as "prefabs/PromptBox". */
export function hasPrefab(path: string): boolean {
  return hasLayout(prefabFile(path));
}

function prefabFile(path: string): string {
  return `${path.slice(path.lastIndexOf('/') + 1)}.prefab`;
}

async function loadLayout(name: string): Promise<NodeElement> {
  const load = modules.get(name);
  if (!load) throw new Error(`there is no ${name}`);
  // Tried again right away: the second miss tells the page that the file is gone, and the player may have nothing to tap.
  const { default: layout } = await shareLoad(`layout ${name}`, () => load().catch(load));
  if (layout.kind !== 'node') throw new Error(`${name} has no root node`);
  return layout;
}

const complete = new Set<string>();

/** The prefab at a path such as "prefabs/PromptBox": the layout named like its last part. */
export async function loadPrefab(path: string): Promise<Prefab> {
  const kept = keptPrefab(path);
  if (kept && complete.has(path)) return kept;
  return shareLoad(`prefab ${path}`, async () => {
    const prefab = await openPrefab(path);
    await loadNeeds(prefab.layout);
    complete.add(path);
    return prefab;
  });
}

async function openPrefab(path: string): Promise<Prefab> {
  const kept = keptPrefab(path);
  if (kept) return kept;
  const prefab = new Prefab(path, await loadLayout(prefabFile(path)));
  // Another load may have been faster; the path has one prefab.
  return keptPrefab(path) ?? keepPrefab(prefab);
}

export type Progress = (completed: number, total: number) => void;

/** Loads a scene's layout and all that it shows. */
export async function loadScene(name: string, progress?: Progress): Promise<NodeElement> {
  const layout = await loadLayout(`${name}.scene`);
  await loadNeeds(layout, progress);
  return layout;
}

/** Opens every prefab that a layout names, through any number of others, and loads what they all show. */
async function loadNeeds(root: NodeElement, progress: Progress = () => {}): Promise<void> {
  const prefabs = new Set<string>();
  const shown = new Set<string>();
  const open = async (layout: NodeElement): Promise<void> => {
    const named = new Set<string>();
    collect(layout, named, shown);
    const fresh = [...named].filter((path) => !prefabs.has(path));
    for (const path of fresh) prefabs.add(path);
    await Promise.all(fresh.map(async (path) => open((await openPrefab(path)).layout)));
  };
  await open(root);
  let completed = 0;
  progress(0, shown.size);
  const load = async (path: string): Promise<void> => {
    await loadShown(path);
    completed += 1;
    progress(completed, shown.size);
  };
  await Promise.all([...shown].map(load));
}

/** What is missing leaves a gap, and the screen is still of use; but a map is of none without its land. */
async function loadShown(path: string): Promise<void> {
  if (resources.has(path, 'json')) {
    keepForScene(await tileMaps.load(path));
    return;
  }
  try {
    const { kind } = resources.entry(path, 'picture', 'spine', 'dragonbones');
    if (kind === 'picture') await resources.loadPicture(path);
    else keepForScene(await loadSkeleton(path));
  } catch (error) {
    log.error(error);
  }
}

function collect(layout: NodeElement, prefabs: Set<string>, shown: Set<string>): void {
  for (const component of layout.components) {
    for (const path of needsOf(component)) shown.add(path);
    for (const value of Object.values(component.fields)) {
      for (const item of [value].flat(2)) {
        if (isPrefab(item)) prefabs.add(item.path);
        if (typeof item === 'string' && resources.has(item, 'picture')) shown.add(item);
      }
    }
  }
  for (const child of layout.children) collect(child, prefabs, shown);
}

function needsOf({ type, fields }: ComponentElement): string[] {
  return (type as Class<Component> & Needing).needs?.(fields) ?? [];
}
