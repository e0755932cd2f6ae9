import { Align, at, prefab } from '#engine';
import GMCode from '../../developer/GMCode.prefab';
import { mainUI_Scene as MainMenu } from './mainUI_Scene';

export default (
  <node name="mainUI_Scene" width={960} height={640}>
    <MainMenu
      bottomBtnItem={prefab('prefabs/bottomBtnItem')}
      upBtnItem={prefab('prefabs/upBtnItem')}
      MXBtnItem={prefab('prefabs/MXBtnItem')}
      MXBtnItem2={prefab('prefabs/MXBtnItem2')}
      GMCode={at('console/GMCode')}
    />
    <Align left={0} right={0} top={0} bottom={0} />
    <node name="console" width={480} height={60} scale={0.5}>
      <Align left={216} top={68} />
      {GMCode}
    </node>
  </node>
);
