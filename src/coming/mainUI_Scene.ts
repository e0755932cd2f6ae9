/*
 * Types the mainUI_Scene panel: initData accepts a state whose Player is null, but
 * up_playerInfomation needs a record, and open_siLiao_Layer is handed its contacts.
 */
import type { PlayerRecord, RedItems } from '../core/records';
import type { ContactRecord } from '../home/menu/records';

declare module '../core/panels' {
  interface Panels {
    mainUI_Scene: {
      initData(state: { Player: PlayerRecord | null; RedItems: RedItems }): void;
      up_playerInfomation(player: PlayerRecord): void;
      open_siLiao_Layer(contacts: ContactRecord[]): void;
      open_choujian_scene(): void;
      open_mission_scene(): void;
      open_qiandao_Scene(): void;
    };
  }
}
