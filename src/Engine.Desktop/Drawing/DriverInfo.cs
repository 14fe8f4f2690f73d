using System.Runtime.InteropServices;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Queries the open window's graphics driver, for which the drawing library has no call.</summary>
internal static unsafe class DriverInfo
{
    private const uint Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02;
    private const uint MaxTextureSize = 0x0D33, MaxCubeSize = 0x851C, MaxTargets = 0x8CDF;

    private static readonly string[] s_softwareNames = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    /// <summary>Can be asked before a window is open; false only where the system shows that there is none.</summary>
    public static bool MayHaveGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl");

    /// <summary>Whether the open window is drawn by the processor instead of a graphics card.</summary>
    public static bool IsSoftware => Read().Name is var name && Array.Exists(s_softwareNames, name.Contains);

    private static string Library =>
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    public static GraphicsInfo Read()
    {
        if (!NativeLibrary.TryLoad(Library, out var driver)
            || !NativeLibrary.TryGetExport(driver, "glGetString", out var getText)
            || !NativeLibrary.TryGetExport(driver, "glGetIntegerv", out var getNumber))
            return GraphicsInfo.None;
        return new GraphicsInfo(Text(Renderer), Text(Vendor), Text(Version), Number(MaxTextureSize), Number(MaxCubeSize), Number(MaxTargets));

        string Text(uint name) => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)getText)(name)) ?? "";

        int Number(uint name)
        {
            int value;
            ((delegate* unmanaged<uint, int*, void>)getNumber)(name, &value);
            return value;
        }
    }
}
