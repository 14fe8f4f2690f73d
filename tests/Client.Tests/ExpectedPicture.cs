using System.Runtime.CompilerServices;
using Engine.Graphics;

namespace Client.Tests;

/// <summary>
/// Compares a screenshot with a picture in the folder Pictures, with enough tolerance for any graphics driver.
/// When a screen has changed on purpose, delete its picture and run the test again: it writes a new one to review and commit.
/// </summary>
internal static class ExpectedPicture
{
    private const int Width = 1280, Height = 720;
    private const int Shrink = 4;
    private const int Cell = 4;             // pixels of the small picture that are compared together
    private const int Tolerance = 14;       // of 255, for the mean of a cell

    public static void Compare(string name, string arguments)
    {
        var shot = Path.Combine(Path.GetTempPath(), $"{name}-{Environment.ProcessId}.png");
        try
        {
            var (exitCode, errors) = ClientProcess.Run($"{arguments} --size {Width}x{Height} --screenshot \"{shot}\"");
            Assert.True(exitCode == 0, errors);
            if (FindFault(name, shot) is { } fault)
                Assert.Fail(fault);
        }
        finally
        {
            File.Delete(shot);
        }
    }

    /// <summary>Renders every sample of a screen, and compares those that have a stored picture.</summary>
    public static void CompareAll() => CompareAll(folder => $"--pictures \"{folder}\"", moving: 0, onlyStored: true);

    /// <summary>
    /// Compares the screenshots that a script takes. The script runs in real time, so animated areas differ between runs.
    /// </summary>
    /// <param name="arguments">Further command-line arguments of the client.</param>
    /// <param name="lines">The script; its pictures are named without folder or extension.</param>
    public static void ComparePlayed(string arguments, params string[] lines) => CompareAll(folder =>
    {
        var script = Path.Combine(folder, "script.txt");
        File.WriteAllLines(script, lines.Select(line => line.StartsWith("picture ") ? $"picture {folder}/{line[8..]}.png" : line));
        return $"--data \"{folder}/data\" --script \"{script}\" {arguments}";
    }, moving: 60);

    private static void CompareAll(Func<string, string> arguments, int moving, bool onlyStored = false)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var (exitCode, errors) = ClientProcess.Run($"--size {Width}x{Height} {arguments(folder.FullName)}");
            Assert.True(exitCode == 0, errors);
            var shots = Directory.GetFiles(folder.FullName, "*.png").Order(StringComparer.Ordinal)
                .Where(shot => !onlyStored || File.Exists(Path.Combine(Folder(), Path.GetFileName(shot))));
            var faults = shots.Select(shot => FindFault(Path.GetFileNameWithoutExtension(shot), shot, moving)).OfType<string>().ToList();
            Assert.True(faults.Count == 0, string.Join('\n', faults));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <param name="moving">How many cells may differ.</param>
    private static string? FindFault(string name, string shot, int moving = 0)
    {
        var actual = ShrinkPicture(PictureReader.Read(File.ReadAllBytes(shot), name));
        var file = Path.Combine(Folder(), name + ".png");
        if (!File.Exists(file))
        {
            Save(actual, file);
            return $"There was no picture to compare with; look at the new one: {file}";
        }
        var differing = CountDifferences(PictureReader.Read(File.ReadAllBytes(file), name), actual);
        if (differing <= moving)
            return null;
        var kept = Path.Combine(AppContext.BaseDirectory, name + "-actual.png");
        Save(actual, kept);
        return $"The picture differs in {differing} cells: compare {file} with {kept}.";
    }

    private static int CountDifferences(Texture expected, Texture actual)
    {
        Assert.Equal((expected.Width, expected.Height), (actual.Width, actual.Height));
        var count = 0;
        for (var y = 0; y < expected.Height; y += Cell)
        {
            for (var x = 0; x < expected.Width; x += Cell)
            {
                var (a, b) = (Mean(expected, x, y, Cell), Mean(actual, x, y, Cell));
                if (Math.Abs(a.R - b.R) > Tolerance || Math.Abs(a.G - b.G) > Tolerance || Math.Abs(a.B - b.B) > Tolerance)
                    count++;
            }
        }
        return count;
    }

    private static Texture ShrinkPicture(Texture picture)
    {
        var small = new Texture(picture.Width / Shrink, picture.Height / Shrink);
        for (var i = 0; i < small.Width * small.Height; i++)
        {
            var (r, g, b) = Mean(picture, i % small.Width * Shrink, i / small.Width * Shrink, Shrink);
            (small.Pixels[i * 4], small.Pixels[i * 4 + 1], small.Pixels[i * 4 + 2], small.Pixels[i * 4 + 3]) = ((byte)r, (byte)g, (byte)b, 255);
        }
        return small;
    }

    private static (int R, int G, int B) Mean(Texture picture, int left, int top, int size)
    {
        var (r, g, b) = (0, 0, 0);
        for (var y = top; y < top + size; y++)
        {
            for (var x = left; x < left + size; x++)
            {
                var pixel = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3);
                (r, g, b) = (r + pixel[0], g + pixel[1], b + pixel[2]);
            }
        }
        var count = size * size;
        return (r / count, g / count, b / count);
    }

    private static void Save(Texture picture, string file)
    {
        using var stream = File.Create(file);
        Png.Write(picture, stream);
    }

    private static string Folder([CallerFilePath] string source = "") => Path.Combine(Path.GetDirectoryName(source)!, "Pictures");
}
