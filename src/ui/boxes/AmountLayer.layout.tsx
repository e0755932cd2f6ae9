import { at, type Children, call, type NodeAttributes, ProgressBar, Slider } from '#engine';
import { Bar, Picture, PictureButton } from '../look';
import { AmountLayer } from './AmountLayer';

/** What an `AmountLayer` has for its slider, which stands in its "box". */
export const amountParts = {
  slider: at('box/amount/slider', Slider),
  progressBar: at('box/amount/slider', ProgressBar),
};

/** The slider of an `AmountLayer`, between the buttons for one less and one more. */
export function AmountSlider({
  width,
  children,
  ...place
}: NodeAttributes & { width: number; children?: Children }) {
  const button = { x: width / 2 + 56, width: 56, height: 56 };
  return (
    <node name="amount" {...place}>
      <PictureButton
        name="minus"
        image="ui/minus"
        {...button}
        x={-button.x}
        click={call(AmountLayer, 'onMinus')}
      />
      <Bar name="slider" tone="orange" width={width}>
        <Slider handle={at('handle')} change={[call(AmountLayer, 'onSlider')]} />
        <Picture name="handle" image="ui/slider_knob" />
      </Bar>
      <PictureButton name="add" image="ui/plus" {...button} click={call(AmountLayer, 'onAdd')} />
      {children}
    </node>
  );
}
