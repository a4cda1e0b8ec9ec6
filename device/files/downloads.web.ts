/** The browser doesn't tell what lies in its folder, so these are the files of this visit. */
const downloaded = new Set<string>();

export async function isDownloaded(name: string): Promise<boolean> {
  return downloaded.has(name);
}

/** Answers the server's status. Only a file that came with 200 stays. */
export async function download(address: string, name: string): Promise<number> {
  const response = await fetch(address);
  if (response.status === 200) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await response.blob());
    link.download = name;
    link.click();
    URL.revokeObjectURL(link.href);
    downloaded.add(name);
  }
  return response.status;
}
