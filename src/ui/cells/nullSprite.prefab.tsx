import { Picture } from '../look';

/** The place of an item that is not there. */
export default <Picture name="nullSprite" image="ui/box_dark" width={90} height={90} />;
