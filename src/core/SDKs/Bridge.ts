import { log, platform } from '#engine';

type CallBack = (...values: string[]) => void;

/**
 * The way to one of the phone app's own classes. The game calls static methods of that class; the app answers
 * through `callBackFunc`, with a tag that says what about.
 */
export abstract class Bridge {
  protected abstract readonly callBackList: Partial<Record<string, CallBack>>;

  constructor(protected readonly appClass: string) {}

  callBackFunc(tag: string, ...values: string[]): void {
    const callBack = this.callBackList[tag];
    if (callBack) callBack(...values);
    else log.error('sdk回调未找到');
  }

  /** `types` has a letter for each value; see `PhoneShell.callNative`. */
  protected callApp(method: string, types = '', ...values: (string | number)[]): void {
    platform.shell?.callNative(this.appClass, method, types, ...values);
  }
}
