namespace Engine.Input;

/// <summary>
/// A key or button, updated once a frame. Slow frames swallow no press: each gets a frame of its own, even if the key came up
/// again meanwhile, or the last press went on until then.
/// </summary>
public struct ButtonState
{
    private int _waitingPresses;
    private bool _wasHeld;

    public bool IsHeld { get; private set; }
    public bool WasPressed { get; private set; }

    /// <summary>How often it went down since the last frame, without the presses that waited for theirs.</summary>
    public int Presses { get; private set; }

    public readonly bool WasReleased => _wasHeld && (WasPressed || !IsHeld);

    /// <param name="isDown">Whether it is down now.</param>
    /// <param name="presses">How often it went down since the last frame.</param>
    public void Update(bool isDown, int presses)
    {
        _wasHeld = IsHeld;
        Presses = presses > 0 ? presses : isDown && !_wasHeld ? 1 : 0;
        _waitingPresses += presses;
        WasPressed = _waitingPresses > 0 || (isDown && !_wasHeld);
        IsHeld = isDown || WasPressed;
        _waitingPresses = Math.Max(_waitingPresses - 1, 0);
    }
}
