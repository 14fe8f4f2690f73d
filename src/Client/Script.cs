using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Input;
using game.ui.samples;

namespace Client;

/// <summary>Plays the game from a file of steps, with or without a window. docs/scripts.md lists the steps.</summary>
internal sealed class Script
{
    private const float SecondsToSettle = 0.35f;
    private const float SecondsBetweenGuides = 1;
    private const string ReviveButton = "ReviveButton/bg";
    private const string Stick = "Joystick/Stick";
    private const int FramesBetweenLooks = 10;
    private const int DragFrames = 10;
    private static readonly TimeSpan s_frame = TimeSpan.FromSeconds(1 / 60.0);
    private static readonly TimeSpan s_simulatedFrame = TimeSpan.FromMilliseconds(20);

    private readonly SyntheticInput _input = new();
    private readonly ScriptHero _hero;
    private readonly bool _isRealTime;
    private float _patience = 60;
    private long _lastFrame = Stopwatch.GetTimestamp();

    /// <param name="isRealTime">False runs frames of a fixed length as fast as possible.</param>
    public Script(bool isRealTime) => (_isRealTime, _hero) = (isRealTime, new ScriptHero(_input));

    /// <exception cref="ScriptException">A step is malformed or didn't come true in time.</exception>
    public void Run(string file)
    {
        Platform.Input = _input;
        foreach (var (index, line) in File.ReadAllLines(file).Index())
        {
            if (line.Trim() is "" or ['#', ..])
                continue;
            try
            {
                var words = line.Trim().Split(' ', 2);
                Play(words[0], words.Length > 1 ? words[1].Split('|', StringSplitOptions.TrimEntries) : []);
            }
            catch (Exception e) when (e is FormatException or TimeoutException)
            {
                SavePicture("failure.png");
                throw new ScriptException($"{file}:{index + 1}: {line.Trim()}: {e.Message}");
            }
        }
    }

    private void Play(string step, string[] arguments)
    {
        switch (step, arguments)
        {
            case ("wait", [var node]): WaitFor(node); break;
            case ("gone", [var node]): WaitUntil(() => ScriptNodes.Find(node) == null, "it is still shown"); break;
            case ("text", [var node, var text]): WaitUntil(() => ScriptNodes.TextOf(node).Contains(text), "the text never showed"); break;
            case ("tap", [var node]): Hold(WaitToTouch(node), 0); break;
            case ("dismiss", [var node]): Dismiss(node); break;
            case ("decline", [var node]): Decline(node); break;
            case ("hold", [var node, var seconds]): Hold(WaitToTouch(node), Number(seconds)); break;
            case ("drag", [var node, var target]): Drag(WaitToTouch(node), target); break;
            case ("follow", []): FollowGuides(); break;
            case ("key", [var keys]): PressKeys(keys, 0); break;
            case ("key", [var keys, var seconds]): PressKeys(keys, Number(seconds)); break;
            case ("down", [var keys]): Array.ForEach(Keys(keys), _input.Press); break;
            case ("up", [var keys]): Array.ForEach(Keys(keys), _input.Release); break;
            case ("type", [var text]): _input.Type(text); Pass(0); break;
            case ("walk", [var unit]): Steer(() => _hero.WalkTo((uint)Number(unit)), "the hero never got there"); break;
            case ("fight", []): Steer(_hero.Fight, "monsters are left"); break;
            case ("loot", []): Steer(_hero.Loot, "items are left"); break;
            case ("sleep", [var seconds]): Pass(Number(seconds)); break;
            case ("patience", [var seconds]): _patience = Number(seconds); break;
            case ("picture", [var picture]): SavePicture(picture); break;
            case ("film", [var pictures, var seconds]): Film(pictures, Number(seconds)); break;
            case ("list", []): Console.WriteLine(ScriptNodes.Describe()); break;
            default: throw new FormatException("there is no such step");
        }
    }

    private Node WaitFor(string path)
    {
        WaitUntil(() => ScriptNodes.Find(path) != null, "it never showed");
        return ScriptNodes.Find(path)!;
    }

    /// <summary>Waits until a touch at the node's centre would reach it.</summary>
    private Vector2 WaitToTouch(string path)
    {
        WaitFor(path);
        WaitUntil(() => ScriptNodes.CanTouch(path), "it is covered or takes no touches");
        return ScriptNodes.PlaceOf(ScriptNodes.Find(path)!);
    }

    private void WaitUntil(Func<bool> condition, string failure)
    {
        if (!RunUntil(condition))
            throw new TimeoutException(failure);
    }

    /// <summary>Returns false if the script's patience ran out first.</summary>
    private bool RunUntil(Func<bool> condition)
    {
        var end = World.Now + _patience;
        while (!condition())
        {
            if (World.Now > end || Platform.IsQuitting)
                return false;
            RunFrame();
        }
        return true;
    }

    private void Steer(Func<bool> playFrame, string failure)
    {
        var frames = 0;
        var isDone = RunUntil(() =>
        {
            if (frames++ % FramesBetweenLooks == 0)
                UncoverStick();
            return playFrame();
        });
        if (!isDone)
            throw new TimeoutException($"{failure}; {_hero.Describe()}");
        _hero.LetGo();
        Pass(SecondsToSettle);
    }

    private void Dismiss(string path)
    {
        WaitToTouch(path);
        WaitUntil(() =>
        {
            if (ScriptNodes.Find(path) is not { } node)
                return true;
            Hold(ScriptNodes.PlaceOf(node), 0);
            Pass(SecondsToSettle);
            return false;
        }, "it is still shown");
    }

    /// <summary>For a prompt that only some runs bring up.</summary>
    private void Decline(string path)
    {
        Pass(SecondsToSettle);
        if (ScriptNodes.Find(path) != null)
            Dismiss(path);
    }

    private void Hold(Vector2 place, float seconds)
    {
        _input.Point(place, isDown: true);
        Pass(seconds);
        _input.Point(place, isDown: false);
        Pass(0);
    }

    /// <summary>Deals with whatever keeps the hero from moving: a tutorial guide, the death screen or a window.</summary>
    private void UncoverStick()
    {
        if (ScriptNodes.CanTouch(Stick))
            return;
        _hero.LetGo();
        FollowGuides();
        if (ScriptNodes.CanTouch(ReviveButton))
            Hold(WaitToTouch(ReviveButton), 0);
        else if (!ScriptNodes.CanTouch(Stick))
            PressKeys(nameof(Key.Escape), 0);
        Pass(SecondsToSettle);
    }

    private void FollowGuides()
    {
        WaitUntil(() =>
        {
            Pass(SecondsBetweenGuides);
            if (TutorialFinger.find() is not var (from, to))
                return true;
            if (from == to)
                Hold(from, 0);
            else
                Drag(from, to);
            return false;
        }, "the guides never ended");
    }

    /// <param name="target">A node, or an offset such as 120,-40.</param>
    private void Drag(Vector2 from, string target) =>
        Drag(from, target.Split(',') is [var x, var y] ? from + new Vector2(Number(x), Number(y)) : ScriptNodes.PlaceOf(WaitFor(target)));

    private void Drag(Vector2 from, Vector2 to)
    {
        for (var frame = 0; frame < DragFrames; frame++)
        {
            _input.Point(Vector2.Lerp(from, to, frame / (float)DragFrames), isDown: true);
            RunFrame();
        }
        Hold(to, 0);
    }

    private void PressKeys(string keys, float seconds)
    {
        Array.ForEach(Keys(keys), _input.Press);
        Pass(seconds);
        Array.ForEach(Keys(keys), _input.Release);
        Pass(0);
    }

    private void SavePicture(string file)
    {
        Pass(SecondsToSettle);
        SaveFrame(file);
    }

    private void Film(string file, float seconds)
    {
        var end = World.Now + seconds;
        for (var frame = 0; World.Now < end && !Platform.IsQuitting; frame++)
        {
            RunFrame();
            SaveFrame($"{file}-{frame:D3}.png");
        }
    }

    private static void SaveFrame(string file)
    {
        if (Platform.Graphics.Capture() is not { } picture)
            return;
        using var stream = File.Create(Path.Combine(Folders.Writable, file));
        Png.Write(picture, stream);
    }

    /// <summary>Runs at least one frame.</summary>
    private void Pass(float seconds)
    {
        var end = World.Now + seconds;
        do
            RunFrame();
        while (World.Now < end && !Platform.IsQuitting);
    }

    private void RunFrame() => Platform.RunFrame((float)(_isRealTime ? AwaitFrame() : s_simulatedFrame).TotalSeconds);

    /// <summary>Returns the time since the last frame.</summary>
    private TimeSpan AwaitFrame()
    {
        var rest = s_frame - Stopwatch.GetElapsedTime(_lastFrame);
        if (rest > TimeSpan.Zero)
            Thread.Sleep(rest);
        var now = Stopwatch.GetTimestamp();
        var delta = Stopwatch.GetElapsedTime(_lastFrame, now);
        _lastFrame = now;
        return delta;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static Key[] Keys(string names) => Array.ConvertAll(names.Split('+'), static name =>
    {
        // A digit alone would be taken for the number of an enumerator.
        var keyName = name is [>= '0' and <= '9'] ? "Digit" + name : name;
        return Enum.TryParse<Key>(keyName, ignoreCase: true, out var key) ? key : throw new FormatException($"'{name}' is not a key");
    });
}

internal sealed class ScriptException(string message) : Exception(message);
