using Engine.Widgets;

/// <summary>The insets that notches and round corners take from the screen.</summary>
public static class AdaptiveUtils
{
    /// <summary>At both sides together.</summary>
    public static int getAdaptiveWidth() => Screen.Width - (int)Screen.SafeArea.Width;

    /// <summary>At the side with the larger inset.</summary>
    public static float getOutSide()
    {
        var left = Screen.SafeArea.Min.X;
        return Math.Max(left, getAdaptiveWidth() - left);
    }

    public static bool checkOutSide() => (int)getOutSide() > 0;
}
