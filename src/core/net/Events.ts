import { type Component, log, Node, scenes } from '#engine';
import { phrase } from '../../texts/phrases';
import { NO_CODE } from './codes';

type Handler = (...values: never[]) => unknown;

/** Tells the player why a request was refused. */
export type ErrorShow = (ErrorCode: number, ErrorInfo: string, Data: unknown, ActionId: number) => void;

/** Who gets the replies of a server: one handler for each action, and for refusals the hook of the panel that shows. */
export class Events<Replies> {
  private readonly _items = new Map<number, Handler>();
  /** The error hooks by whose they are, the latest last. */
  private readonly hooks = new Map<Component | Node, ErrorShow>();

  /** `tell` gets the refusals that no hook is there for. */
  constructor(private readonly tell: ErrorShow) {}

  /** Makes this the handler of an action, in place of an earlier one. */
  add<Action extends keyof Replies & number>(
    action: Action,
    handler: (data: Replies[Action]) => void = () => {},
  ): void {
    this._items.set(action, handler);
  }

  has(action: number): boolean {
    return this._items.has(action);
  }

  /**
   * For who has more to do about a refusal than to tell the player. The hook counts while its owner shows, then the one
   * before it counts again; without an owner it belongs to the running scene.
   */
  addErrorShow(hook: ErrorShow, owner: Component | Node = scenes.running): void {
    for (const one of this.hooks.keys()) if (one === owner || !one.exists) this.hooks.delete(one);
    this.hooks.set(owner, hook);
  }

  /** Calls whoever is registered for the action. */
  trigger(action: number, ...values: unknown[]): unknown {
    const handler = this._items.get(action);
    if (handler) return this.handOver(action, handler, ...values);
    log.info(`Not found trigger action ${action} event.`);
    return undefined;
  }

  /** Gives a reply to a handler. The player hears of one that is of no use, as of a refusal. */
  handOver(action: number, handler: Handler, ...values: unknown[]): unknown {
    try {
      return handler(...(values as never[]));
    } catch (error) {
      log.error(`the reply to ${action} could not be used`, error);
      this.showError(NO_CODE, phrase('AutoTrans.D38c47a0'), null, action);
    }
    return undefined;
  }

  showError(...refusal: Parameters<ErrorShow>): void {
    const [, hook = this.tell] = [...this.hooks].findLast(([owner]) => isShown(owner)) ?? [];
    try {
      hook(...refusal);
    } catch (error) {
      log.error(`the refusal of ${refusal[3]} could not be shown`, error);
    }
  }

  /** Forgets all of them, the hooks too. */
  clearAllAction(): void {
    this._items.clear();
    this.hooks.clear();
  }
}

function isShown(owner: Component | Node): boolean {
  return owner instanceof Node ? owner === scenes.running : owner.running;
}
