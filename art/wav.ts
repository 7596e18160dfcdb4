/** Sound files of one channel with 16 bits a sample, as arrays of samples from -1 to 1. */

const HEADER = 44;

export function wavFile(wave: Float64Array, rate: number): Buffer {
  const file = Buffer.alloc(HEADER + wave.length * 2);
  file.write('RIFF', 0);
  // Counts everything after these first 8 bytes.
  file.writeUInt32LE(HEADER - 8 + wave.length * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(rate, 24);
  // Bytes a second: two for each sample.
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(wave.length * 2, 40);
  wave.forEach((value, index) => {
    // A value clearly beyond 1 does not fit into 16 bits and makes the write throw.
    file.writeInt16LE(Math.round(value * 32_767), HEADER + index * 2);
  });
  return file;
}

/**
 * Reads no header fields: the samples must have 16 bits, one channel and start at byte 44, and the
 * caller has to know their rate.
 */
export function wavSamples(file: Buffer): Float64Array {
  return Float64Array.from({ length: (file.length - HEADER) / 2 }, (_, index) => {
    return file.readInt16LE(HEADER + index * 2) / 32_767;
  });
}
