using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Content.Tables;
using Engine;

namespace Content;

/// <summary>One run of the content build: its folders, and the inputs of each output of the last run.</summary>
public sealed class ContentBuild(string source, string output, string root)
{
    private readonly Dictionary<string, string> _stamps = [];
    private readonly List<string> _problems = [];
    private Dictionary<string, string> _stampsBefore = [];

    /// <summary>The project's folder.</summary>
    public string Root => root;

    /// <summary>The folder of readable sources.</summary>
    public string Source => source;

    /// <summary>The output folder; paths of outputs are relative to it.</summary>
    public string Output => output;

    public int WrittenCount { get; private set; }
    public IReadOnlyList<string> Problems => _problems;

    private string StateFile => Path.Combine(output, ".state.json");

    /// <summary>Lists what this run has written. Only an interrupted run leaves it behind; its outputs differ from the state.</summary>
    private string WrittenFile => Path.Combine(output, ".written");

    public void Report(string problem) => _problems.Add(problem);

    /// <summary>Runs the work and reports any error against the source file.</summary>
    internal void Try(string file, System.Action work)
    {
        try
        {
            work();
        }
        catch (TableException error)
        {
            Report(error.Describe(file));
        }
    }

    /// <summary>The outputs of this run so far below a folder, without that folder.</summary>
    public IEnumerable<string> OutputsBelow(string folder) =>
        _stamps.Keys.Where(path => path.StartsWith(folder, StringComparison.Ordinal))
            .Select(path => path[folder.Length..]).Order(StringComparer.Ordinal).ToList();

    /// <summary>Returns the stamp of an output's inputs in this run.</summary>
    public string StampOfOutput(string path) => _stamps.GetValueOrDefault(path, "");

    /// <summary>Whether the last run built an output from the same inputs.</summary>
    public bool IsCurrent(string path, string stamp) =>
        stamp.Length > 0 && _stampsBefore.GetValueOrDefault(path) == stamp && File.Exists(Path.Combine(output, path));

    /// <summary>
    /// Writes an output unless the last run built it from the same inputs. The stamp identifies the inputs; with an
    /// empty one it is built every time.
    /// </summary>
    public void Make(string path, string stamp, Func<byte[]> make)
    {
        _stamps[path] = stamp;
        if (IsCurrent(path, stamp))
            return;
        var file = Path.Combine(output, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.AppendAllText(WrittenFile, path + '\n');
        File.WriteAllBytes(file, make());
        WrittenCount++;
    }

    /// <summary>Keeps all outputs of the last run below a folder. If one of its files is missing, nothing is kept.</summary>
    public bool TryKeep(string folder)
    {
        var paths = _stampsBefore.Keys.Where(path => path.StartsWith(folder, StringComparison.Ordinal)).ToList();
        if (!paths.TrueForAll(path => IsCurrent(path, _stampsBefore[path])))
            return false;
        foreach (var path in paths)
            _stamps[path] = _stampsBefore[path];
        return true;
    }

    /// <summary>Returns a stamp that changes when the file does.</summary>
    public static string StampOf(string file)
    {
        var info = new FileInfo(file);
        return $"{info.Length}-{info.LastWriteTimeUtc.Ticks}";
    }

    /// <summary>Combines many stamps into a short one.</summary>
    public static string StampOf(IEnumerable<string> stamps) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', stamps))).AsSpan(0, 12));

    /// <summary>The files below a folder of the sources, as paths from the sources' own folder.</summary>
    public List<string> SourcesBelow(string folder) => [.. FilesBelow(Path.Combine(source, folder)).Select(file => folder + file)];

    public string ReadSource(string path) => LineEnds.Unify(File.ReadAllText(Path.Combine(source, path)));

    /// <summary>All files below a folder, as paths from there with slashes, always in the same order.</summary>
    public static IEnumerable<string> FilesBelow(string folder) =>
        Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/')).Order(StringComparer.Ordinal)
            : [];

    internal void Begin()
    {
        // Another version of this program may build other outputs from the same sources.
        var version = typeof(ContentBuild).Module.ModuleVersionId.ToString();
        if (File.Exists(StateFile))
            _stampsBefore = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(StateFile))!;
        if (_stampsBefore.GetValueOrDefault("") != version)
            foreach (var path in _stampsBefore.Keys)
                _stampsBefore[path] = "";
        if (File.Exists(WrittenFile))
            foreach (var path in File.ReadAllLines(WrittenFile))
                _stampsBefore[path] = "";
        _stamps[""] = version;
    }

    internal void End()
    {
        foreach (var path in _stampsBefore.Keys.Except(_stamps.Keys))
            File.Delete(Path.Combine(output, path));
        SafeFile.Replace(StateFile, file => JsonSerializer.Serialize(file, _stamps));
        File.Delete(WrittenFile);
    }
}
