interface MemorySample {
  usedJSHeapSize?: number;
  totalJSHeapSize?: number;
}

/** How much memory the app's script uses at the moment, in megabytes; 0 where nobody counts it. */
export function getMemorySample(): { usedMemory: number; totalHeap: number } {
  const { usedJSHeapSize = 0, totalJSHeapSize = 0 } =
    (performance as { memory?: MemorySample }).memory ?? {};
  return { usedMemory: usedJSHeapSize / 1e6, totalHeap: totalJSHeapSize / 1e6 };
}
