/**
 * What the app around the page offers on phones. A browser has none of it. The shell puts an object of this
 * form at `globalThis.phoneShell` before the game starts.
 */
export interface PhoneShell {
  system: 'android' | 'ios';
  /** Calls a static method of one of the app's own classes. */
  callNative(className: string, method: string, ...values: (number | boolean | string)[]): void;
  /** Whether a file of this name lies among the app's own files. */
  hasFile(name: string): boolean;
  /** Texts that only this app can read, kept by the system's key store. */
  secrets: {
    get(key: string): string | null;
    set(key: string, text: string): void;
    remove(key: string): void;
  };
  updater: AssetUpdater | null;
  /** Ends the app's scripts and starts them again. */
  restart(): void;
}

/** Brings the app's assets up to date from the remote manifest that the shipped one names. */
export interface AssetUpdater {
  /** The app's writable folder. */
  folder: string;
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
  /** Whether a downloaded file is what its manifest says. */
  verify(file: Uint8Array, asset: { path: string; md5: string }): boolean;
  onEvent(event: UpdateEvent): void;
}

export type UpdateEvent =
  | { kind: 'noLocalManifest' | 'manifestDownloadFailed' | 'manifestInvalid' | 'upToDate' | 'failed' }
  | {
      kind: 'progress';
      percent: number;
      percentByFile: number;
      downloadedFiles: number;
      totalFiles: number;
      downloadedBytes: number;
      totalBytes: number;
    }
  | { kind: 'finished'; searchPaths: string[] }
  | { kind: 'assetFailed' | 'decompressionFailed'; path: string; reason: string };
