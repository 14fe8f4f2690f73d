using System.Text.Json;
using brav;
using Content.Tables;

namespace Content.Steps;

/// <summary>Checks the texts that the launcher shows before the tables are loaded.</summary>
internal sealed class LauncherTextStep : IContentStep
{
    private const string Source = "packaged/lang.json";

    public string Name => "Launcher texts";

    public void Run(ContentBuild build)
    {
        if (!File.Exists(Path.Combine(build.Source, Source)))
            return;
        try
        {
            foreach (var (chinese, languages) in JsonText.parse(build.ReadSource(Source))!.AsObject())
                foreach (var (_, translation) in languages!.AsObject())
                    if (TextBook.FindFormatError($"{translation}", chinese) is { } error)
                        build.Report($"{Source}: {error}");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            build.Report($"{Source}: {error.Message}");
        }
    }
}
