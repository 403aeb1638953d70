import { ImageManipulator } from 'expo-image-manipulator';

import { crop } from './crop.native';

const mockSave = jest.fn();
const mockCrop = jest.fn(() => ({ renderAsync: async () => ({ saveAsync: mockSave }) }));

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn(() => ({ crop: mockCrop })) },
  SaveFormat: { PNG: 'png' },
}));

test('cuts inside the photo, and returns a PNG without line breaks', async () => {
  mockSave.mockResolvedValue({ base64: 'AAAA\nBBBB\n' });
  const photo = { uri: 'file:///photo.jpg', width: 1024, height: 768 };
  expect(await crop(photo, { x: -8, y: 400, width: 900, height: 600 })).toBe('AAAABBBB');
  expect(ImageManipulator.manipulate).toHaveBeenCalledWith(photo.uri);
  expect(mockCrop).toHaveBeenCalledWith({ originX: 0, originY: 168, width: 900, height: 600 });
  expect(mockSave).toHaveBeenCalledWith({ format: 'png', base64: true });
});
