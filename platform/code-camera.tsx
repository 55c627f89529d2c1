import { CameraView, type BarcodeType } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface ScannedCode {
  type: string;
  data: string;
}
export interface CodeCameraProps {
  types: BarcodeType[];
  /** Comes again and again while the code is in sight. */
  onCode: (code: ScannedCode) => void;
}

/** Fills its place with what the camera sees, and reads the codes in it. */
export const CodeCamera = ({ types, onCode }: CodeCameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    barcodeScannerSettings={{ barcodeTypes: types }}
    onBarcodeScanned={({ type, data }) => onCode({ type, data })}
  />
);
