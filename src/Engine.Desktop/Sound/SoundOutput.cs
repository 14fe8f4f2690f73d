using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using Raylib_cs;

namespace Engine.Desktop.Sound;

/// <summary>Plays the mixer's output. On a machine without a sound device the game runs on silently.</summary>
internal static unsafe class SoundOutput
{
    /// <summary>
    /// Plays until the program ends, which closes the device. The library's own way to close it would wait forever for a sound
    /// server that has ended.
    /// </summary>
    public static void Open()
    {
        SilenceAlsa();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return;
        var stream = Raylib.LoadAudioStream(Mixer.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Platform.Sound.HasOutput = true;
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Linux' sound library fills the error output when there is no device; one warning of ours is enough.</summary>
    private static void SilenceAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)((delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>)&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* samples, uint count) => Platform.Sound.Mix(new Span<float>(samples, (int)count * 2));
}
