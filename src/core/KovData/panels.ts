import { type Component, log, type Node } from '#engine';
import { dymaicLoader, type Owner, panelName } from '../common/dymaicLoader';
import type { PanelName, Panels } from '../panels';
import { flyCollected } from './collected';
import { logged, Unneeded } from './promises';

type MethodName<Panel> = {
  [Name in keyof Panel]: Panel[Name] extends (...values: never[]) => unknown ? Name : never;
}[keyof Panel];

/** The method that is called: the named one, or `initData`. Some panels need nothing but to be shown. */
type Called<Panel, Name> = Name extends keyof Panel
  ? Panel[Name]
  : Panel extends { initData: infer Method }
    ? Method
    : () => void;
type Values<Method> = Method extends (...values: infer List) => unknown ? List : never;
type Answer<Method> = Method extends (...values: never[]) => infer Value ? Awaited<Value> : never;

/**
 * Opens a panel and calls a method of its component; null calls `initData`. Settles with what the method
 * returns: for a dialog's `open` that is the player's answer. A panel that cannot be opened is in the log, so
 * those who want no answer need not look after the promise.
 */
export function panelLoadFunc<Name extends PanelName, Step extends MethodName<Panels[Name]> | null>(
  owner: Owner,
  path: `prefabs/${Name}`,
  method: Step,
  ...values: Values<Called<Panels[Name], Step>>
): Promise<Answer<Called<Panels[Name], Step>>> {
  return logged(open(owner, path, method && String(method), values));
}

/** What happens at some paths in place of the opening of a panel. */
const _panelFuncList = new Map([['prefabs/aniResCollection', flyCollected]]);

async function open<Value>(
  owner: Owner,
  path: string,
  method: string | null,
  values: unknown[],
): Promise<Value> {
  const instead = _panelFuncList.get(path);
  if (instead) return Reflect.apply(instead, null, [owner, ...values]);
  const node = await dymaicLoader.instance.load(path, owner);
  if (!node) return Promise.reject();
  const wasShown = node.active;
  node.active = true;
  const component = componentOf(node, panelName(path));
  const action: unknown = component && Reflect.get(component, method ?? 'initData');
  if (typeof action === 'function') {
    log.info(`动态节点调用： 路径：${path} 节点ID：${node.path} 调用名:${method}`);
    try {
      return action.apply(component, values);
    } catch (error) {
      // Half a popup would only stand in the way. Bars stand in nobody's, and hold the way back.
      if (!isBar(node)) node.active = wasShown;
      dymaicLoader.instance.say('AutoTrans.D38c47a0', owner);
      throw error;
    }
  }
  const reason = component ? '未找到调用' : '未找到组件';
  // Some panels need nothing but to be shown.
  if (method === null) throw new Unneeded(reason);
  throw new Error(reason, { cause: `${method} in the panel ${node.path}` });
}

function isBar({ parent }: Node): boolean {
  return parent?.name === 'loadNodeB';
}

/**
 * Where a panel's parts are named like it, the component that answers for all of them ends with "Main". One or the other
 * begins with a small letter.
 */
function componentOf(node: Node, name: string): Component | null {
  const small = name.charAt(0).toLowerCase() + name.slice(1);
  return node.get(name) ?? node.find('logic')?.get(name) ?? node.get(`${name}Main`) ?? node.get(small);
}
