using System.Globalization;
using Engine;

namespace game;

/// <summary>Where reports are written: one directory for each run of the program.</summary>
public static class ReporterConfig
{
    public static readonly string TimeStr = DateTime.Now.ToString("yyyy-MM-dd_HH-mm-ss fff", CultureInfo.InvariantCulture);

    public static string PathRoot => Path.Combine(Folders.Writable, "report/");
}
