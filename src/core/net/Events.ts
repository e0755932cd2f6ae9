import { log } from '#engine';
import { logRecord } from './secrets';

type Handler = (...values: never[]) => unknown;

/** Tells the player why a request was refused. */
export type ErrorShow = (ErrorCode: number, ErrorInfo: string, Data: unknown, ActionId: number) => void;

const ERROR_SHOW = 999999;

/** Who gets the replies of a server: one handler for each action, and one error hook for all refusals. */
export class Events<Replies> {
  private readonly _items = new Map<number, Handler>();
  private readonly _silent = new Set<number>();

  /** `afterErrorShow` runs whenever a screen's own error hook has run. */
  constructor(private readonly afterErrorShow?: () => void) {
    this.addErrorShow();
  }

  /**
   * Makes this the handler of an action, in place of an earlier one. The returned function takes it away and
   * puts the earlier one back, unless somebody else has taken over by then.
   */
  add<Action extends keyof Replies & number>(
    action: Action,
    handler: (data: Replies[Action]) => void = () => {},
  ): () => void {
    return this.register(action, handler);
  }

  /** The same for the error hook. Without one, refusals only reach the log. */
  addErrorShow(hook?: ErrorShow): () => void {
    if (!hook) return this.register(ERROR_SHOW, logData);
    return this.register(ERROR_SHOW, (...refusal: Parameters<ErrorShow>) => {
      try {
        hook(...refusal);
      } finally {
        this.afterErrorShow?.();
      }
    });
  }

  /** Spares the error hook the refusals of an action: whoever sends it looks at the reply alone. */
  silence(action: keyof Replies & number): void {
    this._silent.add(action);
  }

  /** Calls whoever is registered for the action. */
  trigger(action: number, ...values: unknown[]): unknown {
    const handler = this._items.get(action);
    try {
      if (handler) return handler(...(values as never[]));
      log.info(`Not found trigger action ${action} event.`);
    } catch (error) {
      log.error(`the reply to ${action} could not be used`, error);
    }
    return undefined;
  }

  showError(...refusal: Parameters<ErrorShow>): void {
    const [, , , action] = refusal;
    if (!this._silent.has(action)) this.trigger(ERROR_SHOW, ...refusal);
  }

  /** Forgets all of them, the error hook too. */
  clearAllAction(): void {
    this._items.clear();
  }

  private register(key: number, handler: Handler): () => void {
    const earlier = this._items.get(key);
    this._items.set(key, handler);
    return () => {
      if (this._items.get(key) !== handler) return;
      if (earlier) this._items.set(key, earlier);
      else this._items.delete(key);
    };
  }
}

function logData(_code: number, _info: string, data: unknown): void {
  logRecord('', data);
}
