// The browser doesn't tell what lies in its folder, so it is the files of this visit.
const downloaded = new Set<string>();

export async function isDownloaded(fileName: string): Promise<boolean> {
  return downloaded.has(fileName);
}

/** Answers the server's status. Only a file that came with 200 stays. */
export async function download(address: string, fileName: string): Promise<number> {
  const response = await fetch(address);
  if (response.status === 200) {
    const content = URL.createObjectURL(await response.blob());
    const link = document.createElement('a');
    link.href = content;
    link.download = fileName;
    link.click();
    URL.revokeObjectURL(content);
    downloaded.add(fileName);
  }
  return response.status;
}
