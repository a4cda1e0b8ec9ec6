interface MemorySample {
  usedJSHeapSize?: number;
  totalJSHeapSize?: number;
}

/** Returns the memory that JavaScript uses now, in megabytes; 0 if the platform doesn't measure it. */
export function getMemorySample(): { usedMemory: number; totalHeap: number } {
  const { usedJSHeapSize = 0, totalJSHeapSize = 0 } =
    (performance as { memory?: MemorySample }).memory ?? {};
  return { usedMemory: usedJSHeapSize / 1e6, totalHeap: totalJSHeapSize / 1e6 };
}
