using Engine.Templates;

namespace Engine.Audio.Written;

/// <summary>
/// Synthesises sounds and music from text. Each line is a voice:
/// <code>
/// Whoosh: wave=noise pitch=3000 length=0.3 fade=0.1 slide="0,0.3 0.5,1 1,0.4"
/// Harp: wave=pluck beat=0.25 times=2 notes="A3 C4 E4+A4 - . | G3 B3"
/// </code>
/// A beat without a note of its own is "." for silence or "-" for the note before, which goes on; + joins notes, and | only helps
/// the reader. "echo=0.3,0.4" on a line called "room" repeats everything after 0.3 seconds at 0.4 of its volume.
/// </summary>
internal static class SoundText
{
    private const int SampleRate = 24000;
    private const string RoomLine = "room";

    /// <summary>Each letter's index is its semitones above C.</summary>
    private const string Scale = "C D EF G A B";

    public static AudioClip Read(string path, string source)
    {
        var text = TemplateSyntax.Read(path, source);
        var voices = text.Lines.Where(line => line.Name != RoomLine).Select(line => ReadVoice(path, line)).ToList();
        var echo = ReadEcho(path, text);
        var length = voices.SelectMany(voice => voice.Notes.Select(note => note.Start + note.Length + voice.Fade * 2)).DefaultIfEmpty(0.1f).Max();
        var samples = new float[(int)((length + echo.Delay * 3) * SampleRate)];
        foreach (var voice in voices)
            voice.Play(samples, SampleRate);
        var delay = (int)(echo.Delay * SampleRate);
        for (var i = delay; delay > 0 && i < samples.Length; i++)
            samples[i] += samples[i - delay] * echo.Volume;
        return new AudioClip(Array.ConvertAll(samples, static sample => (short)(MathF.Tanh(sample) * short.MaxValue)), SampleRate, 1) { Name = path };
    }

    private static (float Delay, float Volume) ReadEcho(string path, TemplateText text)
    {
        Span<float> echo = stackalloc float[2];
        if (text.Lines.Find(line => line.Name == RoomLine) is { } room && !TextForms.TryNumbers(room["echo"] ?? "", echo, out _))
            throw new TemplateException(path, room.Number, "a room needs echo=delay,volume");
        return (echo[0], echo[1]);
    }

    private static Voice ReadVoice(string path, TemplateLine line)
    {
        var voice = new Voice
        {
            Wave = Enum.TryParse<Wave>(line["wave"] ?? "sine", ignoreCase: true, out var wave)
                ? wave : throw new TemplateException(path, line.Number, $"a wave is one of {string.Join(", ", Enum.GetNames<Wave>())}"),
            Volume = Number("volume", 0.5f),
            Attack = Number("attack", 0.005f),
            Fade = Number("fade", 0.2f),
            Bright = Number("bright", 1),
            Slide = line["slide"] is { } slide && Curve.TryParse(slide, out var curve) ? curve : null,
        };
        if (line["notes"] is { } notes)
            ReadNotes(path, line, voice.Notes, notes, Number("beat", 0.25f), (int)Number("times", 1), Number("start", 0));
        else
            voice.Notes.Add(new Note(Number("start", 0), Number("length", 0.2f), Number("pitch", 440)));
        return voice;

        float Number(string name, float missing) =>
            line[name] is not { } text ? missing
            : TextForms.TryNumber(text, out var value) ? value
            : throw new TemplateException(path, line.Number, $"{name} needs a number");
    }

    private static void ReadNotes(string path, TemplateLine line, List<Note> into, string text, float beat, int times, float time)
    {
        var beats = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(token => token != "|").ToArray();
        for (; times > 0; times--)
        {
            for (var i = 0; i < beats.Length; i++, time += beat)
            {
                if (beats[i] is "." or "-")
                    continue;
                var length = beat;
                for (var next = i + 1; next < beats.Length && beats[next] == "-"; next++)
                    length += beat;
                foreach (var name in beats[i].Split('+'))
                    into.Add(new Note(time, length, PitchOf(name) ?? throw new TemplateException(path, line.Number, $"{name} is no note such as A3 or F#4")));
            }
        }
    }

    private static float? PitchOf(string name)
    {
        var step = name.Length < 2 ? -1 : Scale.IndexOf(name[0]);
        if (step < 0 || !char.IsAsciiDigit(name[^1]))
            return null;
        var semitone = step + (name.Contains('#') ? 1 : 0);
        return 440 * MathF.Pow(2, (semitone - 9) / 12f + (name[^1] - '4'));
    }
}
