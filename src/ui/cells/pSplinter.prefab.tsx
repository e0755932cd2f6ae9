/*
 * Lays out a monster's fragments as a framed head with a state badge, and a bar with the count
 * below. The component finds its nodes by path, so renaming a node means changing its `at` path
 * too. Frame, head and badge get their pictures when a record is shown.
 */
import { at, Label, ProgressBar, Sprite } from '#engine';
import { Bar, Picture, Text } from '../look';
import { frames } from './cell-look';
import { pSplinter as PSplinter } from './pSplinter';

/** The fragments of a monster, for a class that fills them. */
export function FragmentLayout({ as: Fragments = PSplinter }: { as?: typeof PSplinter }) {
  // `initItem` picks from `statSpriteFrame` by `IsHec`: false takes index 0, true index 1, so
  // their order matters. The badge starts hidden and `initSpItems` leaves it so.
  return (
    <node name="pSplinter" width={100} height={130}>
      <Fragments
        boxSp={at('frame', Sprite)}
        header={at('frame/head', Sprite)}
        statSp={at('frame/state', Sprite)}
        statSpLabel={at('frame/state/label')}
        gradeProgressBar={at('bar', ProgressBar)}
        progressLabel={at('bar/label', Label)}
        boxSpriteFrame={frames}
        statSpriteFrame={['', 'ui/button_orange']}
      />
      <node name="frame" y={14} width={100} height={100}>
        <Sprite />
        <Picture name="head" y={2} width={76} height={76} />
        <Picture image="ui/fragment" x={-32} y={32} width={34} height={34} />
        <node name="state" active={false} y={-32} width={90} height={28}>
          <Sprite />
          <Text
            name="label"
            look="picture"
            size={16}
            y={2}
            textKey="AutoTrans.3001024"
            width={80}
            height={22}
          />
        </node>
      </node>
      <Bar name="bar" tone="orange" y={-52} width={100} height={22}>
        <Text name="label" look="picture" size={15} width={92} height={22} />
      </Bar>
    </node>
  );
}

/**
 * The empty object is needed because the parameter is destructured; `as` then falls back to
 * `PSplinter`.
 */
export default FragmentLayout({});
