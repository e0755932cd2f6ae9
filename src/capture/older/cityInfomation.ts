import type { Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { LayerCommon } from '../../ui/boxes/LayerCommon';

declare module '../../core/panels' {
  interface Panels {
    cityInfomation: cityInfomation;
  }
}

/** What a building is. */
export class cityInfomation extends LayerCommon {
  titleLabel!: Label;
  cityContentLabel!: Label;

  /** Takes the key of a level of it. */
  initContent(key: number): void {
    const { NameId = 0, dissId = 0 } = tables.MainCityData[key] ?? {};
    const { name = '', diss = '' } = tables.cityData[key] ?? {};
    this.titleLabel.text = CommonData.set_lg_func(NameId) || name;
    this.cityContentLabel.text = CommonData.set_lg_func(dissId) || diss;
  }

  closeButton(): void {
    AudioMng.running.playCancel();
    this.after(0.1, this.onClose);
  }
}
