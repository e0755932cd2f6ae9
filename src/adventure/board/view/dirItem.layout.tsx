import { at, Clips, call, clip, type NodeAttributes } from '#engine';
import { PictureButton } from '../../../ui/look';
import { CopyLogic2 } from '../CopyLogic2';
import { dirItem as ForkLogic } from './dirItem';

const jiantoufaxiang = clip(
  'jiantoufaxiang',
  { 0: { scale: 0.92 }, 0.4: { scale: 1.06, ease: 'sineInOut' }, 0.8: { scale: 0.92, ease: 'sineInOut' } },
  { loop: true },
);

const REACH = 108;

/** The arrows at a fork: to the right, to the next row, to the last row, to the left. */
export function ForkArrows() {
  return (
    <node name="diritem">
      <ForkLogic stepsps={[at('arrow0'), at('arrow1'), at('arrow2'), at('arrow3')]} clips={at('.', Clips)} />
      <Clips clips={[jiantoufaxiang]} />
      <Arrow direction={0} x={REACH} />
      <Arrow direction={1} y={-REACH} angle={-90} />
      {/* Beside the head of the figure, which stands before the tile. */}
      <Arrow direction={2} x={-92} y={REACH + 16} angle={90} />
      <Arrow direction={3} x={-REACH} angle={180} />
    </node>
  );
}

function Arrow({ direction, ...place }: NodeAttributes & { direction: number }) {
  return (
    <PictureButton
      name={`arrow${direction}`}
      image="copyGrid/arrow"
      active={false}
      click={call(at('/Game', CopyLogic2), 'onClickDir', String(direction))}
      {...place}
    />
  );
}
