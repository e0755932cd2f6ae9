/** What differs between the places the game is served from. The host of the page answers "settings.json" with it. */
export interface Settings {
  /** Full addresses that requests are posted to. The game server's comes from the server list. */
  loginServer: string;
  chatServer: string;
  /** The back office that publishes notices, without a path. */
  backOffice: string;
  /** Where the phone app fetches new assets, over https only. */
  assetHost: string;
  /** 32 lowercase hexadecimal digits, the same as the servers'. */
  signKey: string;
  /** The game's page on the web and the host of the picture that players share. */
  gamePage: string;
  shareHost: string;
  /** Only developer builds have it. */
  developer: DeveloperSettings | null;
}

export interface DeveloperSettings {
  /** Who the WeChat button logs in outside phones. */
  weChat: { ExId: string; OtherInfo: string };
  /** The account that the test scenes log in with. */
  account: { UserName: string; Pwd: string };
}

const defaults: Settings = {
  loginServer: 'https://login.vellomar.example:9090/Service.aspx',
  chatServer: 'https://login.vellomar.example:7070/Service.aspx',
  backOffice: 'https://office.vellomar.example',
  assetHost: 'https://assets.vellomar.example',
  signKey: '',
  gamePage: 'https://game.vellomar.example/web-desktop/',
  shareHost: 'https://game.vellomar.example',
  developer: null,
};

export const settings: Settings = { ...defaults };

/** Takes over what the host says; what it leaves out keeps its default. */
export function applySettings(given: Partial<Settings>): void {
  Object.assign(settings, defaults, given);
}
