import { resolve } from 'node:path';
import { API, type Checker, SymbolFlags, type Type, TypeFlags } from 'typescript/sync';
import { expect, test } from 'vitest';
import { letStandIn, type Shape, shaperFor } from './shapes';

/** Reads from the types of replies what the game checks when they come. */
class ShapeReader {
  readonly records: Record<string, Shape> = {};
  /** The types of the records, by their names. */
  private readonly known = new Map<string, Type>();

  constructor(private readonly checker: Checker) {}

  /** The replies of a server, by their actions. */
  replies(name: string): Shape {
    const file = this.checker.getSymbolOfSourceFile(resolve('src/core/records.ts'))!;
    const server = this.checker.getExportsOfModule(file).find((symbol) => symbol.name === name)!;
    return this.fields([this.checker.getDeclaredTypeOfSymbol(server)]);
  }

  private read(type: Type): Shape {
    const { flags } = type;
    if (flags & TypeFlags.NumberLike) return 'number';
    if (flags & TypeFlags.StringLike) return 'text';
    if (flags & TypeFlags.BooleanLike) return 'boolean';
    if (type.isUnionType()) return this.either(type.getTypes());
    if (this.checker.isArrayType(type)) return [this.read(type.getNumberIndexType()!)];
    if (type.isTupleType()) return ['any'];
    return this.isRecord(type) ? this.record(type) : 'any';
  }

  private isRecord(type: Type): boolean {
    const isObject = type.flags & (TypeFlags.Object | TypeFlags.Intersection);
    return isObject !== 0 && !type.isTupleType() && !this.checker.isArrayType(type);
  }

  /** Records have the fields of all, and so have the entries of lists. Otherwise a value has the shape of one of them. */
  private either(types: readonly Type[]): Shape {
    const all = new Set(types.flatMap((type) => (type.isUnionType() ? type.getTypes() : type)));
    const present = [...all].filter((type) => !isNothing(type));
    const records = present.filter((type) => this.isRecord(type));
    const lists = present.filter((type) => this.checker.isArrayType(type));
    const others = present.filter((type) => !records.includes(type) && !lists.includes(type));
    const shapes = [...new Set(others.map((type) => this.read(type)))];
    if (records.length > 0) shapes.push(records.length > 1 ? this.fields(records) : this.record(records[0]!));
    if (lists.length > 0) shapes.push([this.either(lists.map((type) => type.getNumberIndexType()!))]);
    return shapes.length > 1 ? shapes : (shapes[0] ?? 'any');
  }

  private record(type: Type): Shape {
    const name = type.isClassOrInterface() ? type.getSymbol()!.name : '';
    if (!name) return this.fields([type]);
    const known = this.known.get(name);
    if (known && known.id !== type.id) throw new Error(`two records are called ${name}`);
    this.known.set(name, type);
    if (!known) this.records[name] = this.fields([type]);
    return name;
  }

  /** Fields that only some of the types have are filled in for all; but nothing can stand for a record but the player. */
  private fields(owners: readonly Type[]): Shape {
    const fields: Record<string, Shape> = {};
    const names = owners.flatMap((owner) => owner.getProperties().map(({ name }) => name));
    for (const name of new Set(names)) {
      const symbols = owners.flatMap((owner) => owner.getProperty(name) ?? []);
      const types = symbols.map((symbol) => this.checker.getTypeOfSymbol(symbol));
      const shape = this.either(types);
      const hasNoStandIn = shape !== 'PlayerRecord' && types.some((type) => this.isRecord(type));
      const canMiss =
        symbols.some(({ flags }) => flags & SymbolFlags.Optional) ||
        types.some((type) => type.isUnionType() && type.getTypes().some(isNothing)) ||
        (symbols.length < owners.length && hasNoStandIn);
      fields[canMiss ? `${name}?` : name] = shape;
    }
    return fields;
  }
}

function isNothing({ flags }: Type): boolean {
  return (flags & (TypeFlags.Null | TypeFlags.Undefined)) !== 0;
}

const giveShape = shaperFor('game');
const pet = { Id: 1, MonsterId: 10001, Level: 2, CurHp: 0 };

test.each([
  ['what is missing is zero or empty', {}, { IsHecDb: false, Items: [], RedItems: [] }],
  ['so is null', { IsHecDb: null, Items: null }, { IsHecDb: false, Items: [] }],
  ['numbers can come as text', { RedItems: [1, '2'] }, { RedItems: [1, 2] }],
  ['so can yes and no', { IsHecDb: '0' }, { IsHecDb: false }],
  ['a list without entries can come as a record', { RedItems: {} }, { RedItems: [] }],
  ['lists have no gaps', { Items: [null, pet, 'pet', { Level: 'two' }] }, { Items: [pet] }],
])('in replies %s', (_what, part, shaped) => {
  expect(giveShape(2002, { Player: {}, ...part })).toMatchObject(shaped);
});

test.each([
  [null, 'no record'],
  [{ Items: [] }, 'Player: no record'],
  [{ Player: { Level: {} } }, 'Player: Level: no number'],
  [{ Player: {}, Items: 'none' }, 'Items: no list'],
])('nothing can be made of %j', (data, why) => {
  expect(() => giveShape(2001, data)).toThrow(why);
});

test('null is as good as missing, also for whoever lays a reply over an earlier one', () => {
  expect(giveShape(2147, { Close: '5', LeftTime: null })).toStrictEqual({ Close: 5 });
});

test.each([[[]], [{}]])('%j in place of a record that may be missing is none', (nobody) => {
  expect(giveShape(2001, { Player: { Level: 3 }, SlaveOwner: nobody })).not.toHaveProperty('SlaveOwner');
  expect(giveShape(1016, { Player: nobody })).not.toHaveProperty('Player');
});

test.each([{}, 'ok'])('where a reply may be missing, %j is as good as none', (data) => {
  expect(giveShape(2005, data)).toBeUndefined();
});

test('red dots are dark where the server leaves them out, and the end of a fight may tell nothing', () => {
  expect(giveShape(1011, {})).toMatchObject({ MailItems: { IsSystem: false, IsNotice: false } });
  expect(giveShape(2028, null)).toEqual({});
});

test('where the server leaves out the player, he stays as he was told of last', () => {
  letStandIn('PlayerRecord', { UserId: 7 });
  // Only one of its two meanings has him.
  expect(giveShape(2109, {})).toMatchObject({ Player: { UserId: 7 } });
  // Of a purchase there is nothing else to tell.
  expect(giveShape(2053, null)).toMatchObject({ player: { UserId: 7 } });
  // With him alone this would be a town without buildings.
  expect(giveShape(2005, {})).toBeUndefined();
  letStandIn('PlayerRecord', null);
});

test('a reply that can mean two things has the fields of both', () => {
  expect(giveShape(2137, { EvolveMaxLv: 3 })).toMatchObject({ EvolveLv: 0, OpenLimit: [], GetGoods: [] });
});

test('a reply is checked for what it is, where it can be a list, a record or a text', () => {
  expect(giveShape(2084, [null, { Id: '3' }])).toMatchObject([{ Id: 3 }]);
  expect(giveShape(2084, { Items: [null] })).toEqual({ Items: [] });
  // A capture that has brought nothing and cost the last try.
  expect(giveShape(2026, {})).toMatchObject({ CurPrison: 0, LeftCount: 0, SlaveId: 0 });
  expect(giveShape(2071, '5级开启')).toBe('5级开启');
  expect(giveShape(2071, { AltarType: '1', SQItem: [null] })).toMatchObject({ AltarType: 1, SQItem: [] });
  expect(() => giveShape(2071, { SQItem: 'none' })).toThrow('SQItem: no list');
});

test('what replies are checked for follows from their types', async () => {
  const api = new API({ cwd: process.cwd() });
  const [project] = api.createSnapshot({ openProjects: [resolve('tsconfig.json')] }).getProjects();
  const reader = new ShapeReader(project!.checker);
  const servers = { game: 'GameReplies', login: 'LoginReplies', chat: 'ChatReplies' };
  const replies = Object.fromEntries(
    Object.entries(servers).map(([name, type]) => [name, reader.replies(type)]),
  );
  api.close();
  const sections = Object.entries({ ...replies, records: reader.records }).map(([name, section]) => {
    const lines = Object.entries(section).map(
      ([key, shape]) => `    ${JSON.stringify(key)}: ${JSON.stringify(shape)}`,
    );
    return `  "${name}": {\n${lines.sort().join(',\n')}\n  }`;
  });
  await expect(`{\n${sections.join(',\n')}\n}\n`).toMatchFileSnapshot('shapes.json');
});
