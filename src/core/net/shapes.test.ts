import { resolve } from 'node:path';
import { API, type Checker, SymbolFlags, type Type, TypeFlags } from 'typescript/sync';
import { expect, test } from 'vitest';
import { type Shape, shaperFor } from './shapes';

/** Reads from the types of replies what the game checks when they come. */
class ShapeReader {
  readonly records: Record<string, Shape> = {};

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
    if (flags & (TypeFlags.Object | TypeFlags.Intersection) && !type.isTupleType()) return this.record(type);
    return 'any';
  }

  private either(types: readonly Type[]): Shape {
    const present = types.filter(({ flags }) => !(flags & (TypeFlags.Null | TypeFlags.Undefined)));
    const shapes = present.map((type) => this.read(type));
    const isSame = new Set(shapes.map((shape) => JSON.stringify(shape))).size === 1;
    const shape = isSame ? shapes[0]! : this.common(present);
    return types.some(({ flags }) => flags & TypeFlags.Null) ? `${shape}|null` : shape;
  }

  /** What records that can stand for each other have to have. */
  private common(types: readonly Type[]): Shape {
    const areRecords = types.every(
      (type) => type.flags & TypeFlags.Object && !this.checker.isArrayType(type),
    );
    return areRecords ? this.fields(types) : 'any';
  }

  private record(type: Type): Shape {
    const name = type.isClassOrInterface() ? type.getSymbol()!.name : '';
    if (!name) return this.fields([type]);
    if (!this.records[name]) {
      this.records[name] = 'any';
      this.records[name] = this.fields([type]);
    }
    return name;
  }

  private fields(types: readonly Type[]): Shape {
    const fields: Record<string, Shape> = {};
    for (const type of types) {
      for (const symbol of type.getProperties()) {
        const type = this.checker.getTypeOfSymbol(symbol);
        const isNeeded =
          !(symbol.flags & SymbolFlags.Optional) && types.every((other) => other.getProperty(symbol.name));
        fields[isNeeded ? symbol.name : `${symbol.name}?`] ??= this.read(type);
      }
    }
    return fields;
  }
}

const giveShape = shaperFor('game');
const pet = { Id: 1, MonsterId: 10001, Level: 2, CurHp: null };

test.each([
  ['what is missing is zero or empty', {}, { IsHecDb: false, Items: [], RedItems: [] }],
  ['so is null', { IsHecDb: null, Items: null }, { IsHecDb: false, Items: [] }],
  ['numbers can come as text', { RedItems: [1, '2'] }, { RedItems: [1, 2] }],
  ['lists have no gaps', { Items: [null, pet, 'pet', { Level: 'two' }] }, { Items: [pet] }],
])('in replies %s', (_what, part, shaped) => {
  const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2002, Data: { Player: {}, ...part } };
  giveShape(reply, 2002);
  expect(reply.Data).toMatchObject(shaped);
});

test.each([
  [null, 'Data: no record'],
  [{ Items: [] }, 'Data: Player: no record'],
  [{ Player: { Level: {} } }, 'Data: Player: Level: no number'],
  [{ Player: {}, Items: 'none' }, 'Data: Items: no list'],
])('nothing can be made of %j', (Data, why) => {
  const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2002, Data };
  expect(() => giveShape(reply, 2002)).toThrow(why);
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
