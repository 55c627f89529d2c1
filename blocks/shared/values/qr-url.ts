import { buildUrl } from '@/api/filters';
import { QR_SERVICE_URL } from '@/config/build';

type QrCode = {
  /** What the code says. */
  data: string;
  /** The white around it, in dots. */
  border: number;
  width?: number;
  color?: string;
  bgcolor?: string;
};

/** The address of a picture of a QR code. */
export const qrUrl = (code: QrCode) => buildUrl({ url: `${QR_SERVICE_URL}/store/qrcode/`, params: code });
