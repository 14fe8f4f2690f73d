using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using Raylib_cs;

namespace Engine.Desktop.Sound;

/// <summary>Plays the mixer's output. On a machine without a sound device the game runs on silently.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private readonly AudioStream _stream;
    private readonly bool _isOpen;

    public SoundOutput()
    {
        SilenceAlsa();
        Raylib.InitAudioDevice();
        _isOpen = Raylib.IsAudioDeviceReady();
        if (!_isOpen)
            return;
        _stream = Raylib.LoadAudioStream(Mixer.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Platform.Sound.HasOutput = true;
        Raylib.PlayAudioStream(_stream);
    }

    public void Dispose()
    {
        if (!_isOpen)
            return;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        Platform.Sound.HasOutput = false;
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
