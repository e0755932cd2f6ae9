import { Component, Node, scenes } from '#engine';

type Literal = string | number | boolean;

const OPERATORS = ['>=', '<=', '==', '!=', '>', '<'] as const;
type Operator = (typeof OPERATORS)[number];

const CALL = /^(\w+)\((.+)\)$/;
const ENTRY = /^(\w+)\[(.+)\]$/;

/** What can be read of components. */
const FIELDS = [
  'buttonList',
  'curPage',
  '_timecount',
  '_itemList',
  '_isgray',
  '_svContent',
  'scrollView',
  'content',
];
const METHODS = ['CheckClear'];

/**
 * Evaluates the expressions with which the tutorial's tables name nodes and conditions:
 * `Canvas/loadNode/chouKa.active == true`. A path leads from the scene's root to a node, members lead on from there;
 * what is missing on the way makes the whole expression null.
 *
 * An update can replace the tables, so expressions reach only what `read` and `call` name, and never run as code.
 */
export class GuideExpr {
  static readonly ins = new GuideExpr();

  /** The value of an expression. */
  convert(text: string): unknown {
    const operator = OPERATORS.find((one) => text.includes(one));
    if (!operator) return this.leftFunc(text);
    const [left = '', right = ''] = text.split(operator);
    const value = this.leftFunc(left.trim());
    return value === null ? null : compare(value, operator, this.getParam(right.trim()));
  }

  /** What a path and its members lead to, or null. */
  leftFunc(path: string): unknown {
    const [start = '', ...members] = path.split('.');
    let value: unknown = scenes.running.find(start);
    for (const member of members) value = value === null ? null : (this.step(value, member) ?? null);
    return value;
  }

  getParam(text: string): Literal {
    const [quoted, inside = ''] = /"([^"]*)"/.exec(text) ?? [];
    if (quoted !== undefined) return text.replace(quoted, () => inside);
    if (text === 'true' || text === 'false') return text === 'true';
    return Number.parseInt(text, 10);
  }

  /** Whether an expression leads to something, and to nothing hidden. */
  checkNodeStr(text: string): boolean {
    const value = this.convert(text);
    return value instanceof Node ? value.shown : Boolean(value);
  }

  private step(value: unknown, member: string): unknown {
    const [, called, argument] = CALL.exec(member) ?? [];
    if (called && argument) return call(value, called, this.getParam(argument));
    const [, list, index] = ENTRY.exec(member) ?? [];
    if (!list || !index) return read(value, member);
    const entries = read(value, list);
    return Array.isArray(entries) ? entries[Number(this.getParam(index))] : value;
  }
}

function read(value: unknown, field: string): unknown {
  if (value instanceof Component) return FIELDS.includes(field) ? Reflect.get(value, field) : null;
  if (Array.isArray(value)) return field === 'length' ? value.length : null;
  if (!(value instanceof Node)) return isPoint(value) && field === 'x' ? value.x : null;
  if (field === 'position') return { x: value.x };
  if (field === 'children') return value.children;
  return field === 'active' ? value.active : null;
}

/** What is no call of its own leaves the value as it is. */
function call(value: unknown, name: string, argument: Literal): unknown {
  if (value instanceof Node) {
    if (name === 'getChildByName') return value.children.find((child) => child.name === argument);
    return name === 'getComponent' ? value.get(String(argument)) : value;
  }
  if (!(value instanceof Component)) return value;
  if (name === 'getComponent') return value.node.get(String(argument));
  const method: unknown = METHODS.includes(name) && Reflect.get(value, name);
  return typeof method === 'function' ? method.call(value, argument) : value;
}

function isPoint(value: unknown): value is { x: number } {
  return typeof value === 'object' && value !== null && 'x' in value;
}

/** Two texts are compared as texts, all else as numbers: true counts as 1, and what is no number equals nothing. */
function compare(left: unknown, operator: Operator, right: Literal): boolean {
  const areTexts = typeof left === 'string' && typeof right === 'string';
  const isPlain = typeof left !== 'object';
  const [one, other] = areTexts ? [left, right] : [isPlain ? Number(left) : Number.NaN, Number(right)];
  switch (operator) {
    case '>=':
      return one >= other;
    case '<=':
      return one <= other;
    case '==':
      return one === other;
    case '!=':
      return one !== other;
    case '>':
      return one > other;
    case '<':
      return one < other;
  }
}
