/** Room for trying things out. Nothing belongs here for long. */
export {};
