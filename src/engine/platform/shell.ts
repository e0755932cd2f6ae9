/**
 * What the app around the page offers on phones. A browser has none of it. The shell puts an object of this
 * form at `globalThis.phoneShell` before the game starts.
 */
export interface PhoneShell {
  system: 'android' | 'ios';
  /**
   * Calls a static method of one of the app's own classes. `types` has a letter for each value, as the classes
   * tell apart what scripts do not: "i" whole number, "f" number, "b" boolean, "s" text.
   */
  callNative(className: string, method: string, types: string, ...values: NativeValue[]): void;
  /** Whether a file of this name lies among the app's own files. */
  hasFile(name: string): boolean;
  /** Texts that only this app can read, kept by the system's key store. */
  secrets: {
    get(key: string): string | null;
    set(key: string, text: string): void;
    remove(key: string): void;
  };
  updater: AssetUpdater | null;
  /** The plugins for logins with accounts from elsewhere and for sharing; null where the app has none. */
  userPlugin: UserPlugin | null;
  sharePlugin: SharePlugin | null;
  /** Fetches a file from the web into the app's writable folder. Gives its path at once, before it is there. */
  download(address: string, file: string): string;
  saveFile(path: string, content: Uint8Array): void;
  /** Ends the app's scripts and starts them again. */
  restart(): void;
}

export type NativeValue = number | boolean | string;

export interface UserPlugin {
  /** Says who is told how the logins end. */
  listen(listener: PluginListener): void;
  login(): void;
  /** Who has logged in, and what their account tells about them. */
  userId(): string;
  userInfo(): string;
}

export interface SharePlugin {
  /** Says who is told what becomes of the things shared. */
  listen(listener: PluginListener): void;
  share(record: Record<string, string>): void;
}

export type PluginListener = (code: PluginResult, message: string) => void;

export type PluginResult = 'success' | 'failure' | 'cancel' | 'networkError';

/** Brings the app's assets up to date from the remote manifest that the shipped one names. */
export interface AssetUpdater {
  /** The app's writable folder, with "/" at its end. */
  folder: string;
  /**
   * Where the app looks for its files, the first folder first. Before it loads the page, it puts those that the
   * game's store holds under "HotUpdateSearchPaths" in front.
   */
  searchPaths: string[];
  start(options: UpdateOptions): void;
  /** Fetches the failed files again. */
  retry(): void;
  stop(): void;
}

export interface UpdateOptions {
  manifest: string;
  storage: string;
  /** 0 where the local assets are up to date, below 0 where the remote ones are wanted. */
  compareVersions(local: string, remote: string): number;
  /** Whether the manifest and the files may be fetched from an address. */
  accepts(address: string): boolean;
  /** Whether a downloaded file is what its manifest says, and may have its place. */
  verify(file: Uint8Array, asset: { path: string; md5: string }): boolean;
  onEvent(event: UpdateEvent): void;
}

export type UpdateEvent =
  | { kind: 'noLocalManifest' | 'manifestDownloadFailed' | 'manifestInvalid' | 'upToDate' | 'failed' }
  | {
      kind: 'progress';
      /** From 0 to 1. */
      percent: number;
      downloadedBytes: number;
      totalBytes: number;
    }
  | { kind: 'finished'; searchPaths: string[] }
  | { kind: 'assetFailed' | 'decompressionFailed'; path: string; reason: string };
