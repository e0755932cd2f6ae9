import type {
  AssetUpdater,
  NativeValue,
  PhoneShell,
  PluginListener,
  SharePlugin,
  UpdateEvent,
  UpdateOptions,
  UserPlugin,
} from '../src/engine/platform/shell';

const isOf: Partial<Record<string, (value: NativeValue) => boolean>> = {
  i: Number.isInteger,
  f: (value) => typeof value === 'number',
  b: (value) => typeof value === 'boolean',
  s: (value) => typeof value === 'string',
};

/**
 * A phone app for the game to run in. It keeps what the game asks of it, and a test answers in its place:
 *
 *     const shell = new FakeShell({ files: ['3.txt'] });
 *     const player = await startGame({ shell });
 *     expect(shell.calls).toContain('ORVKUtil.login()');
 *     shell.answer('orvSDK', 'LOGIN', 'an account', 'a session');
 *
 * For purchases, the store may come when the player is home already, so that he need not log in with it:
 *
 *     const player = await arriveHome({ shell });
 *     shell.files.add('3.txt');
 *     await player.tap('Canvas/...');
 *     await player.until('the store', () => shell.payments.length > 0);
 *     shell.endPayment();
 */
export class FakeShell implements PhoneShell {
  readonly system: PhoneShell['system'];
  /** Names of the app's own files. */
  readonly files: Set<string>;
  /** Calls of the app's classes, such as `HuaweiSDKUtil.CheckOrder("7",1001)`. */
  readonly calls: string[] = [];
  readonly downloads: { address: string; file: string }[] = [];
  readonly saved = new Map<string, Uint8Array>();
  readonly protectedTexts = new Map<string, string>();
  restarts = 0;

  updater: FakeUpdater | null = null;
  userPlugin: FakeUserPlugin | null = null;
  sharePlugin: FakeSharePlugin | null = null;

  constructor({ system = 'android', files = [] }: { system?: PhoneShell['system']; files?: string[] } = {}) {
    this.system = system;
    this.files = new Set(files);
  }

  /** Calls back a bridge of the game, as the app's classes do. */
  answer(bridge: string, tag: string, ...values: NativeValue[]): void {
    this.callGame(bridge, 'callBackFunc', tag, ...values);
  }

  /** The orders that the game has had the store take payment for. */
  get payments(): string[] {
    return this.calls.flatMap((call) => /^(?:ORVKUtil|QuickUtil)\.pay\("(\w+)"/.exec(call)?.[1] ?? []);
  }

  /** Ends a payment, the latest one if nothing else is said: '0' it is paid, '1' it has failed, '2' it is being checked. */
  endPayment(status = '0', order = this.payments.at(-1) ?? ''): void {
    if (this.files.has('16.txt')) this.answer('quickSDK', 'PAY', status, 'S1', order);
    else this.answer('orvSDK', 'PAY', '', status, '6', '', order, '');
  }

  /** Calls a method of one of the objects that the game has handed to the app. */
  callGame(name: string, method: string, ...values: NativeValue[]): void {
    const object: unknown = Reflect.get(globalThis, name);
    if (typeof object !== 'object' || object === null) throw new Error(`the game has handed out no ${name}`);
    const action: unknown = Reflect.get(object, method);
    if (typeof action !== 'function') throw new Error(`${name} has no ${method}`);
    action.apply(object, values);
  }

  callNative(className: string, method: string, types: string, ...values: NativeValue[]): void {
    const call = `${className}.${method}(${values.map((value) => JSON.stringify(value)).join()})`;
    const fits = types.length === values.length && values.every((value, at) => isOf[types[at]]?.(value));
    if (!fits) throw new Error(`${call} does not fit "${types}"`);
    this.calls.push(call);
  }

  hasFile(name: string): boolean {
    return this.files.has(name);
  }

  readonly secrets: PhoneShell['secrets'] = {
    get: (key) => this.protectedTexts.get(key) ?? null,
    set: (key, text) => void this.protectedTexts.set(key, text),
    remove: (key) => void this.protectedTexts.delete(key),
  };

  restart(): void {
    this.restarts += 1;
  }

  download(address: string, file: string): string {
    this.downloads.push({ address, file });
    return `/data/app/${file}`;
  }

  saveFile(path: string, content: Uint8Array): void {
    this.saved.set(path, content);
  }
}

/** Updates nothing; a test tells the game what happens. */
export class FakeUpdater implements AssetUpdater {
  readonly folder = '/data/app/';
  searchPaths: string[] = [];
  /** What the game has started it with; null before and after. */
  running: UpdateOptions | null = null;
  retries = 0;

  start(options: UpdateOptions): void {
    this.running = options;
  }

  tell(event: UpdateEvent): void {
    if (!this.running) throw new Error('no update is running');
    this.running.onEvent(event);
  }

  retry(): void {
    this.retries += 1;
  }

  stop(): void {
    this.running = null;
  }
}

/** Somebody with an account elsewhere. */
export class FakeUserPlugin implements UserPlugin {
  logins = 0;
  /** Tells the game how a login has ended. */
  tell: PluginListener = () => {};

  constructor(
    private readonly id = 'somebody',
    private readonly info = '{"nickname":"Somebody"}',
  ) {}

  listen(listener: PluginListener): void {
    this.tell = listener;
  }

  login(): void {
    this.logins += 1;
  }

  userId(): string {
    return this.id;
  }

  userInfo(): string {
    return this.info;
  }
}

export class FakeSharePlugin implements SharePlugin {
  readonly shared: Record<string, string>[] = [];
  tell: PluginListener = () => {};

  listen(listener: PluginListener): void {
    this.tell = listener;
  }

  share(record: Record<string, string>): void {
    this.shared.push(record);
  }
}
