import { Align, at } from '#engine';
import { BuildingDetailBox } from './BuildingDetailBox';
import { LevelTable } from './BuildingDetailBox.layout';
import { newUpgradeLayer as NewUpgradeLayer } from './newUpgradeLayer';
import { UpgradeLayer } from './newUpgradeLayer.layout';
import { testBuidingData as TestBuidingData } from './testBuidingData';

export default (
  <node name="newCityBulidScene" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <TestBuidingData
      uplayer={at('newUpgradeLayer', NewUpgradeLayer)}
      infoLayer={at('building', BuildingDetailBox)}
    />
    <UpgradeLayer />
    <LevelTable />
  </node>
);
