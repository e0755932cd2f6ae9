/** Base64 of the UTF-8 bytes of texts. */
export const Base64 = {
  encode(text: string): string {
    let bytes = '';
    for (const byte of new TextEncoder().encode(text)) bytes += String.fromCharCode(byte);
    return btoa(bytes);
  },

  decode(base64: string): string {
    const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
    return new TextDecoder().decode(bytes);
  },
};
