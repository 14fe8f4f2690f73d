using System.Numerics;
using Engine;

/// <summary>Shrinks a button while it is pressed.</summary>
public static class UIButtonUtils
{
    public const float NormalRatio = 0.9f;

    public static void ButtonDown(Node button, float ratio) => button.LocalScale = new Vector3(ratio, ratio, 1);

    public static void ButtonUp(Node button) => button.LocalScale = Vector3.One;
}
