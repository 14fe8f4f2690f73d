using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Input;

/// <summary>
/// The window's input method, such as Pinyin. While it is attached, Windows passes letter keys to it instead of the game.
/// On Linux it always stays attached: only the window library could detach it, and doesn't. But there the game gets the keys too.
/// </summary>
internal sealed unsafe partial class InputMethod
{
    private const uint DefaultContext = 0x10;   // IACE_DEFAULT
    private const uint CompositionText = 0x15;  // NI_COMPOSITIONSTR
    private const uint Cancel = 4;              // CPS_CANCEL

    private bool _isAttached = true;

    /// <summary>Set it on the thread that opened the window.</summary>
    public bool IsAttached
    {
        get => _isAttached;
        set
        {
            if (_isAttached == value)
                return;
            _isAttached = value;
            if (!OperatingSystem.IsWindows())
                return;
            var window = (nint)Raylib.GetWindowHandle();
            if (!value)
                CancelComposition(window);
            ImmAssociateContextEx(window, 0, value ? DefaultContext : 0);
        }
    }

    /// <summary>Drops the unfinished text, which would otherwise come up again in the next field.</summary>
    private static void CancelComposition(nint window)
    {
        var context = ImmGetContext(window);
        if (context == 0)
            return;
        ImmNotifyIME(context, CompositionText, Cancel, 0);
        ImmReleaseContext(window, context);
    }

    [LibraryImport("imm32")]
    private static partial int ImmAssociateContextEx(nint window, nint context, uint flags);

    [LibraryImport("imm32")]
    private static partial nint ImmGetContext(nint window);

    [LibraryImport("imm32")]
    private static partial int ImmReleaseContext(nint window, nint context);

    [LibraryImport("imm32")]
    private static partial int ImmNotifyIME(nint context, uint action, uint index, uint value);
}
