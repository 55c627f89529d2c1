import '@shopify/flash-list/jestSetup';
import { Platform } from 'react-native';

// Nothing has a size under Jest. The line above gives each list a height of 900 and each row 100.
// Popups come and go at once:
Object.defineProperty(Platform, 'isDisableAnimations', { value: true });
