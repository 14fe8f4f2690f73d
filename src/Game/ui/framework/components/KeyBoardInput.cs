using Engine;
using Engine.Input;

namespace game.ui.common.input;

/// <summary>The game's keys. Movement keys are true while they are held, all others in the frame of their release.</summary>
public sealed class KeyBoardInput : Component
{
    private static KeyBoardInput? m_Instance;

    public static KeyBoardInput getInstance()
    {
        if (m_Instance.IsAlive())
            return m_Instance;
        m_Instance = new Node(nameof(KeyBoardInput)) { Persistent = true }.Add<KeyBoardInput>();
        return m_Instance;
    }

    public bool W => Platform.Input.IsHeld(Key.W);
    public bool A => Platform.Input.IsHeld(Key.A);
    public bool S => Platform.Input.IsHeld(Key.S);
    public bool D => Platform.Input.IsHeld(Key.D);
    public bool space => Platform.Input.WasReleased(Key.Space);
    public bool R => Platform.Input.WasReleased(Key.R);
    public bool T => Platform.Input.WasReleased(Key.T);
    public bool Y => Platform.Input.WasReleased(Key.Y);
    public bool U => Platform.Input.WasReleased(Key.U);
    public bool I => Platform.Input.WasReleased(Key.I);
    public bool O => Platform.Input.WasReleased(Key.O);
    public bool P => Platform.Input.WasReleased(Key.P);
    public bool Comma => Platform.Input.WasReleased(Key.Comma);
    public bool Period => Platform.Input.WasReleased(Key.Period);
    public bool B => Platform.Input.WasReleased(Key.B);
}
