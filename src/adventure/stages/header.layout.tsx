import { Align, at, type Call, type Children, Label } from '#engine';
import { Picture, PictureButton, Text } from '../../ui/look';

export const headerParts = {
  secNameLabel: at('title', Label),
  preBtn: at('previous'),
  nextBtn: at('next'),
};

/** The name of a chapter below the bar at the top, and the ways to others. */
export function ChapterHeader({
  previous,
  next,
  children,
}: {
  previous: Call;
  next: Call;
  children: Children;
}) {
  return (
    <node name="copyHeadBox" width={360} height={66}>
      <Align top={59} />
      {children}
      <Picture image="newStageCopy/sign" />
      <Text name="title" look="title" size={24} width={290} height={36} />
      <PictureButton name="previous" image="ui/arrow_left" x={-206} click={previous} />
      <PictureButton name="next" image="ui/arrow_right" x={206} click={next} />
    </node>
  );
}
