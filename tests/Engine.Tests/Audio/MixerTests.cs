/*
 * Drives a Mixer by hand, without a sound device, and compares the samples it produces with
 * worked-out values. Start makes a source with a clip of constant level and plays it; Mix then
 * fills the shared _block with 10 ms of interleaved stereo, while Advance lets time pass without
 * producing samples. Since the level is constant, a sample directly shows the gain that was
 * applied. The last test decodes a wave file built in memory.
 */
using System.Numerics;
using Engine.Audio;

namespace Engine.Tests.Audio;

public class MixerTests
{
    private readonly Mixer _mixer = new();
    private readonly float[] _block = new float[480 * 2];       // 10 ms

    [Fact]
    public void A_source_plays_its_clip_once_or_in_a_loop()
    {
        var once = Start(0.025f);
        var loop = Start(0.025f, loop: true);
        // Four blocks are 40 ms: the single clip ended after 25 ms, and the loop is 40 - 25 = 15
        // ms into its second round.
        for (var i = 0; i < 4; i++)
            _mixer.Mix(_block);
        Assert.False(once.IsPlaying);
        Assert.True(loop.IsPlaying);
        Assert.Equal(0.015f, loop.Time, 0.001f);
        Assert.Equal(0.5f, _block[^1], 0.01f);

        loop.Stop();
        _mixer.Mix(_block);     // fades out
        Assert.True(_block[0] > _block[^1]);
        _mixer.Mix(_block);
        Assert.Equal(0, _block[0]);
    }

    [Fact]
    public void Without_a_device_sounds_still_end()
    {
        var source = Start(0.5f);
        // At double pitch the half second lasts 0.25 s, so it still plays after 0.2 s and has
        // ended after 0.3 s.
        source.Pitch = 2;
        _mixer.Advance(0.2f);
        Assert.True(source.IsPlaying);
        _mixer.Advance(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loud_mix_is_attenuated_instead_of_clipped()
    {
        // The long sound gives 0.4 * 0.5 = 0.2 and the eight short ones 8 * 0.5 = 4, together 4.2.
        // Each Start makes a clip of its own, so the limit on equal clips doesn't apply here.
        Start(1).Volume = 0.4f;
        for (var i = 0; i < 8; i++)
            Start(0.005f);
        _mixer.Mix(_block);
        Assert.Equal(0.95f, _block.Max(), 0.001f);
        // The short clips ended halfway through the block, but the gain is still near 1 / 4.2, as
        // it recovers slowly; half a second later the full 0.2 is back.
        Assert.Equal(0.2f / 4.2f, _block[^1], 0.005f);

        for (var i = 0; i < 50; i++)
            _mixer.Mix(_block);
        Assert.Equal(0.2f, _block[^1], 0.001f);
    }

    [Fact]
    public void A_clip_begins_at_most_twice_at_the_same_moment()
    {
        var clip = Start(1).Clip;
        // Start has already begun this clip once, so one more is let through until a block has
        // been mixed.
        var later = Enumerable.Range(0, 3).Select(_ => new SoundSource(_mixer) { Clip = clip }).ToArray();
        Array.ForEach(later, source => source.Play());
        Assert.Equal([true, false, false], later.Select(source => source.IsPlaying));

        _mixer.Mix(_block);
        later[^1].Play();
        Assert.True(later[^1].IsPlaying);
    }

    [Fact]
    public void Playing_allocates_nothing_and_a_finished_source_cannot_stop_another()
    {
        var (first, second) = (Start(0.1f), Start(0.1f));
        _mixer.Advance(1);
        Assert.Equal(0, Allocation.Of(() =>
        {
            first.Play();
            _mixer.Advance(1);
        }));

        second.Play();
        Assert.False(first.IsPlaying);
        // The first source has ended and the second has started since, so this late Stop must have
        // no effect on it.
        first.Stop();
        Assert.True(second.IsPlaying);
    }

    [Theory]
    [InlineData(0, 0, 0.5f, 0.5f)]
    [InlineData(0, 6, 0.25f, 0.25f)]        // halfway between the two distances
    [InlineData(0, 20, 0, 0)]
    [InlineData(2, 0, 0.15f, 0.5f)]         // right
    public void A_spatial_sound_is_attenuated_by_distance_and_panned_by_direction(float x, float z, float left, float right)
    {
        var source = Start(1);
        (source.Spatial, source.MinDistance, source.MaxDistance) = (1, 2, 10);
        source.Position = new Vector3(x, 0, z);
        _mixer.Mix(_block);
        Assert.Equal(left, _block[0], 0.01f);
        Assert.Equal(right, _block[1], 0.01f);
    }

    [Fact]
    public void A_wave_file_is_decoded_into_samples()
    {
        // The unused size and rate fields are zero. 0x40, 0x1F is 8000 in little-endian order, and
        // the 8 data bytes are two frames of two 16-bit samples.
        byte[] file = [.. "RIFF"u8, 0, 0, 0, 0, .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 2, 0, 0x40, 0x1F, 0, 0, 0, 0, 0, 0, 0, 0, 16, 0,
            .. "data"u8, 8, 0, 0, 0, 1, 0, 2, 0, 0xFF, 0xFF, 0, 0x80];
        var clip = AudioClip.ReadWave(file);
        Assert.Equal((8000, 2, 2), (clip.SampleRate, clip.Channels, clip.Length));
        Assert.Equal([1, 2, -1, short.MinValue], clip.Samples.ToArray());
        // 36 bytes end right after the format chunk, so the samples are missing.
        Assert.Throws<InvalidDataException>(() => AudioClip.ReadWave(file.AsSpan(0, 36)));
    }

    private SoundSource Start(float seconds, bool loop = false)
    {
        var samples = new short[(int)(seconds * Mixer.SampleRate)];
        // 0x4000 is half of the 16-bit range, which the mixer outputs as 0.5.
        samples.AsSpan().Fill(0x4000);
        var source = new SoundSource(_mixer) { Clip = new AudioClip(samples, Mixer.SampleRate, 1), Loop = loop };
        source.Play();
        return source;
    }
}
