/*
 * Builds the cell that shows how one monster came out of a battle, and hands its nodes to the
 * component by path, so a renamed node needs the same change in `at`. Two rows of stars share one
 * place: the component gets only the named one to light, and the empty ones stay as a backdrop.
 */
import { at, Clips, clip, Label, ProgressBar, Sprite } from '#engine';
import { frames, Stars } from '../../../ui/cells/cell-look';
import { Bar, Picture, Text } from '../../../ui/look';
import { BattleResultHeroItem as HeroItem } from './BattleResultHeroItem';

/**
 * Overshoots to 1.2 at 0.2 and settles at 1 by 0.35; the component plays it by this name.
 */
const levUp = clip('levUp', {
  0: { scale: 0.3, opacity: 0 },
  0.2: { scale: 1.2, opacity: 255, ease: 'backOut' },
  0.35: { scale: 1 },
});

export default (
  <node name="BattleResultHeroItem" width={100} height={150}>
    <HeroItem
      headSp={at('head', Sprite)}
      boxUi={at('frame', Sprite)}
      boxbgs={frames}
      moons={at('stars')}
      levellb={at('level', Label)}
      bar={at('experience', ProgressBar)}
      explb={at('experience/text', Label)}
      levUp={at('levUp')}
      barBlood={at('health', ProgressBar)}
    />
    <Picture name="frame" image="ui/frame_1" y={20} width={90} height={90} />
    <Picture name="head" y={20} width={76} height={76} />
    <Stars y={-16} empty />
    <Stars name="stars" y={-16} />
    <Text name="level" look="picture" size={18} x={26} y={50} width={40} height={24} />
    <Bar name="health" tone="red" y={-34} width={94} height={14} />
    <Bar name="experience" tone="blue" y={-56} width={94} height={22}>
      <Text name="text" look="picture" size={15} />
    </Bar>
    <Text name="levUp" look="picture" size={20} y={20} textKey={['升级', '升級', 'Level up']}>
      <Clips clips={[levUp]} />
    </Text>
  </node>
);
