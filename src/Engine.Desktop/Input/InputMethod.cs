using System.Numerics;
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
    private const uint AtPoint = 2;             // CFS_POINT
    private const uint BesideArea = 0x80;       // CFS_EXCLUDE

    private bool _isAttached = true;
    private PixelArea _caret;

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

    /// <summary>
    /// Shows the unfinished text at the caret and the suggestions above or below it. Both ends are pixels of the window, in
    /// whose corner Windows would show them otherwise.
    /// </summary>
    public void MoveTo(Vector2 top, Vector2 foot)
    {
        var caret = new PixelArea((int)top.X, (int)top.Y, (int)foot.X + 1, (int)foot.Y);
        if (_caret == caret || !OperatingSystem.IsWindows())
            return;
        var window = (nint)Raylib.GetWindowHandle();
        var context = ImmGetContext(window);
        if (context == 0)
            return;
        _caret = caret;
        var text = new CompositionForm(AtPoint, caret.Left, caret.Top, caret);
        ImmSetCompositionWindow(context, text);
        var suggestions = new CandidateForm(0, BesideArea, caret.Left, caret.Top, caret);
        ImmSetCandidateWindow(context, suggestions);
        ImmReleaseContext(window, context);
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

    [LibraryImport("imm32")]
    private static partial int ImmSetCompositionWindow(nint context, in CompositionForm form);

    [LibraryImport("imm32")]
    private static partial int ImmSetCandidateWindow(nint context, in CandidateForm form);

    private readonly record struct PixelArea(int Left, int Top, int Right, int Bottom);

    private readonly record struct CompositionForm(uint Style, int X, int Y, PixelArea Area);

    private readonly record struct CandidateForm(uint Index, uint Style, int X, int Y, PixelArea Area);
}
