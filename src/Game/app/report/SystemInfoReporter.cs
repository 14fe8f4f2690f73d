using System.Globalization;
using System.Runtime.InteropServices;
using Engine;

namespace game;

/// <summary>Reports what the program runs on.</summary>
public sealed class SystemInfoReporter : Reporter<SystemInfoReporter>
{
    private const string UNKNOWN = "unknown";
    private const int MEGABYTE = 1_048_576;

    public override string getReportName() => "systemInfo";

    public void dumpSystemInfo()
    {
        var graphics = Platform.Graphics.Info;
        writeLine("<=================================SystemInfo=================================>");
        write("device model", UNKNOWN);
        write("device name", Environment.MachineName);
        write("systemMemorySize", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MEGABYTE);
        write("graphicsDeviceID", UNKNOWN);
        write("graphicDeviceName", graphics.Name);
        write("graphicsDeviceVendorID", UNKNOWN);
        write("graphicsDeviceVendor", graphics.Vendor);
        write("graphicsDeviceVersion", graphics.Version);
        write("graphicsMemorySize", UNKNOWN);
        write("graphicsMultiThreaded", false);
        write("copyTextureSupport", UNKNOWN);
        write("graphicsShaderLevel", UNKNOWN);
        write("graphicsUVStartsAtTop", false);
        write("maxCubemapSize", graphics.MaxCubeSize);
        write("maxTextureSize", graphics.MaxTextureSize);
        write("operatingSystem", RuntimeInformation.OSDescription);
        write("operatingSystemFamily", Environment.OSVersion.Platform);
        write("processorCount", Environment.ProcessorCount);
        write("processorFrequency", UNKNOWN);
        write("processorType", RuntimeInformation.ProcessArchitecture);
        write("supportedRenderTargetCount", graphics.MaxTargets);
        write("supports2DArrayTextures", UNKNOWN);
        write("supportsImageEffects", graphics.MaxTargets > 0);
        write("supportsShadows", graphics.MaxTargets > 0);
        writeLine("");
    }

    private void write(string label, IFormattable value) => write(label, value.ToString(null, CultureInfo.InvariantCulture));

    private void write(string label, bool value) => write(label, value.ToString());

    private void write(string label, string value) => writeLine($"{label} : {value}");
}
