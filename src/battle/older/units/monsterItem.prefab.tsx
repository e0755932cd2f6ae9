/*
 * Joins the unit component to the shared body, wired to its figure and health bar.
 */
import { at, DragonBones, ProgressBar } from '#engine';
import { monsterItem as Unit } from './monsterItem';
import { UnitBody } from './UnitBody.layout';

export default (
  <UnitBody name="monsterItem">
    <Unit bone={at('bone', DragonBones)} hpbar={at('hpbar', ProgressBar)} />
  </UnitBody>
);
