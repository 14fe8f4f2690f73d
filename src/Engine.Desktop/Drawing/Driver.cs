using System.Runtime.InteropServices;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Calls into the open window's graphics driver that the drawing library doesn't offer.</summary>
internal static unsafe class Driver
{
    private const uint Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02;
    private const uint MaxTextureSize = 0x0D33, MaxCubeSize = 0x851C, MaxTargets = 0x8CDF;
    private const uint Texture2D = 0x0DE1, CompareMode = 0x884C;
    private const int CompareToReference = 0x884E;

    private static readonly string[] s_softwareNames = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    /// <summary>Can be asked before a window is open; false only where the system shows that there is none.</summary>
    public static bool MayHaveGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl");

    /// <summary>Whether the open window is drawn by the processor instead of a graphics card.</summary>
    public static bool IsSoftware => ReadInfo().Name is var name && Array.Exists(s_softwareNames, name.Contains);

    private static string Library =>
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    /// <summary>Makes sampling a depth texture return the filtered result of comparing with it.</summary>
    public static void EnableDepthComparison(uint texture)
    {
        GpuTexture.Bind(0, texture);
        ((delegate* unmanaged<uint, uint, int, void>)Find("glTexParameteri"))(Texture2D, CompareMode, CompareToReference);
        GpuTexture.Bind(0, 0);
    }

    public static GraphicsInfo ReadInfo()
    {
        var (getText, getNumber) = (Find("glGetString"), Find("glGetIntegerv"));
        return new GraphicsInfo(Text(Renderer), Text(Vendor), Text(Version), Number(MaxTextureSize), Number(MaxCubeSize), Number(MaxTargets));

        string Text(uint name) => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)getText)(name)) ?? "";

        int Number(uint name)
        {
            int value;
            ((delegate* unmanaged<uint, int*, void>)getNumber)(name, &value);
            return value;
        }
    }

    private static nint Find(string function) =>
        NativeLibrary.TryLoad(Library, out var driver) && NativeLibrary.TryGetExport(driver, function, out var address)
            ? address
            : throw new DesktopException($"The graphics driver '{Library}' has no function {function}.");
}
