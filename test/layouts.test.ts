import { expect, test, vi } from 'vitest';
import { loadPrefab, resources } from '#engine';
import { build } from '../src/engine/layout/build';
import type { NodeElement } from '../src/engine/layout/element';
import { type LayoutFile, loadScene } from '../src/engine/layout/layouts';
import { openStage } from './play';

const files = import.meta.glob<LayoutFile>('../src/**/*.{scene,prefab}.tsx');

test('every layout stands, with the pictures, skeletons and prefabs that it names', async () => {
  const player = await openStage(files);
  const faults: string[] = [];
  const { loadPicture } = resources;
  const loaded = new Set<string>();
  vi.spyOn(resources, 'loadPicture').mockImplementation((path) => {
    loaded.add(path);
    return loadPicture(path);
  });
  const isLate = (text: string): boolean => resources.has(text, 'picture') && !loaded.has(text);
  for (const file of Object.keys(files)) {
    const [, name = '', kind] = /(\w+)\.(scene|prefab)\.tsx$/.exec(file) ?? [];
    try {
      const layout = kind === 'scene' ? await loadScene(name) : (await loadPrefab(`prefabs/${name}`)).layout;
      build(layout);
      const named = strings(layout);
      faults.push(...named.filter(isMissing).map((path) => `${file}: there is no ${path}`));
      faults.push(...named.filter(isLate).map((path) => `${file}: it comes without ${path}`));
    } catch (error) {
      player.errors.push(String(error));
    }
    faults.push(...player.errors.splice(0).map((error) => `${file}: ${error}`));
  }
  expect(faults).toEqual([]);
});

/** The texts in the fields of all components. */
function strings({ components, children }: NodeElement): string[] {
  const values = components.flatMap(({ fields }) => Object.values(fields)).flat(2);
  return [...values.filter((value) => typeof value === 'string'), ...children.flatMap(strings)];
}

/** Whether a text looks like the path of a resource and leads to none. */
function isMissing(text: string): boolean {
  const [folder = '', ...rest] = text.split('/');
  if (rest.length === 0 || resources.has(text)) return false;
  return resources.list(folder).length > 0 && resources.list(text).length === 0;
}
