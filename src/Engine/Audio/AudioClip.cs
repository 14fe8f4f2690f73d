/*
 * Holds a sound's samples in memory and converts them from and to WAV. ReadWave walks through the
 * chunks, remembers the format from "fmt " and stops at the first "data", whose bytes ToSamples
 * widens or copies to 16 bits. ToWave writes a 44-byte header and then the samples as they are.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>A sound as 16-bit samples; stereo is interleaved.</summary>
public sealed class AudioClip(short[] samples, int sampleRate, int channels)
{
    public string Name { get; init; } = "";
    public int SampleRate => sampleRate;
    public int Channels => channels;
    public ReadOnlySpan<short> Samples => samples;
    /// <summary>
    /// Counts samples per channel: 8 interleaved stereo values give 4.
    /// </summary>
    public int Length => samples.Length / channels;

    /// <summary>In seconds.</summary>
    public float Duration => Length / (float)sampleRate;

    /// <summary>Reads a WAV file with 8- or 16-bit samples, one or two channels.</summary>
    /// <exception cref="InvalidDataException">The data is damaged or in an unsupported format.</exception>
    public static AudioClip ReadWave(ReadOnlySpan<byte> data, string name = "")
    {
        if (data.Length < 12 || !data.StartsWith("RIFF"u8) || !data[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException($"'{name}' is no WAV sound.");
        // The zeros make a "data" chunk that comes before any "fmt " fail the check below.
        var (rate, channels, bits) = (0, 0, 0);
        data = data[12..];
        while (data.Length >= 8)
        {
            var kind = data[..4];
            var size = BinaryPrimitives.ReadUInt32LittleEndian(data[4..]);
            // A size beyond the end is cut to the bytes present; the sum is a long, so a size near
            // the uint limit can't overflow.
            var body = data[8..(int)Math.Min(8 + (long)size, data.Length)];
            if (kind.SequenceEqual("fmt "u8) && body.Length >= 16)
            {
                channels = BinaryPrimitives.ReadUInt16LittleEndian(body[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(body[14..]);
            }
            else if (kind.SequenceEqual("data"u8))
            {
                if (channels is not (1 or 2) || rate <= 0 || bits is not (8 or 16))
                    throw new InvalidDataException($"The sound '{name}' is of a kind that isn't read ({channels} channels, {bits} bits).");
                return new AudioClip(ToSamples(body, bits, channels), rate, channels) { Name = name };
            }
            // Chunks are padded to even lengths: a body of 5 bytes advances by 14. Min allows for
            // a missing last pad byte.
            data = data[Math.Min(8 + body.Length + (body.Length & 1), data.Length)..];
        }
        throw new InvalidDataException($"The sound '{name}' holds no samples.");
    }

    /// <summary>Encodes the clip as a WAV file.</summary>
    public byte[] ToWave()
    {
        var size = samples.Length * sizeof(short);
        using var stream = new MemoryStream(size + 44);
        using var writer = new BinaryWriter(stream);
        writer.Write("RIFF"u8);
        // Counts what follows this field: the 44-byte header less 8, plus the samples.
        writer.Write(size + 36);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1); // PCM
        writer.Write((short)channels);
        writer.Write(sampleRate);
        writer.Write(sampleRate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        return stream.ToArray();
    }

    private static short[] ToSamples(ReadOnlySpan<byte> body, int bits, int channels)
    {
        // The mask drops an incomplete last frame: for stereo it is -4, so 10 bytes become 8.
        if (bits == 16)
            return MemoryMarshal.Cast<byte, short>(body[..(body.Length & -2 * channels)]).ToArray();
        var samples = new short[body.Length / channels * channels];
        // 8-bit samples are unsigned around 128: 0 becomes -32768, 128 becomes 0 and 255 becomes
        // 32512.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(body[i] - 128 << 8);
        return samples;
    }
}
