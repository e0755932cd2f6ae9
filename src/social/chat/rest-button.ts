import { type Button, clock } from '#engine';

const SECONDS_BETWEEN_MESSAGES = 5;

/** After each message the button that sends them takes a rest, a longer one where the message is still on its way. */
export async function restButton(button: Button, sending: Promise<unknown>): Promise<void> {
  button.interactable = false;
  await Promise.all([sending, clock.wait(SECONDS_BETWEEN_MESSAGES)]);
  if (button.exists) button.interactable = true;
}
