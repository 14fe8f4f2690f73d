using System.Numerics;
using Engine.Templates;

namespace Engine.Stage;

/// <summary>
/// Parses motions. They are written like templates: one state per line, and below it the parts that move, each with curves for its
/// rotation about x, y and z in degrees, its offset (px, py, pz) and its scale (s):
/// <code>
/// upper: parts=["Bip001 Spine" "Bip001 Head"]
/// Run: length=0.6 loop=true pace=4.5 events=[0.15,step 0.45,step]
///   Bip001 L Thigh: x="0,-30 0.3,30 0.6,-30"
/// Idle: length=2 loop=true when=Blend,1
///   @Run                                      the parts of an earlier state, unless they are given here
/// </code>
/// Motions of one state differ in <c>when</c>, in their <c>pace</c> (see <see cref="Animator.Pace"/>) or in both. Of several earlier
/// ones, <c>@</c> takes the one with the same pace.
/// </summary>
internal static class MotionText
{
    private const string UpperLine = "upper";

    private static readonly string[] Channels = ["x", "y", "z", "px", "py", "pz", "s"];

    public static MotionSet Read(string path, string source)
    {
        var text = TemplateSyntax.Read(path, source);
        var lines = text.Lines.Where(line => line.Name != UpperLine).ToList();
        var parts = lines.SelectMany(line => line.Children).Select(child => child.Name).Where(name => name[0] != '@').Distinct().ToArray();
        var upper = text.Lines.Where(line => line.Name == UpperLine).SelectMany(line => TemplateSyntax.SplitItems(line["parts"] ?? "")).ToHashSet();
        var states = lines.GroupBy(line => line.Name).Select(group => new MotionState(
            group.Key,
            group.Select(line => ReadWhen(path, line).Parameter).FirstOrDefault(name => name.Length > 0) ?? "",
            [.. group.Select(line => (ReadWhen(path, line).Value, ReadMotion(path, line, lines, parts)))]));
        var scaled = lines.SelectMany(line => line.Children).Where(child => child["s"] != null).Select(child => child.Name).ToHashSet();
        return new MotionSet(parts, [.. parts.Select(upper.Contains)], [.. parts.Select(scaled.Contains)], states);
    }

    private static Motion ReadMotion(string path, TemplateLine line, List<TemplateLine> all, string[] parts)
    {
        var length = ReadNumber(path, line, "length", 1);
        var tracks = new Curve?[parts.Length][];
        ReadTracks(path, line, all, parts, tracks);
        var count = Math.Max(2, (int)MathF.Ceiling(length * Motion.PosesPerSecond) + 1);
        var poses = new Place[count * parts.Length];
        for (var pose = 0; pose < count; pose++)
            for (var part = 0; part < parts.Length; part++)
                poses[pose * parts.Length + part] = PlaceAt(tracks[part], pose * length / (count - 1));
        return new Motion(length, line["loop"] == "true", ReadEvents(path, line), poses, parts.Length)
        {
            Pace = ReadNumber(path, line, "pace", 0),
        };
    }

    private static void ReadTracks(string path, TemplateLine line, List<TemplateLine> all, string[] parts, Curve?[]?[] tracks)
    {
        foreach (var child in line.Children)
            if (child.Name[0] != '@')
                tracks[Array.IndexOf(parts, child.Name)] ??= [.. Channels.Select(channel => ReadCurve(path, child, channel))];
        foreach (var child in line.Children)
        {
            if (child.Name[0] != '@')
                continue;
            ReadTracks(path, FindEarlier(path, child, line, all), all, parts, tracks);
        }
    }

    private static TemplateLine FindEarlier(string path, TemplateLine reference, TemplateLine user, List<TemplateLine> all)
    {
        var earlier = all.TakeWhile(line => line != user).Where(line => line.Name == reference.Name[1..]).ToList();
        return earlier.Find(line => line["pace"] == user["pace"])
            ?? earlier.FirstOrDefault()
            ?? throw new TemplateException(path, reference.Number, $"there is no earlier motion {reference.Name[1..]}");
    }

    private static Place PlaceAt(Curve?[]? track, float time)
    {
        if (track == null)
            return Place.Identity;
        var turn = new Vector3(At(0, 0), At(1, 0), At(2, 0));
        return new Place(new Vector3(At(3, 0), At(4, 0), At(5, 0)), Angles.ToRotation(turn), new Vector3(At(6, 1)));

        float At(int channel, float missing) => track[channel]?.At(time) ?? missing;
    }

    private static Curve? ReadCurve(string path, TemplateLine line, string channel)
    {
        if (line[channel] is not { } text)
            return null;
        // One number stands for a part that holds still.
        if (TextForms.TryNumber(text, out var value))
            return new Curve(new Curve.Key(0, value, 0, 0));
        return Curve.TryParse(text, out var curve) ? curve : throw new TemplateException(path, line.Number, $"{channel} needs keys such as \"0,-30 0.3,30\"");
    }

    private static MotionEvent[] ReadEvents(string path, TemplateLine line)
    {
        var events = new List<MotionEvent>();
        foreach (var item in TemplateSyntax.SplitItems(line["events"] ?? ""))
        {
            var comma = item.IndexOf(',');
            if (comma < 0 || !TextForms.TryNumber(item.AsSpan(0, comma), out var time))
                throw new TemplateException(path, line.Number, $"the event {item} needs a time and a name");
            events.Add(new MotionEvent(time, item[(comma + 1)..]));
        }
        return [.. events.OrderBy(moment => moment.Time)];
    }

    private static (string Parameter, float Value) ReadWhen(string path, TemplateLine line)
    {
        if (line["when"] is not { } text)
            return ("", 0);
        var comma = text.IndexOf(',');
        return comma > 0 && TextForms.TryNumber(text.AsSpan(comma + 1), out var value)
            ? (text[..comma], value)
            : throw new TemplateException(path, line.Number, "when needs a parameter and a value, such as Blend,1");
    }

    private static float ReadNumber(string path, TemplateLine line, string field, float missing) =>
        line[field] is not { } text ? missing
        : TextForms.TryNumber(text, out var value) ? value
        : throw new TemplateException(path, line.Number, $"{field} needs a number");
}
