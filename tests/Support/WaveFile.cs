/*
 * Saves a clip in one forward pass: a 44-byte header, its sizes computed from the clip beforehand,
 * then the samples as 16-bit integers.
 */
using Engine.Audio;

namespace Support;

/// <summary>Writes clips as WAV files, to be heard and measured elsewhere.</summary>
public static class WaveFile
{
    public static void Write(string path, AudioClip clip)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        const short Linear = 1;
        const short Bits = 16;
        var frameBytes = clip.Channels * sizeof(short);
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // Counts what follows this field: 4 bytes of WAVE, 24 of format chunk and 8 of data
        // header, then the samples.
        file.Write(36 + clip.Frames * frameBytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write(Linear);
        file.Write((short)clip.Channels);
        file.Write(clip.SampleRate);
        file.Write(clip.SampleRate * frameBytes);
        file.Write((short)frameBytes);
        file.Write(Bits);
        file.Write("data"u8);
        file.Write(clip.Frames * frameBytes);
        for (var i = 0; i < clip.Frames * clip.Channels; i++)
        {
            // Interleaves the channels: in stereo, i = 5 is frame 2, channel 1.
            file.Write((short)(short.MaxValue * clip[i / clip.Channels, i % clip.Channels]));
        }
    }
}
