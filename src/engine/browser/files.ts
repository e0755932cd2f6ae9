/** Has the browser download a text. */
export function saveFile(name: string, text: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  link.download = name;
  link.click();
  // Some browsers begin to read it only later.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export async function chooseFile(): Promise<string | null> {
  const field = document.createElement('input');
  Object.assign(field, { type: 'file', name: 'file', id: 'fileId' });
  return new Promise((settle, fail) => {
    field.oncancel = () => settle(null);
    field.onchange = () => {
      const [file] = field.files ?? [];
      if (file) file.text().then(settle, fail);
      else settle(null);
    };
    field.click();
  });
}
