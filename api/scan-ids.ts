let scans = 0;

/** Ties a scanned code to the request that opened the scanner. */
export const getNextScanId = () => ++scans;
