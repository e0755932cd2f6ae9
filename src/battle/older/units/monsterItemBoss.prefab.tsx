import { at, DragonBones, ProgressBar } from '#engine';
import { monsterItemBoss as Unit } from './monsterItemBoss';
import { UnitBody } from './UnitBody.layout';

export default (
  <UnitBody name="monsterItemBoss">
    <Unit bone={at('bone', DragonBones)} hpbar={at('hpbar', ProgressBar)} />
  </UnitBody>
);
