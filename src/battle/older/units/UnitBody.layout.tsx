import { at, type Children, call, DragonBones, ProgressBar, Sprite } from '#engine';
import { Picture } from '../../../ui/look';
import { monsterItem } from './monsterItem';

const LENGTH = 70;

/** What all units are made of, with the component that moves them: the figure, and the bar above it. */
export function UnitBody({ name, children }: { name: string; children: Children }) {
  return (
    <node name={name}>
      {children}
      <node name="bone">
        <DragonBones
          event={[call(monsterItem, '_frameEventHandler')]}
          end={[call(monsterItem, '_animationEventHandler')]}
        />
      </node>
      <node name="hpbar" width={LENGTH + 6} height={14}>
        <Sprite image="ui/progress_track" />
        <ProgressBar bar={at('bar')} length={LENGTH} />
        <Picture
          name="bar"
          image="ui/progress_bar_white"
          anchorX={0}
          x={-LENGTH / 2}
          width={LENGTH}
          height={8}
        />
      </node>
    </node>
  );
}
