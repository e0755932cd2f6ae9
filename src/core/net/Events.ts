import { log } from '#engine';
import { phrase } from '../../texts/phrases';
import { logRecord } from './secrets';

type Handler = (...values: never[]) => unknown;

/** Tells the player why a request was refused. */
export type ErrorShow = (ErrorCode: number, ErrorInfo: string, Data: unknown, ActionId: number) => void;

const ERROR_SHOW = 999999;
/** Stands for the code where a reply was no refusal, but is of no use. */
export const NO_CODE = -1;

/** Who gets the replies of a server: one handler for each action, and one error hook for all refusals. */
export class Events<Replies> {
  private readonly _items = new Map<number, Handler>();

  constructor() {
    this.addErrorShow();
  }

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

  /** Makes this the error hook, in place of an earlier one. Without one, refusals only reach the log. */
  addErrorShow(hook?: ErrorShow): void {
    this._items.set(ERROR_SHOW, hook ?? logData);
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
      if (action !== ERROR_SHOW) this.showError(NO_CODE, phrase('AutoTrans.D38c47a0'), null, action);
    }
    return undefined;
  }

  showError(...refusal: Parameters<ErrorShow>): void {
    this.trigger(ERROR_SHOW, ...refusal);
  }

  /** Forgets all of them, the error hook too. */
  clearAllAction(): void {
    this._items.clear();
  }
}

function logData(_code: number, _info: string, data: unknown): void {
  logRecord('', data);
}
