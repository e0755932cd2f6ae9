import { beforeEach, expect, it, vi } from 'vitest';

/** What the table files hold. */
let files: Record<string, unknown>;
let core: typeof import('./tables');

beforeEach(async () => {
  // Each run of the game begins without tables.
  vi.resetModules();
  const { resources } = await import('#engine');
  vi.spyOn(resources, 'list').mockImplementation((folder) =>
    Object.keys(files).map((name) => `${folder}/${name}`),
  );
  vi.spyOn(resources, 'loadJson').mockImplementation(async (path) => {
    const content = files[path.replace('jsonconfig/', '')];
    if (content === 'lost') throw new Error(`${path} was answered with 404`);
    return content;
  });
  core = await import('./tables');
});

it('has the tables as soon as all of them can be read', async () => {
  const { tables, whenTablesAreLoaded } = core;
  files = { MonsterData: { 10001: { Id: 10001, boneid: 1 } }, SkipData: 'lost' };
  await expect(whenTablesAreLoaded()).rejects.toThrow('SkipData');
  expect(tables.MonsterData[10001]).toBeUndefined();

  files = { ...files, SkipData: [null, { id: 1 }, null, { id: 3 }] };
  await whenTablesAreLoaded();
  expect(tables.MonsterData[10001]).toMatchObject({ boneid: 1 });
  expect(Object.keys(tables.SkipData)).toEqual(['1', '3']);
  // This one has no file.
  expect(tables.TotemData[1]).toBeUndefined();
});

it('finds the monsters of stages among all others', async () => {
  files = {
    MonsterData: { 1: { boneid: 1 }, 2: { boneid: 2 } },
    MonsterDataForCopy: { 2: { boneid: 20 }, 3: { boneid: 30 } },
  };
  await core.loadTables();
  expect(Object.values(core.tables.MonsterData).map((row) => row?.boneid)).toEqual([1, 20, 30]);
});

it('takes tables that were read ahead once, and reads them anew after that', async () => {
  const { loadTables, loadTablesAhead, tables } = core;
  const load = async (boneid: number) => {
    files = { MonsterData: { 1: { boneid } } };
    await loadTables();
    return tables.MonsterData[1]?.boneid;
  };
  files = { MonsterData: 'lost' };
  loadTablesAhead();
  await expect(core.whenTablesAreLoaded()).rejects.toThrow('MonsterData');
  expect(await load(1)).toBe(1);
  loadTablesAhead();
  expect([await load(2), await load(3)]).toEqual([1, 3]);
});

it('keeps the tables it has when new ones cannot be read', async () => {
  files = { MonsterData: { 1: { boneid: 1 } } };
  await core.loadTables();
  files = { MonsterData: { 1: { boneid: 99 } }, TotemData: 'damaged' };
  await expect(core.loadTables()).rejects.toThrow('TotemData');
  expect(core.tables.MonsterData[1]?.boneid).toBe(1);
  await core.whenTablesAreLoaded();
});

it('reads the list of a field, also where there is none', () => {
  const fields = ['[1,2]', '[]', '0', '', undefined];
  expect(fields.flatMap((field) => core.readList(field))).toEqual([1, 2]);
});
