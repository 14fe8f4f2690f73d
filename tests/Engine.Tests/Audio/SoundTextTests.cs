/*
 * Turns short written tunes into clips with SoundText.Read and checks the sound itself, or the
 * message when the text is wrong. PitchOf measures the finished samples, so the pitch test doesn't
 * depend on how the notes are synthesised.
 */
using Engine.Audio.Written;
using Engine.Templates;

namespace Engine.Tests.Audio;

public sealed class SoundTextTests
{
    /// <summary>Measures the frequency of a part of a clip in hertz, by counting zero crossings.</summary>
    private static double PitchOf(Engine.Audio.AudioClip clip, double from, double to)
    {
        var part = clip.Samples[(int)(from * clip.SampleRate)..(int)(to * clip.SampleRate)];
        var rises = 0;
        // A wave rises through zero once per period: 352 rises in 0.8 s make 440 Hz, and one
        // miscounted rise shifts the result by 1.25 Hz.
        for (var i = 1; i < part.Length; i++)
            if (part[i - 1] < 0 && part[i] >= 0)
                rises++;
        return rises / (to - from);
    }

    [Fact]
    public void Notes_are_synthesised_with_their_pitch_and_duration()
    {
        var clip = SoundText.Read("Tune", "Flute: wave=sine beat=0.5 times=2 fade=1 notes=\"A4 - | . C#5\"");

        Assert.InRange(clip.Duration, 6, 6.1);
        Assert.InRange(PitchOf(clip, 0.1, 0.9), 436, 444);
        Assert.Equal(0, clip.Samples[0]);
    }

    [Theory]
    [InlineData("A: notes=\"A4 H2\"", "Tune:1: H2 is no note such as A3 or F#4")]
    [InlineData("A: wave=brass", "Tune:1: a wave is one of Sine, Triangle, Square, Saw, Noise, Pluck")]
    [InlineData("A: pitch=high", "Tune:1: pitch needs a number")]
    public void Errors_are_reported_with_their_line(string text, string fault) =>
        Assert.Equal(fault, Assert.Throws<TemplateException>(() => SoundText.Read("Tune", text)).Message);
}
