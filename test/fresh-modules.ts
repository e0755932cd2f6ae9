import { vi } from 'vitest';

// The packages stay loaded from one test file to the next; the game's own modules begin anew.
vi.resetModules();
