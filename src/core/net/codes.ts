// What the client itself says where a reply has its code. Those of servers are above 0.

/** No answer has come although others did, or it was of no use: nobody knows whether the request was carried out. */
export const NO_CODE = -1;

/**
 * The session is over, or nobody waited for the reply and none came. Pages need not look out for it: they end with the
 * session, and after a logout nothing is sent.
 */
export const LOST = -2;

/** It could not be sent. */
export const NOT_SENT = -3;
