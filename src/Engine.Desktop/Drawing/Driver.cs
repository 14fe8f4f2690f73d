using System.Runtime.InteropServices;
using System.Text;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Calls into the open window's graphics driver that the drawing library doesn't offer.</summary>
internal static unsafe class Driver
{
    private const uint Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02;
    private const uint MaxTextureSize = 0x0D33, MaxCubeSize = 0x851C, MaxTargets = 0x8CDF;
    private const uint Texture2D = 0x0DE1, CompareMode = 0x884C;
    private const int CompareToReference = 0x884E;
    private const uint RenderBuffer = 0x8D41;
    private const int SmoothSamples = 4;
    private const uint ColorBits = 0x4000, Nearest = 0x2600;

    /// <summary>Kept because it is called in every frame.</summary>
    private static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> s_copy;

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

    /// <summary>Makes a part of a <see cref="SmoothTarget"/>, with several samples for each pixel.</summary>
    public static uint LoadSmoothBuffer(int format, int width, int height)
    {
        uint buffer;
        ((delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers"))(1, &buffer);
        ((delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer"))(RenderBuffer, buffer);
        ((delegate* unmanaged<uint, int, int, int, int, void>)Find("glRenderbufferStorageMultisample"))(RenderBuffer, SmoothSamples, format, width, height);
        return buffer;
    }

    public static void FreeSmoothBuffer(uint buffer) => ((delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers"))(1, &buffer);

    /// <summary>Copies from the framebuffer that is chosen for reading to the one for drawing.</summary>
    public static void CopyPicture(int width, int height)
    {
        if (s_copy == null)
            s_copy = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find("glBlitFramebuffer");
        s_copy(0, 0, width, height, 0, 0, width, height, ColorBits, Nearest);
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

    private static nint Find(string function)
    {
        if (NativeLibrary.TryLoad(Library, out var driver))
        {
            if (NativeLibrary.TryGetExport(driver, function, out var address))
                return address;
            // Windows exports only the oldest functions, and one that finds all others.
            if (NativeLibrary.TryGetExport(driver, "wglGetProcAddress", out var finder))
            {
                fixed (byte* name = Encoding.ASCII.GetBytes(function + '\0'))
                    address = ((delegate* unmanaged<byte*, nint>)finder)(name);
                if (address != 0)
                    return address;
            }
        }
        throw new DesktopException($"The graphics driver '{Library}' has no function {function}.");
    }
}
