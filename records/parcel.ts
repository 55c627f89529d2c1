/** One step of a parcel's way, as the courier tells it. */
export interface TraceEntry {
  AcceptTime: string;
  AcceptStation: string;
}
