/** The room that each activity has. */
export const PAGE = { width: 640, height: 440 };
