using System.IO.Compression;

namespace Content.Steps;

internal static class Archive
{
    private static readonly DateTimeOffset SameTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>A ZIP archive that depends on nothing but names and contents.</summary>
    public static byte[] Pack(IEnumerable<(string Name, string File)> entries)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create))
        {
            foreach (var (name, file) in entries)
            {
                var entry = archive.CreateEntry(name, CompressionLevel.Optimal);
                entry.LastWriteTime = SameTime;
                using var content = entry.Open();
                content.Write(File.ReadAllBytes(file));
            }
        }
        return stream.ToArray();
    }
}
