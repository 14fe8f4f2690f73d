using System.Security.Cryptography;
using Content;
using Engine;

namespace LocalServer.Game;

/// <summary>Identifies what this version's battles compute with: the simulation's code, and the tables, maps and skills.</summary>
internal static class RulesStamp
{
    private const string DataFolder = Layout.Resources + "Data/";
    private const string Translations = "config/LangInfo.bytes";

    public static string Current { get; } = Compute();

    private static string Compute()
    {
        var folder = Path.Combine(BuiltContent.Find(), DataFolder);
        return ContentBuild.StampOf([
            typeof(ProtoC).Module.ModuleVersionId.ToString(),
            .. ContentBuild.FilesBelow(folder).Except([Translations]).Select(file => file + HashOf(Path.Combine(folder, file))),
        ]);
    }

    private static string HashOf(string file) => Convert.ToHexString(SHA256.HashData(SafeFile.ReadBytes(file)));
}
