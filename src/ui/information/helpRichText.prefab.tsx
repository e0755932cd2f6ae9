/*
 * One line of a help text, as wide as the `helpItem` around it.
 */
import { Text } from '../look';

export default <Text name="helpRichText" rich align="left" size={20} width={560} lineHeight={28} />;
